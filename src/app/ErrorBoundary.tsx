import dayjs from 'dayjs';
import { Component, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Text } from '@/components/text';
import { RESTARTED_KEY } from '@/constants/storageKeys';
import { crash } from '@/platform/firebase';
import { storage } from '@/platform/keyValue';
import { updates } from '@/platform/updates';
import { logOutEverywhere } from '@/store/logout';

/** The app has started and shown its first screens by then. */
const longestStart = 60_000;

/** Stands in for everything when a screen or a layer above it cannot be drawn, and reports why. */
export class ErrorBoundary extends Component<{ children: ReactNode }> {
  state = { hasFailed: false, wasInVain: false };

  static getDerivedStateFromError = () => ({
    hasFailed: true,
    wasInVain: Date.now() - (storage.getNumber(RESTARTED_KEY) ?? 0) < longestStart,
  });

  componentDidCatch(error: Error) {
    crash.report(error, { event_datetime: dayjs().format('YYYY-MM-DD HH:mm:ss') }).catch(() => {});
  }

  restart = () => {
    storage.set(RESTARTED_KEY, Date.now());
    void updates.restart();
  };

  logOut = () => {
    logOutEverywhere();
    this.setState({ hasFailed: false }); // not every build can restart
  };

  render() {
    if (!this.state.hasFailed) return this.props.children;
    return (
      <View style={styles.screen}>
        <Text style={styles.text}>Có lỗi xảy ra. Vui lòng thử lại.</Text>
        <PrimaryButton title="Khởi động lại" onPress={this.restart} />
        {this.state.wasInVain && <PrimaryButton title="Đăng xuất" onPress={this.logOut} />}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', padding: 24, gap: 24 },
  text: { fontSize: 16, textAlign: 'center' },
});
