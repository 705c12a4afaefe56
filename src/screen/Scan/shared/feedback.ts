import { messageOf } from '@/api/client/rules';
import { playSound } from '@/platform/sound';
import { failureText, showErrorMessage, showMessage, type Message } from '@/utils/messages';
import { isDeclined, type Refusal } from '@/utils/refusal';

export const successSound = { play: () => void playSound('success') };
export const errorSound = { play: () => void playSound('error') };
const warningSound = errorSound;

/** With two texts, the first one is the title. A single text gets the title of its kind. */
const flash =
  (kind: Message['kind'], title: string, sound: typeof errorSound) =>
  (first: string, second?: string, withSound = false) => {
    showMessage(second ? { kind, title: first, text: second } : { kind, title, text: first });
    if (withSound) sound.play();
  };

export const FlashMessageSuccess = flash('success', 'Thành công', successSound);
export const FlashMessageInfo = flash('info', 'Thông báo', warningSound);
export const FlashMessageError = flash('danger', 'Lỗi', errorSound);

/** The service's message as one text: it may come as a list of records. */
export const getMessage = (message: unknown) => messageOf({ message });

/** "Cảnh báo" is the title of some messages and the beginning of others. */
export const warn = (error: unknown) => FlashMessageError('Cảnh báo', failureText(error));
export const warnInText = (error: unknown) =>
  showErrorMessage(isDeclined(error) ? `Cảnh báo ${error.message}` : failureText(error));

/** For lookups, which keep silent when no answer comes. */
export const ifRefused = (tell: (error: Refusal) => void) => (error: unknown) => {
  if (isDeclined(error)) tell(error);
};

/** A load that tells its own failures, in the words of the warehouse app. Its hook is to be `silent`. */
export function telling<Args extends unknown[], Reply>(
  load: ((...args: Args) => Promise<Reply>) & { address: string },
  tell: (error: unknown) => void,
) {
  const told = (...args: Args) =>
    load(...args).catch((error: unknown) => {
      tell(error);
      throw error;
    });
  return Object.assign(told, { address: load.address });
}
