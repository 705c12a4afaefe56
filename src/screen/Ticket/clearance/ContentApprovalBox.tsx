/*
 * Draws one section of a clearance: its approver, the fields that its content calls for, and a
 * footer with its state or the buttons to decide it. Values come from the clearance and each edit
 * goes straight back to it under the section's key, so nothing is held here. Pressing a decision
 * only reports its status to the parent, which asks for confirmation with the texts of
 * CLEARANCE_ACTIONS. Who may edit, hand over or decide is settled by the helpers from sections.
 */
import { StyleSheet, View } from 'react-native';

import type { ClearanceSection } from '@/api/tickets/ticketValues';
import { ButtonCustom } from '@/components/buttons/ButtonCustom';
import { MissingFigures } from '@/components/data/figures';
import { fixed } from '@/components/data/useOptions';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { Tag } from '@/components/rows/Tag';
import { PickField } from '@/components/sheets/PickField';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { amountField, numberWithCommas } from '@/utils/numbers';
import { Block } from '../shared/Block';
import { clearanceTotal } from '../shared/clearance';
import { DecisionButton, decisions } from '../shared/decisions';
import { TicketDetailStyles } from '../shared/TicketDetailStyles';
import { DEBT_TYPE, mayDecide, mayEdit, mayHandOver, sectionOf, type Box } from './sections';
import type { Clearance } from './useClearance';
import type { Closing } from './useFollowUps';

/** What can be decided about a section, by the status that the decision sends. */
export const CLEARANCE_ACTIONS = {
  [decisions.approve.status]: { ...decisions.approve, question: 'Bạn muốn Duyệt nội dung này?' },
  [decisions.postpone.status]: decisions.postpone,
};

type Props = {
  box: Box;
  clearance: Clearance;
  /**
   * Gets a status that is also a key of CLEARANCE_ACTIONS, where the parent finds the question to
   * ask.
   */
  onDecide: (status: Closing['status_id']) => void;
  onHandOver: () => void;
};

/** One section: who approves it, what they fill in, and how it stands. */
export function ContentApprovalBox({ box, clearance, onDecide, onHandOver }: Props) {
  const { user, values, edit, holdings } = clearance;
  const { key, title = 'Thông tin chung', content, under } = box;
  const section = sectionOf(values, key);
  // Governs the fields only. Whether the decision buttons appear is a separate question, answered
  // by mayDecide.
  const editable = mayEdit(user, values, box);
  // The section with the total keeps its note under another name, so both reading and writing go
  // through this key.
  const note = content === 'total' ? 'other' : 'note';
  // A section that is already approved never counts as unknown, whatever the ERP answers.
  // Otherwise the missing amount blocks approval until it loads or is typed in.
  const isUnknown = !section.isApproved && clearance.lacksAmount(key);
  // The type may come as text, a number or not at all. Missing, unreadable or 0 falls back to 1
  // and gives the first entry; "1" gives the same, and another number such as 2 gives the second.
  const debtType = DEBT_TYPE[(Number(section.debtType) || 1) === 1 ? 0 : 1];

  // A section with `under` set has neither an approver row nor a footer, so it can be filled in
  // here but not decided here. For an unknown amount onApprove is left undefined, which disables
  // the button, while postponing stays possible. The hint to type an amount waits until the ERP
  // has stopped loading, and is kept from those who cannot edit.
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
            onPostpone={() => onDecide(decisions.postpone.status)}
            onApprove={isUnknown ? undefined : () => onDecide(decisions.approve.status)}
          />
        )}
      </View>
    </Block>
  );
}

type FooterProps = {
  section: ClearanceSection;
  isOwn: boolean;
  /**
   * Whether a postponed section is shown in red to its approver; the section with the total is
   * not.
   */
  warns: boolean;
  onPostpone: () => void;
  /**
   * Left out while the section must not be approved yet.
   */
  onApprove?: () => void;
};

/**
 * The cases are tried in order. Approved comes first and hides the buttons even from the approver;
 * then come the others, who only see a postponement; what remains is the approver's own view.
 */
function Footer({ section, isOwn, warns, onPostpone, onApprove }: FooterProps) {
  // The empty default keeps a missing reason from being printed as "undefined".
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
    // Somebody who cannot decide sees nothing at all for a section that is still open.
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

  // Postponing is offered while isDelay is undefined or true, so a postponed section can be
  // postponed again with another reason. Only an explicit false takes the button away. Approving
  // is drawn in each of these cases.
  return (
    <View style={TicketDetailStyles.row}>
      <Text style={[TicketDetailStyles.title, TicketDetailStyles.wide, isDelay && warns && styles.warning]}>
        {isDelay ? `Đã hoãn với lí do ${reason}` : 'Thao tác phê duyệt'}
      </Text>
      {isDelay !== false && <DecisionButton decision={decisions.postpone} onPress={onPostpone} />}
      <DecisionButton decision={decisions.approve} onPress={onApprove} />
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
