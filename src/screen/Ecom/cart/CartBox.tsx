import { checkbox } from '@/components/icons/checkbox';
import { IconCheckboxOn } from '@/components/icons/IconCheckboxOn';
import { ColorPalette } from '@/constants/tokens';

const EmptyBox = checkbox({ fill: '#fff', stroke: ColorPalette.Neutral_2_4, rx: 2.4 });

/** The cart's own box: nothing is in it until it is ticked. */
export const CartBox = ({ isOn }: { isOn: boolean }) => (isOn ? <IconCheckboxOn /> : <EmptyBox />);
