import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { UnlockUserKey } from '@/api/courier/staff';
import { IconPress } from '@/components/buttons/IconPress';
import { PressBase } from '@/components/buttons/PressBase';
import { useAction, useAsk } from '@/components/data/useAction';
import { ClearableTextField } from '@/components/fields/ClearableTextField';
import { MyHeader } from '@/components/headers/MyHeader';
import { ICONS } from '@/components/icons/ICONS';
import { FormScreen } from '@/components/screen/FormScreen';
import { Text } from '@/components/text';
import { ColorPalette, COLORS, FONTS, SIZES } from '@/constants/tokens';
import { asPartner, useEmployee } from '@/features/employee/useEmployee';
import { copyText } from '@/platform/clipboard';
import { localize } from '@/utils/localize';
import { showErrorMessage } from '@/utils/messages';

/** Unlocks the login key of an employee: one press finds them, the next one unlocks. */
export default function UnlockAndroidKey() {
  const employee = useEmployee(asPartner);
  const [unlocked, setUnlocked] = useState<{ code: string; key?: string }>();
  const code = employee.code.trim();
  const key = unlocked?.code === code ? unlocked.key : undefined;

  const [find] = useAsk(async () => void (await employee.look()));
  const [unlock, unlocking] = useAction(async () => {
    setUnlocked(undefined);
    const { AndroidKey } = await UnlockUserKey({ empCode: code });
    setUnlocked({ code, key: AndroidKey });
  });

  /** After any change the code is looked up again, even if it is the old one once more. */
  function edit(text: string) {
    setUnlocked(undefined);
    employee.clear();
    employee.change(text);
  }

  function step() {
    if (!code) showErrorMessage('vui lòng nhập androidkey');
    else if (employee.record) void unlock();
    else void find();
  }

  return (
    <FormScreen header={<MyHeader title={localize('mokhoaandroid')} />} busy={employee.isLoading || unlocking}>
      <View style={styles.row}>
        <ClearableTextField
          placeholder={localize('nhapmanhanvien')}
          autoCapitalize="characters"
          autoCorrect={false}
          style={styles.field}
          value={employee.code}
          onChangeText={edit}
          onEndEditing={employee.look}
        />
        {/* The cursor stays in the field: leaving it would find the employee, and the same press unlock them unseen. */}
        <IconPress label="Mở khoá" style={styles.button} onPress={step}>
          <Text style={styles.buttonText}>Mở khoá</Text>
        </IconPress>
      </View>

      {employee.record && (
        <Text style={styles.name}>
          {localize('tennhanvien')}: {employee.record.name}
        </Text>
      )}
      {!!key && (
        <PressBase style={styles.key} onPress={() => copyText(key, 'Copy thành công')}>
          <Text style={styles.keyText}>AndroidKey: {key}</Text>
          <ICONS.copy size={15} color={ColorPalette.secondaryText} />
        </PressBase>
      )}
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  field: { flex: 1, width: 'auto' },
  button: { width: 95, borderRadius: SIZES.radius_sm, backgroundColor: COLORS.primary },
  buttonText: { ...FONTS.font, ...FONTS.fontMedium, color: COLORS.white },
  name: { ...FONTS.font, color: ColorPalette.black },
  key: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    padding: 12,
    borderRadius: SIZES.radius_sm,
    backgroundColor: ColorPalette.primaryBackground,
  },
  keyText: { ...FONTS.font, ...FONTS.fontMedium, flexShrink: 1, color: ColorPalette.black },
});
