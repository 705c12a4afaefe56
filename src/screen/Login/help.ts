import { localize } from '@/utils/localize';

/** The foot of a page that says where to find help. */
export const withHelp = { help: `${localize('lienhe')} | ${localize('huongdan')}`, hasVersion: true };
