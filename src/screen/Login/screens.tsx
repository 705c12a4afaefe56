import { useFocusEffect } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { Text } from '@/components/text';
import { replace } from '@/navigation/ref';
import { logInToScan } from './keyLogins';
import { logins } from './logins';
import { LoginScreen } from './LoginScreen';
import { logInToCrm, logInToHr, logInToTickets, logInToTransport } from './passwordLogins';
import { endForeignSessions } from './storedSessions';

export const LoginScanIndex = () => <LoginScreen login={logins.Scan} logIn={logInToScan} />;

export const LoginDriverV2 = () => <LoginScreen login={logins.Driver} logIn={logInToTransport} />;

export const LoginCRM = () => <LoginScreen login={logins.CRM} logIn={logInToCrm} />;

export function LoginHRM() {
  useFocusEffect(endForeignSessions);
  return <LoginScreen login={logins.HRM} logIn={logInToHr} />;
}

export const LoginTicket = () => (
  <LoginScreen
    login={logins.Ticket}
    logIn={logInToTickets}
    links={
      <View style={styles.links}>
        <PressBase role="link" style={styles.link} onPress={() => replace('changePassword')}>
          <Text style={styles.linkText}>Thay đổi mật khẩu?</Text>
        </PressBase>
        <PressBase role="link" style={styles.link} onPress={() => replace('forgotPassword')}>
          <Text style={styles.linkText}>Quên mật khẩu?</Text>
        </PressBase>
      </View>
    }
  />
);

const styles = StyleSheet.create({
  links: { alignItems: 'center', marginTop: 8 },
  link: { justifyContent: 'center', minHeight: 44, paddingHorizontal: 12 },
  linkText: { fontSize: 15, color: '#1890ff' },
});
