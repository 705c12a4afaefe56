import { localize } from './localize';
import { amountOf } from './numbers';
import { validatephone } from './validators';

/** What is wrong with a value, in words for the user; nothing when it is right. */
type Rule<Form, Value> = (value: Value, form: Form) => string | undefined;

/** The rules of a form, by field. A field without one takes anything. */
export type Rules<Form> = { [Name in keyof Form]?: Rule<Form, Form[Name]> };

const isEmpty = (value: unknown) =>
  value === undefined || value === null || (Array.isArray(value) ? value.length === 0 : String(value).trim() === '');

export const required = (value: unknown) => (isEmpty(value) ? localize('khongduocdetrong') : undefined);

export const positive = (value: string | number) => (amountOf(value) > 0 ? undefined : localize('soluonglonhonkhong'));

/** An empty text passes. */
export const decimal = (text: string) => (Number.isNaN(Number(text)) ? 'Số không hợp lệ' : undefined);

export const phone = (value: string) => (validatephone(value) ? undefined : localize('sodienthoaikhongdung'));

export function errorsOf<Form extends object>(rules: Rules<Form>, form: Form) {
  const errors: { [Name in keyof Form]?: string } = {};
  for (const name of Object.keys(rules) as (keyof Form)[]) {
    const error = rules[name]?.(form[name], form);
    if (error) errors[name] = error;
  }
  return errors;
}
