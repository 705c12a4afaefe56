import { checkbox } from '@/components/icons/checkbox';
import { IconCheckboxOn } from '@/components/icons/IconCheckboxOn';

const EmptyBox = checkbox({ fill: '#fff', stroke: '#BFC4C9', rx: 2.4 });

/** The cart's own box: nothing is in it until it is ticked. */
export const CartBox = ({ isOn }: { isOn: boolean }) => (isOn ? <IconCheckboxOn /> : <EmptyBox />);
