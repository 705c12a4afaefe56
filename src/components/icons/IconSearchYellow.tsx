/*
 * Colours the shared search drawing with an amber tile and navy glass.
 */
import { searchButton } from './searchButton';

export const IconSearchYellow = searchButton('#FFC107', '#001529');
