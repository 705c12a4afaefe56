/*
 * Shows one bill to deliver as a `BillCard`, with tags for special cases, rows of details, a line
 * to call the receiver and a checkbox. Pressing the card and ticking the checkbox are separate
 * callbacks, so a bill can be chosen without being opened. The parent holds the selection; the
 * card just colours itself by it.
 */
import Parcel from 'lucide-react-native/icons/package';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import type { ExpressDelivery } from '@/api/courier/expressDeliveries';
import { CheckMark } from '@/components/buttons/CheckMark';
import { PressBase } from '@/components/buttons/PressBase';
import { Tag } from '@/components/rows/Tag';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { call } from '@/platform/links';
import { localize } from '@/utils/localize';
import { BillCard } from './BillCard';

/**
 * The element never changes, so one is made for all cards.
 */
const parcel = <Parcel size={12} color={ColorPalette.white} style={{ marginLeft: 6 }} />;

/**
 * A bill gets the tag of each entry whose `when` is truthy, in this order, so it may carry several
 * or none. `gh1p` is compared with 'Y' because any other non-empty text would count as true as
 * well.
 */
const tags: { text: string; colour: string; icon?: ReactNode; when: (bill: ExpressDelivery) => unknown }[] = [
  { text: 'GH1P', colour: ColorPalette.goodDark, when: ({ gh1p }) => gh1p === 'Y' },
  { text: 'THU HỒI', colour: '#FF4B1C', when: ({ isbillrecalled }) => isbillrecalled },
  { text: 'THU COD', colour: ColorPalette.pendingTicket, icon: parcel, when: ({ iscontinuecod }) => iscontinuecod },
];

/**
 * Leaves out missing and empty parts, so no double spaces appear: '12 Lê Lợi', undefined and 'Quận
 * 1' give '12 Lê Lợi Quận 1'.
 */
const spaced = (...names: (string | undefined)[]) => names.filter(Boolean).join(' ');

type Props = {
  bill: ExpressDelivery;
  isSelected: boolean;
  failure?: string;
  onChoose: () => void;
  onPress: () => void;
};

/**
 * What remains in `card`, namely `isSelected`, `failure` and `onPress`, goes on to `BillCard`
 * unchanged; `onChoose` is kept back for the checkbox.
 */
export function DeliveryCard({ bill, onChoose, ...card }: Props) {
  const { docode = '', sdt = '', diachi, tenphuongxa, tenquanhuyen, tentinh } = bill;
  // Either a style or a falsy value, which React Native skips in a style list. It stands last in
  // those lists so that white wins over the usual colour.
  const light = card.isSelected && styles.light;

  // The area row runs from the province down to the ward, the address row from the street up to
  // the province.
  return (
    <BillCard
      {...card}
      code={docode}
      marks={tags
        .filter(({ when }) => when(bill))
        .map(({ text, colour, icon }) => (
          <Tag key={text} value={text} bg={colour} icon={icon} leftTextStyle={styles.tag} />
        ))}
      rows={[
        [localize('sobill'), bill.sobill],
        [localize('trangthai'), bill.billStatus],
        [localize('ngayxuatkho'), bill.ngayxuatkho],
        [localize('ngaytrahangdukien'), bill.datedelivery],
        [localize('khuvuc'), spaced(tentinh, tenquanhuyen, tenphuongxa)],
        [localize('diachi'), spaced(diachi, tenphuongxa, tenquanhuyen, tentinh)],
      ]}
    >
      <PressBase label={`Gọi ${sdt}`} style={styles.phone} onPress={() => call(sdt)}>
        <Text style={[styles.label, light]}>{localize('phone')}:</Text>
        <Text style={[styles.link, light]}>{sdt}</Text>
      </PressBase>
      <PressBase
        role="checkbox"
        label={`Chọn ${docode}`}
        checked={card.isSelected}
        style={styles.choose}
        onPress={onChoose}
      >
        <CheckMark checked={card.isSelected} />
        <Text style={light}>{localize('chon')}</Text>
      </PressBase>
    </BillCard>
  );
}

/**
 * The rows are 44 high for easy pressing, and the negative margins take back the extra room: the
 * phone line fills 44 - 10 - 10 = 24 in the layout.
 */
const styles = StyleSheet.create({
  tag: { paddingHorizontal: 6, paddingVertical: 1, fontSize: 11 },
  phone: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    marginVertical: -10,
  },
  label: { color: ColorPalette.secondaryText },
  link: { fontWeight: '600', color: ColorPalette.secondary1 },
  light: { color: ColorPalette.white },
  choose: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 44,
    marginBottom: -10,
    paddingRight: 20,
  },
});
