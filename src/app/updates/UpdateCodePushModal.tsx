/*
 * Shows the state of an update that useUpdate holds: under way, asked for by an outdated courier,
 * or installed. The stage picks the texts and what the button does, while isShown alone decides
 * whether the sheet is there. The component keeps no state of its own, so hiding it does not stop
 * the download.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { HorizontalSeparator } from '@/components/rows/HorizontalSeparator';
import { ModalBottom } from '@/components/sheets/ModalBottom';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { updates } from '@/platform/updates';
import { localize } from '@/utils/localize';
import { showFailure } from '@/utils/messages';
import type { Stage, useUpdate } from './useUpdate';

/**
 * Typed by Stage, so a new stage does not compile until it has its texts here.
 */
const texts: Record<Stage, { title: string; content: string }> = {
  found: { title: 'Cập nhật ứng dụng', content: 'Đang tải bản cập nhật, vui lòng đợi trong giây lát...' },
  needed: {
    title: 'Cập nhật ứng dụng',
    content:
      'Bạn vừa có một bản cập nhật mới từ ứng dụng Kavora. Vui lòng bấm vào “Chạy ngầm"  để được cập nhật và tiếp tục sử dụng nhé!',
  },
  installed: {
    title: 'Cập nhật ứng dụng thành công',
    content:
      'Quá trình cập nhật ứng dụng đã hoàn thành. Vui lòng khởi động lại ứng dụng để sử dụng các tính năng được cập nhật nhé!',
  },
};

/** Tells how far the update is. Only its button takes it away. */
export function UpdateCodePushModal({ stage, isShown, part, hide }: ReturnType<typeof useUpdate>) {
  // Before installation the button calls hide, which only sets isShown to false. For the stage
  // 'needed', useUpdate shows the sheet again when the download is done.
  const { title, content } = texts[stage];
  const isInstalled = stage === 'installed';
  // Nobody awaits the press, so a failed restart is caught here and shown to the user.
  const restart = () => updates.restart().catch(showFailure);

  // The bar waits for the first progress above 0 and appears only in the stage 'needed'. A part of
  // 0.4 gives aria-valuenow 40 and a width of 40%.
  return (
    <ModalBottom visible={isShown} level="update" label={title} backdropColor="#b9b9b9" style={styles.sheet}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      <HorizontalSeparator />
      <Text style={styles.content}>{content}</Text>
      {stage === 'needed' && part > 0 && (
        <View
          accessible
          role="progressbar"
          aria-label={title}
          aria-valuenow={Math.round(part * 100)}
          style={styles.track}
        >
          <View style={[styles.bar, { width: `${part * 100}%` }]} />
        </View>
      )}
      <Button style={styles.button} onPress={isInstalled ? restart : hide}>
        <Text style={styles.label}>{localize(isInstalled ? 'restartApp' : 'runInBackground')}</Text>
      </Button>
    </ModalBottom>
  );
}

/**
 * The track clips its content, so the square bar inside follows the rounded ends.
 */
const styles = StyleSheet.create({
  sheet: { gap: 12, paddingBottom: 12 },
  title: textStyle(17, 'medium', 500),
  content: { ...textStyle(15, 'medium', 500), lineHeight: 22 },
  track: {
    alignSelf: 'center',
    width: '60%',
    height: 6,
    borderRadius: 3,
    overflow: 'hidden',
    backgroundColor: ColorPalette.gray,
  },
  bar: { height: '100%', backgroundColor: ColorPalette.primary },
  button: { alignSelf: 'flex-end', minWidth: 44, minHeight: 44 },
  label: textStyle(16, 'semibold', 600, ColorPalette.primary),
});
