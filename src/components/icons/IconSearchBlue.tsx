/*
 * Colours the shared search drawing with a light blue tile and dark blue glass.
 */
import { searchButton } from './searchButton';

export const IconSearchBlue = searchButton('#BFE8FF', '#00428D');
