/*
 * Draws one scrolling page of the shared buttons and checkboxes in their different looks, wired to
 * two pieces of local state. The buttons share one handler that adds to the counter at the top, so
 * a press that gets through can be seen there. The checkboxes and the toggle show and change one
 * boolean, so changing one of them redraws the others in the same state. Both values are lost when
 * the page unmounts.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { ButtonCustom } from '@/components/buttons/ButtonCustom';
import { ButtonRow } from '@/components/buttons/ButtonRow';
import { CheckboxTMS } from '@/components/buttons/CheckboxTMS';
import { CustomButton } from '@/components/buttons/CustomButton';
import { CustomCheckbox } from '@/components/buttons/CustomCheckbox';
import { LabelledCheckbox } from '@/components/buttons/LabelledCheckbox';
import { PressBase } from '@/components/buttons/PressBase';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { TitledCheckbox } from '@/components/buttons/TitledCheckbox';
import { ToggleStyle2 } from '@/components/buttons/ToggleStyle2';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';

export default function Buttons() {
  // The loading and the disabled button get the same handler as the rest, so this count also shows
  // whether such a button lets a press through.
  const [presses, setPresses] = useState(0);
  // Starts true so that the page opens with the checked looks; one press on a checkbox then shows
  // the unchecked ones.
  const [isOn, setIsOn] = useState(true);
  // The updater form counts presses that arrive before the next render: two of them take 0 to 2,
  // where presses + 1 would write 1 twice.
  const press = () => setPresses((count) => count + 1);
  // Negates the value of the current render. ToggleStyle2 does not use this: it gets setIsOn
  // itself and so decides the new value on its own.
  const flip = () => setIsOn(!isOn);

  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Text>Đã bấm {presses} lần</Text>

      <PrimaryButton title="Đăng nhập" onPress={press} style={styles.wide} />
      <PrimaryButton title="Đang lưu..." isLoading onPress={press} style={styles.wide} />

      <CustomButton title="Xác nhận" onPress={press} />
      <View style={styles.row}>
        <CustomButton
          title="Hoàn tất"
          color={ColorPalette.kavora}
          textColor="black"
          onPress={press}
          style={styles.half}
        />
        <CustomButton title="Gọi điện" color="#704FFE" isSmall isRounded onPress={press} style={styles.half} />
      </View>

      <View style={styles.row}>
        <ButtonCustom title="Vào trạm" onPress={press} />
        <ButtonCustom title="Rời trạm" type="secondary" onPress={press} />
        <ButtonCustom title="Bỏ qua" type="ghost" onPress={press} />
        <ButtonCustom title="Xem thêm" type="textAction" onPress={press} />
        <ButtonCustom title="Thêm" type="others" size="large" onPress={press} />
        <ButtonCustom title="Đã rời trạm" disabled onPress={press} />
      </View>

      <View style={styles.row}>
        <ButtonRow
          title="Làm mới"
          color={ColorPalette.Neutral_2_2}
          textStyle={{ color: 'white' }}
          leftIcon={<MaterialCommunityIcons name="cached" size={20} color="white" />}
          onPress={press}
        />
        <ButtonRow
          title="Gán tài xế"
          color={ColorPalette.kavora}
          leftIcon={<MaterialCommunityIcons name="account" size={20} />}
          rightIcon={<MaterialCommunityIcons name="chevron-right" size={20} />}
          onPress={press}
        />
      </View>

      <Button onPress={press} style={styles.link}>
        <Text style={{ color: ColorPalette.qox }}>Cập nhật</Text>
      </Button>

      <LabelledCheckbox label="Ghi nhớ mật khẩu" checked={isOn} onPress={flip} />
      <CheckboxTMS label="Quan trọng" checked={isOn} onPress={flip} />
      <TitledCheckbox label="Đính kèm vận đơn" checked={isOn} onPress={flip} />
      <TitledCheckbox label="Đã nhận đủ chứng từ" isRight checked={isOn} onPress={flip} />
      <PressBase role="checkbox" checked={isOn} style={styles.row} onPress={flip}>
        <CustomCheckbox checked={isOn} />
        <Text>Báo tải đặc biệt</Text>
      </PressBase>
      <View style={styles.row}>
        <ToggleStyle2 label="Trả chứng từ" active={isOn} setActive={setIsOn} />
        <Text>Trả chứng từ</Text>
      </View>
    </ScrollView>
  );
}

/**
 * half only makes sense inside row, where flex 1 shares the width between the two buttons.
 * Vertical spacing comes from the gap of 12 in page, which is why wide sets its top margin to 0.
 */
const styles = StyleSheet.create({
  page: { gap: 12, padding: 16, backgroundColor: ColorPalette.white },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 10, minHeight: 44 },
  wide: { width: '100%', marginTop: 0 },
  half: { flex: 1 },
  link: { minHeight: 44 },
});
