import { useEffect, useRef, useState } from 'react';

import { updates } from '@/platform/updates';
import { showErrorMessage } from '@/utils/messages';

export type Stage = 'found' | 'needed' | 'installed';

/** The newer version of the app, which is downloaded once, whether its start or an outdated courier asks for it. */
export function useUpdate() {
  const [stage, setStage] = useState<Stage>('found');
  const [isShown, setIsShown] = useState(false);
  const [part, setPart] = useState(0);
  const [hasFailed, setHasFailed] = useState(false);
  const download = useRef<Promise<boolean>>(undefined);

  /** Answers whether there is one, which then installs itself. */
  async function find(why: 'found' | 'needed') {
    try {
      if (!download.current && !(await updates.check())) return false;
    } catch (error) {
      setHasFailed(true);
      throw error;
    }
    void install(why);
    return true;
  }

  async function install(why: 'found' | 'needed') {
    setStage(why);
    setIsShown(true);
    setHasFailed(false);
    try {
      download.current ??= updates.download(setPart);
      if (!(await download.current)) throw new Error('Nothing has come');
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
