import dayjs from 'dayjs';
import { Component, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Text } from '@/components/text';
import { crash } from '@/platform/firebase';
import { updates } from '@/platform/updates';

/** Stands in for everything when a screen or a layer above it cannot be drawn, and reports why. */
export class ErrorBoundary extends Component<{ children: ReactNode }> {
  state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  componentDidCatch(error: Error) {
    crash.report(error, { event_datetime: dayjs().format('YYYY-MM-DD HH:mm:ss') }).catch(() => {});
  }

  render() {
    if (!this.state.hasFailed) return this.props.children;
    return (
      <View style={styles.screen}>
        <Text style={styles.text}>Có lỗi xảy ra. Vui lòng thử lại.</Text>
        <PrimaryButton title="Khởi động lại" onPress={() => void updates.restart()} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', padding: 24, gap: 24 },
  text: { fontSize: 16, textAlign: 'center' },
});
