import { StyleSheet, View } from 'react-native';

import type { ClearanceSection } from '@/api/tickets/ticketValues';
import approve from '@/assets/animations/approve.json';
import postpone from '@/assets/animations/postpone.json';
import { ButtonCustom } from '@/components/buttons/ButtonCustom';
import { MissingFigures } from '@/components/data/figures';
import { fixed } from '@/components/data/useOptions';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Tag } from '@/components/rows/Tag';
import { PickField } from '@/components/sheets/PickField';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { amountField, numberWithCommas } from '@/utils/numbers';
import { Block } from '../shared/Block';
import { clearanceTotal } from '../shared/clearance';
import { SquareButton } from '../shared/DetailFrame';
import { TicketDetailStyles } from '../shared/TicketDetailStyles';
import { DEBT_TYPE, mayDecide, mayEdit, mayHandOver, sectionOf, type Box } from './sections';
import type { Clearance } from './useClearance';

export const CLEARANCE_ACTIONS = {
  2: {
    name: 'Duyệt',
    colour: ColorPalette.approveTicket,
    animation: approve,
    question: 'Bạn muốn Duyệt nội dung này?',
  },
  4: { name: 'Hoãn', colour: ColorPalette.pendingTicket, animation: postpone, reasonLabel: 'Lí do' },
};

type Props = { box: Box; clearance: Clearance; onDecide: (status: 2 | 4) => void; onHandOver: () => void };

/** One section: who approves it, what they fill in, and how it stands. */
export function ContentApprovalBox({ box, clearance, onDecide, onHandOver }: Props) {
  const { user, values, edit, holdings } = clearance;
  const { key, title = 'Thông tin chung', content, under } = box;
  const section = sectionOf(values, key);
  const editable = mayEdit(user, values, box);
  const note = content === 'total' ? 'other' : 'note';
  const isUnknown = !section.isApproved && clearance.lacksAmount(key);
  const debtType = DEBT_TYPE[(Number(section.debtType) || 1) === 1 ? 0 : 1];

  return (
    <Block title={title}>
      <View style={styles.fields}>
        {!under && (
          <View style={TicketDetailStyles.row}>
            <OutlinedTextField
              label="Người phê duyệt"
              placeholder="Chọn người phê duyệt"
              editable={false}
              value={section.assignerValue}
              style={TicketDetailStyles.wide}
            />
            {mayHandOver(user, section) && (
              <ButtonCustom
                title="Chuyển"
                size="small"
                textStyle={styles.handOver}
                color={ColorPalette.qox}
                onPress={onHandOver}
              />
            )}
          </View>
        )}
        {content && (
          <OutlinedTextField
            label="Ghi chú"
            placeholder="Nhập nội dung ghi chú"
            editable={editable}
            value={section[note]}
            onChangeText={(text) => edit(key, { [note]: text })}
          />
        )}
        {content === 'total' && (
          <OutlinedTextField label="Giá trị" editable={false} value={numberWithCommas(clearanceTotal(values))} />
        )}
        {content === 'debt' && (
          <>
            <OutlinedTextField
              label="Giá trị"
              placeholder="Nhập giá trị"
              editable={editable}
              {...amountField(section.value, (value) => edit(key, { value }))}
            />
            {isUnknown && <MissingFigures loads={[holdings.erp]} />}
            {isUnknown && editable && !holdings.erp.isLoading && (
              <Text style={styles.hint}>Chưa biết số tiền từ ERP. Thử lại, hoặc nhập giá trị để duyệt.</Text>
            )}
            <PickField
              label="Loại công nợ"
              editable={editable}
              value={debtType?.name}
              options={fixed(DEBT_TYPE)}
              textOf={({ name }) => name}
              isChosen={(type) => type === debtType}
              onPick={({ value }) => edit(key, { debtType: value })}
            />
          </>
        )}
        {!under && (
          <Footer
            section={section}
            isOwn={mayDecide(user, section)}
            warns={content !== 'total'}
            onPostpone={() => onDecide(4)}
            onApprove={isUnknown ? undefined : () => onDecide(2)}
          />
        )}
      </View>
    </Block>
  );
}

type FooterProps = {
  section: ClearanceSection;
  isOwn: boolean;
  warns: boolean;
  onPostpone: () => void;
  onApprove?: () => void;
};

function Footer({ section, isOwn, warns, onPostpone, onApprove }: FooterProps) {
  const { isApproved, isDelay, reason = '' } = section;
  if (isApproved)
    return (
      <Tag
        value="Đã duyệt"
        bg={ColorPalette.greenBackgroundTicket}
        containerStyle={styles.badge}
        leftTextStyle={styles.approved}
      />
    );
  if (!isOwn) {
    return (
      isDelay && (
        <Tag
          value={`Đã hoãn vì lí do ${reason}`}
          bg={ColorPalette.Accent_3_4}
          containerStyle={styles.badge}
          leftTextStyle={styles.postponed}
        />
      )
    );
  }

  return (
    <View style={TicketDetailStyles.row}>
      <Text style={[TicketDetailStyles.title, TicketDetailStyles.wide, isDelay && warns && styles.warning]}>
        {isDelay ? `Đã hoãn với lí do ${reason}` : 'Thao tác phê duyệt'}
      </Text>
      {isDelay !== false && (
        <SquareButton label="Hoãn" background="#F2C94C99" onPress={onPostpone}>
          <MaterialCommunityIcons name="timer-sand" size={24} color={ColorPalette.pendingTicket} />
        </SquareButton>
      )}
      <SquareButton label="Duyệt" background={ColorPalette.greenBackgroundTicket} onPress={onApprove}>
        <MaterialCommunityIcons name="check-bold" size={24} color={ColorPalette.approveTicket} />
      </SquareButton>
    </View>
  );
}

const styles = StyleSheet.create({
  fields: { gap: 10 },
  handOver: { fontSize: 14 },
  badge: { alignSelf: 'flex-end' },
  approved: { color: ColorPalette.goodDark },
  postponed: { color: ColorPalette.brown },
  hint: { ...textStyle(14, 'regular', 400, ColorPalette.secondaryText), textAlign: 'center' },
  warning: { color: ColorPalette.redDiscount },
});
