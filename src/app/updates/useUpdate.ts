import { useEffect, useRef, useState } from 'react';

import { updates } from '@/platform/updates';
import { showErrorMessage } from '@/utils/messages';

export type Stage = 'found' | 'needed' | 'installed';

async function load(onProgress: (part: number) => void) {
  if (!(await updates.download(onProgress))) throw new Error('Nothing has come');
}

/** The newer version of the app, which is downloaded once, whether its start or an outdated courier asks for it. */
export function useUpdate() {
  const [stage, setStage] = useState<Stage>('found');
  const [isShown, setIsShown] = useState(false);
  const [part, setPart] = useState(0);
  const [hasFailed, setHasFailed] = useState(false);
  const download = useRef<Promise<void>>(undefined);

  /** Answers whether there is a newer version, and begins to install it. */
  async function find(why: 'found' | 'needed') {
    if (!download.current && !(await check())) return false;
    void install(why);
    return true;
  }

  const check = () =>
    updates.check().catch((error: unknown) => {
      setHasFailed(true);
      throw error;
    });

  async function install(why: 'found' | 'needed') {
    setStage(why);
    setIsShown(true);
    setHasFailed(false);
    const running = download.current ?? load(setPart);
    download.current = running;
    try {
      await running;
      setStage('installed');
      if (why === 'needed') setIsShown(true);
    } catch (error) {
      download.current = undefined;
      setHasFailed(true);
      setIsShown(false);
      if (why === 'needed') showErrorMessage('Cập nhật ứng dụng thất bại');
      else console.warn('Download error:', error);
    }
  }

  useEffect(() => {
    find('found').catch(() => {}); // the next start asks again
  }, []); // eslint-disable-line react-hooks/exhaustive-deps

  return { stage, isShown, part, hasFailed, find, hide: () => setIsShown(false) };
}
