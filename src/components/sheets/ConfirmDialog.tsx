import type { ComponentProps } from 'react';

import { AgreeCancelDialog } from './AgreeCancelDialog';

/** Asks for "Xác nhận" before something is removed. */
export const ConfirmDialog = (question: ComponentProps<typeof AgreeCancelDialog>) => (
  <AgreeCancelDialog confirmText="Xác nhận" {...question} />
);
