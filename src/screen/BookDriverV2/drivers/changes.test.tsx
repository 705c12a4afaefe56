/*
 * Runs the shared change checks on one case, a driver's new role, edited and sent through the real
 * form.
 */
import { people } from '@sandbox/cast';
import { testChanges } from '@test/changes';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { pick, press } from '@test/user';
import { screen } from '@testing-library/react-native';
import { updateDriverV2API } from '@/api/transport/drivers';

/**
 * A function, so that each call reads the sandbox's present data instead of a record captured when
 * the module loaded.
 */
const driver = () => sandbox.data.transport.users.find(({ id }) => id === people.driver.id)!;

testChanges({
  'role of a driver': {
    change: updateDriverV2API,
    stored: driver,
    // Waits for the driver's name, since the role must not be picked before the record fills the
    // form.
    open: () => {
      openScreen('AddDriverV2', { id: people.driver.id });
      return screen.findByDisplayValue(people.driver.name);
    },
    edit: () => pick('Vai trò', 'Điều phối vận tải'),
    send: () => press('Hoàn tất'),
    success: 'Cập nhật thành công',
    becomes: { role_id: 4 },
    elsewhere: { status: 'D' },
    same: { role_id: 19 },
  },
});
