import { changePassHRM, changePassword, forgotPassword } from '@/api/common/logins';
import { replace } from '@/navigation/ref';
import { logout } from '@/store/logout';
import { useUser } from '@/store/users';
import { showSuccessMessage } from '@/utils/messages';
import { PasswordScreen } from './PasswordScreen';

const isChanged = 'Thay đổi mật khẩu thành công';

/** Changes the password at the ticket service. */
export const ChangePassword = () => (
  <PasswordScreen
    title="Thay đổi mật khẩu"
    asks={['email', 'password', 'newPassword', 'repeated']}
    hasHelp
    send={async ({ email, password, newPassword }, { leave }) => {
      await changePassword({ email, password, newPassword });
      showSuccessMessage(isChanged);
      leave(() => replace('LoginTicket'));
    }}
  />
);

export const ForgotPassword = () => (
  <PasswordScreen
    title="Quên mật khẩu"
    asks={['email']}
    emptyText="Vui lòng nhập email"
    hasHelp
    send={async ({ email }, { leave }) => {
      await forgotPassword({ email });
      showSuccessMessage('Mật khẩu đã được gửi về email của bạn! Vui lòng kiểm tra lại email!');
      leave(() => replace('LoginTicket'));
    }}
  />
);

/** The employee then logs in again with the new password. */
export function ChangePassHRM() {
  const user = useUser('HRM');

  return (
    <PasswordScreen
      title="Thay đổi mật khẩu"
      asks={['password', 'newPassword', 'repeated']}
      send={async ({ password, newPassword, repeated }) => {
        await changePassHRM({ empCode: user?.emp_code, oldPass: password, newPass: newPassword, rePass: repeated });
        showSuccessMessage(isChanged);
        logout('HRM');
      }}
    />
  );
}
