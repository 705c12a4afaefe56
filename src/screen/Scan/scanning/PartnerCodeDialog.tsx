import type { ComponentProps } from 'react';

import { InputModal } from '../shared/sheets';

/** Asks for the code that the partner has given a bill. */
export const PartnerCodeDialog = (dialog: Omit<ComponentProps<typeof InputModal>, 'titleButton'>) => (
  <InputModal label="Mã đối tác" placeholder="Nhập mã đối tác" titleButton="Lưu" {...dialog} />
);
