import { useState } from 'react';

import { useAction, type Follow } from '@/components/data/useAction';
import { HeaderFilterDriver } from '@/components/headers/HeaderFilterDriver';
import { localize } from '@/utils/localize';
import { showErrorMessage } from '@/utils/messages';
import { withHelp } from './help';
import { LoginField, type LoginFieldProps } from './LoginField';
import { LoginPage } from './LoginPage';

const fields = {
  email: { kind: 'email', placeholder: 'Email' },
  password: { kind: 'password', placeholder: localize('matkhau') },
  newPassword: { kind: 'password', placeholder: 'Nhập mật khẩu mới' },
  repeated: { kind: 'password', placeholder: 'Nhập lại mật khẩu mới' },
} satisfies Record<string, LoginFieldProps>;

type Field = keyof typeof fields;

const empty: Record<Field, string> = { email: '', password: '', newPassword: '', repeated: '' };

type Props = {
  title: string;
  asks: Field[];
  emptyText?: string;
  hasHelp?: boolean;
  /** Sends what was typed, and leads on. */
  send: (typed: typeof empty, follow: Follow) => Promise<void>;
};

/** Changes a password, or has a new one sent. */
export function PasswordScreen({ title, asks, emptyText = 'Vui lòng nhập đầy đủ thông tin!', hasHelp, send }: Props) {
  const [typed, setTyped] = useState(empty);

  const [press, isBusy] = useAction(async (follow) => {
    if (asks.some((name) => !typed[name])) return showErrorMessage(emptyText);
    if (typed.newPassword !== typed.repeated) return showErrorMessage('Nhập lại mật khẩu không đúng!');
    await send(typed, follow);
  });

  return (
    <LoginPage
      header={() => <HeaderFilterDriver title={title} />}
      button="Cập nhật"
      onPress={press}
      isBusy={isBusy}
      {...(hasHelp && withHelp)}
    >
      {asks.map((name) => (
        <LoginField
          key={name}
          value={typed[name]}
          onChangeText={(text) => setTyped((current) => ({ ...current, [name]: text }))}
          {...fields[name]}
        />
      ))}
    </LoginPage>
  );
}
