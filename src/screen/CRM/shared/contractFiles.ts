import { openLink } from '@/platform/links';
import { parseList } from '@/utils/json';
import { showErrorMessage } from '@/utils/messages';
import { storedFile } from '@/utils/storedFile';
import { textOf } from '@/utils/texts';
import type { MenuEntry } from './MenuSheet';

const sayMissing = () => showErrorMessage('Không có dữ liệu');

/** Opens a stored file outside the app. */
export const openFile = (path?: string) => (path ? openLink(storedFile(path), sayMissing) : sayMissing());

/** The earlier contracts, from the JSON text of `[{ title: path }, ...]`. */
export const oldContracts = (text?: string | null): MenuEntry[] =>
  parseList<Record<string, unknown> | null>(text)
    .flatMap((file) => (typeof file === 'object' ? Object.entries(file ?? {}).slice(0, 1) : []))
    .map(([title, path]) => ({ text: title, onPress: () => openFile(textOf(path)) }));
