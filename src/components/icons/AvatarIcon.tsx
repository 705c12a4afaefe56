/*
 * Colours the shared avatar drawing with a navy disc and yellows.
 */
import { avatar } from './avatar';

export const AvatarIcon = avatar('#001529', '#FEEC80', '#FEE240');
