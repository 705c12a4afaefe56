/*
 * Builds a password form from the list in `asks`: each name picks its props from `fields` and its
 * value from `typed`. A press checks the input, calls `send` and passes a failure through
 * `explain`, which remembers a lost answer until the next attempt.
 */
import { useRef, useState } from 'react';

import { useAction, type Follow } from '@/components/data/useAction';
import { HeaderFilterDriver } from '@/components/headers/HeaderFilterDriver';
import { localize } from '@/utils/localize';
import { showErrorMessage } from '@/utils/messages';
import { NoAnswer, Refusal } from '@/utils/refusal';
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

/**
 * Holds a value for every field, also for those a screen does not ask for, so that `send` gets the
 * same shape each time.
 */
const empty: Record<Field, string> = { email: '', password: '', newPassword: '', repeated: '' };

const isPerhapsChanged = 'Lần gửi trước có thể đã đổi mật khẩu: hãy thử đăng nhập bằng mật khẩu mới.';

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
  // A ref, because it has to outlast the attempt that set it and nothing on the page is drawn from
  // it.
  const mayBeChanged = useRef(false);

  /** After a lost answer the old password may be refused because the new one holds already. */
  function explain(error: unknown) {
    // Say a new password is sent and the answer is lost: the flag is set. If the next attempt is
    // refused, the hint is added to the reason.
    if (error instanceof NoAnswer) mayBeChanged.current = !!typed.newPassword;
    else if (error instanceof Refusal && mayBeChanged.current) {
      throw new Refusal(`${error.message}\n${isPerhapsChanged}`, error.reply);
    }
    throw error;
  }

  const [press, isBusy] = useAction(async (follow) => {
    if (asks.some((name) => !typed[name])) return showErrorMessage(emptyText);
    // Fields that are not asked for keep their equal starting values, so this check passes on a
    // screen without a new password.
    if (typed.newPassword !== typed.repeated) return showErrorMessage('Nhập lại mật khẩu không đúng!');
    await send(typed, follow).catch(explain);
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
