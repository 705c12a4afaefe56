import { localize } from '@/utils/localize';

/** The rule of the CRM's needed fields: unlike `required`, it takes blanks for a text. */
export const filled = (value?: string) => (value ? undefined : localize('khongduocdetrong'));
