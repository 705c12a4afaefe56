/*
 * Renders the form for a new maintenance ticket, with the driver and the list of repair categories
 * kept in separate state. The repair catalogue loads first and, until the user edits the list,
 * stands as the chosen categories itself. Driver name and phone come from a lookup that runs when
 * editing of the staff code ends, and typing in that field clears them again. The screen shows as
 * busy while either request runs.
 */
import { useState } from 'react';

import { getUserDriverAPI } from '@/api/transport/drivers';
import { rowsIn } from '@/api/transport/lists';
import { getRepairRuleListAPI, type RepairRule } from '@/api/transport/maintenances';
import { useAsk } from '@/components/data/useAction';
import { useOptions } from '@/components/data/useOptions';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { PressableTextField } from '@/components/fields/PressableTextField';
import { useForm } from '@/components/fields/useForm';
import { Card } from '@/components/rows/Card';
import { SideBySide } from '@/components/rows/SideBySide';
import { FormScreen } from '@/components/screen/FormScreen';
import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { ColorPalette } from '@/constants/tokens';
import { showErrorMessage } from '@/utils/messages';
import { amountField } from '@/utils/numbers';
import { isDeclined } from '@/utils/refusal';
import { ActionButton, navy } from '../shared/ActionButton';
import { CardButton } from '../shared/CardButton';
import { CardHead } from '../shared/CardHead';
import { PhotoSlot } from '../shared/PhotoSlot';
import { AddPhotoTile } from '../shared/PhotoStrip';
import { Section } from '../shared/Section';
import { RulePicker } from './RulePicker';

/**
 * The empty driver part of the form. It serves as the starting value, as the reset while a new
 * code is typed, and as the state after a declined lookup, so these three fields are cleared
 * together.
 */
const nobody = { user_code: '', full_name: '', phone: '' };
/**
 * Gives a field its label and placeholder from one text; a second argument is needed only where
 * the two differ.
 */
const named = (label: string, placeholder = label) => ({ label, placeholder });

/** The draft of a ticket. It sends nothing: tickets are opened from a vehicle, in `DetailedMaintenance`. */
export default function AddMaintenance() {
  const catalogue = useOptions(getRepairRuleListAPI, [], rowsIn, { warns: true });
  // Stays undefined until the first removal or pick, so the list follows the catalogue while that
  // loads. From then on the user's own array counts, even an empty one: `??` does not fall back on
  // `[]`, so removing the last category leaves none.
  const [edited, setChosen] = useState<readonly RepairRule[]>();
  const chosen = edited ?? catalogue.items;
  const [isChoosing, setChoosing] = useState(false);
  const { form, change, field } = useForm({ ...nobody, code: '', partner: '', odo: '', desc: '' }, {});

  // Runs when editing of the staff code ends. A blank or all-space code stops here with a message,
  // before a request is made.
  const [onSearchUser, isSearching] = useAsk(async () => {
    if (!form.user_code.trim()) return showErrorMessage('Vui lòng nhập mã nhân viên');
    const { data: user } = await getUserDriverAPI(form.user_code).catch((error: unknown) => {
      // Only a declined lookup wipes the driver, the typed code included. After other failures the
      // code stays in the field and can be submitted again.
      if (!isDeclined(error)) change(nobody);
      // Thrown on so that the lines below never run without a user and `useAsk` still receives the
      // failure.
      throw error;
    });
    // Replaces the typed code with the one from the answer; a missing name or phone becomes an
    // empty string, as the text fields expect.
    change({ user_code: user.value, full_name: user.name ?? '', phone: user.phone ?? '' });
  });

  // In the staff code field, `onChangeText` has to come after the `field` spread, since the later
  // prop wins; it drops the old name and phone with each edit, so they cannot stand beside another
  // code. Picked rules go to the top of the list.
  return (
    <FormScreen
      title="Tạo mới phiếu"
      busy={catalogue.isLoading || isSearching}
      background={ColorPalette.background}
      footerBackground={navy}
      footer={
        <>
          <ActionButton title="Làm mới" icon="autorenew" tone="quiet" />
          <ActionButton title="Hoàn tất" icon="check" />
        </>
      }
    >
      <Section title="Thông tin bảo trì bảo dưỡng">
        <SideBySide>
          <OutlinedTextField {...named('Số phiếu')} {...field('code')} />
          <PressableTextField {...named('Chi nhánh')} onPress={() => setChoosing(true)} />
        </SideBySide>
        <PressableTextField {...named('Xe', 'Xe ')} />
        <OutlinedTextField
          {...named('Tài xế', 'Mã nhân viên tài xế')}
          {...field('user_code')}
          onChangeText={(user_code) => change({ ...nobody, user_code })}
          infoText={form.full_name}
          onEndEditing={() => onSearchUser()}
        />
        <OutlinedTextField {...named('SĐT tài xế')} {...field('phone')} iconRight="phone" />
        <SideBySide>
          <PressableTextField {...named('Ngày gửi')} />
          <PressableTextField {...named('Ngày trả')} onPress={() => setChoosing(true)} />
        </SideBySide>
        <OutlinedTextField {...named('Đối tác bảo trì ', 'Đối tác bảo trì')} {...field('partner')} />
        <SideBySide>
          <OutlinedTextField {...named('Số ODO')} {...amountField(form.odo, (odo) => change({ odo }), '.')} />
          <PhotoSlot title="Ảnh chụp ODO" />
        </SideBySide>
        <OutlinedTextField {...named('Diễn giải')} {...field('desc')} numberOfLines={3} />
      </Section>
      <Section title="Danh mục cần bảo dưỡng">
        {chosen.map((rule) => (
          <CardHead key={rule.id} title={rule.repair_category_name}>
            <CardButton
              kind="remove"
              of={rule.repair_category_name}
              onPress={() => setChosen(chosen.filter((other) => other !== rule))}
            />
          </CardHead>
        ))}
        <RulePicker
          options={catalogue}
          textOf={(rule) => rule.repair_category_name ?? ''}
          isChosen={({ id }) => chosen.some((rule) => rule.id === id)}
          onPick={(rule) => setChosen([rule, ...chosen])}
        />
      </Section>
      <Card>
        <CardHead title="Ảnh hóa đơn" />
        <AddPhotoTile />
      </Card>
      <ModalListLocation visible={isChoosing} onClose={() => setChoosing(false)} />
    </FormScreen>
  );
}
