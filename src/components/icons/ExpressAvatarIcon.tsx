/*
 * Colours the shared avatar drawing blue, with a white person.
 */
import { avatar } from './avatar';

export const ExpressAvatarIcon = avatar('#00428D', '#BFCFE2', '#FFFFFF');
