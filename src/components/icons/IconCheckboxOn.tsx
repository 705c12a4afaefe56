/*
 * Draws the ticked box; the second argument brings the tick and colours it.
 */
import { BrandColors } from '@/constants/tokens';
import { checkbox } from './checkbox';

const { neutral_2_1: navy, primary_2_1: yellow } = BrandColors;

export const IconCheckboxOn = checkbox({ fill: navy, stroke: navy, rx: 2.9 }, yellow);
