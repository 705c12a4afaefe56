import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useRef, type ReactNode } from 'react';
import { StyleSheet, View, type TextInput } from 'react-native';

import { useLater } from '@/app/later';
import { LabelledCheckbox } from '@/components/buttons/LabelledCheckbox';
import { useAction } from '@/components/data/useAction';
import { useBackKey } from '@/components/headers/useBackKey';
import type { RouteName } from '@/constants/ScreenNames';
import { subApps, type SubAppName } from '@/constants/subApps';
import { ColorPalette } from '@/constants/tokens';
import { enter, navigate, reset, returnTo } from '@/navigation/ref';
import { useStored } from '@/platform/keyValue';
import { showErrorMessage } from '@/utils/messages';
import { LoginField, type LoginFieldProps } from './LoginField';
import { LoginPage, type Look } from './LoginPage';
import { useTyped, type Remembered } from './useTyped';

/** What one login has and another has not. */
export type Login = Look & {
  subApp: SubAppName;
  /** The one field of a login by key, or the name that goes with a password. */
  field: LoginFieldProps;
  passwordField?: LoginFieldProps;
  remembered?: Remembered;
  /** What is said when a field is empty. */
  emptyText: string;
  /** The sub-app that a stored session opens. */
  findSession: () => RouteName | undefined;
  /** What a stored session does besides. */
  resume?: () => void;
};

type Props = {
  login: Login;
  /** Leaves a session on the phone, or throws what the user should know. */
  logIn: (name: string, password: string) => Promise<void>;
  links?: ReactNode;
};

export function LoginScreen({ login, logIn, links }: Props) {
  const { passwordField, remembered } = login;
  const { typed, isRemembered, change, toggle, settle } = useTyped(remembered);
  const password = useRef<TextInput>(null);
  const rest = useLater();
  const navigation = useNavigation();
  const drawer = useStored(login.findSession);
  const isNew = useRef(false);

  const [press, isBusy] = useAction(async () => {
    if (!typed.name || (passwordField && !typed.password)) return showErrorMessage(login.emptyText);
    if (!passwordField && !isRemembered) change({ name: '' });
    await logIn(typed.name, typed.password);
    isNew.current = true;
    settle();
  });

  // After a login, at the start, and when Back leads here.
  const opened = isBusy ? undefined : drawer;
  useFocusEffect(
    useCallback(() => {
      if (!opened) return;
      if (!isNew.current) login.resume?.();
      navigation.dispatch(enter(opened));
    }, [opened, login, navigation]),
  );

  /** Leaves the closed sub-app beneath, too. After a logout there is nothing else: then the couriers' app is next. */
  function goBack() {
    const closed: readonly string[] = subApps[login.subApp].logout.routes;
    const routes = navigation.getState()?.routes ?? [];
    const next = routes.findLastIndex(({ name }) => !closed.includes(name));
    if (next >= 0) navigation.dispatch((state) => returnTo(state, next, state.routes.slice(next + 1)));
    else if (routes.some(({ state }) => state))
      navigate('AuthScreen'); // what is open beneath waits for its user
    else reset('AuthScreen');
  }
  useBackKey(() => (login.subApp === 'QOV' ? false : goBack()));

  if (opened) return <View style={styles.opened} />;

  return (
    <View style={styles.screen}>
      <LoginPage
        {...login}
        onBack={goBack}
        choice={remembered && <LabelledCheckbox label={remembered.label} checked={isRemembered} onPress={toggle} />}
        onPress={press}
        isBusy={isBusy}
        links={links}
      >
        <LoginField
          testID="UserCode"
          value={typed.name}
          onChangeText={(name) => change({ name })}
          returnKeyType={passwordField ? 'next' : 'go'}
          blurOnSubmit={!passwordField}
          onSubmit={() => (passwordField ? password.current?.focus() : press())}
          {...login.field}
        />
        {passwordField && (
          <LoginField
            testID="Password"
            inputRef={password}
            value={typed.password}
            onChangeText={(password) => change({ password })}
            returnKeyType="go"
            onSubmit={press}
            {...passwordField}
          />
        )}
      </LoginPage>
      {rest && (
        <>
          <rest.AppSwitcherFab />
          <rest.LoadingOverlay isLoading={isBusy} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  opened: { flex: 1, backgroundColor: ColorPalette.white },
});
