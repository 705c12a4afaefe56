import { DeviceEventEmitter } from 'react-native';

import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';

// What a person does with a screen. Each waits for its control; of several with one name, the one in front is meant.

type Name = string | RegExp;

/** Presses a button, or a control of another role: `press('Tất cả', 'tab')`. */
export async function press(name: Name, role = 'button') {
  const control = (await screen.findAllByRole(role, { name })).at(-1)!;
  await act(async () => void fireEvent.press(control));
}

/** A double tap, which meets the same button twice, however fast the first tap has its effect. */
export async function pressTwice(name: Name) {
  const button = (await screen.findAllByRole('button', { name })).at(-1)!;
  await act(async () => {
    fireEvent.press(button);
    fireEvent.press(button);
  });
  return button;
}

/** Opens a field that offers a choice, and chooses. */
export async function pick(field: Name, option: Name) {
  await press(field, 'combobox');
  await press(option, 'radio');
}

/** Takes back the choice of a field, with the mark beside it. */
export async function empty(field: Name) {
  let frame = (await screen.findAllByRole('combobox', { name: field })).at(-1)!;
  while (!within(frame).queryByRole('button', { name: /^Xoá/ })) frame = frame.parent!;
  await act(async () => void fireEvent.press(within(frame).getByRole('button', { name: /^Xoá/ })));
}

/** Types into a field, which keeps the cursor. */
export async function type(label: Name, text: string) {
  const field = (await screen.findAllByLabelText(label)).at(-1)!;
  fireEvent.changeText(field, text);
  return field;
}

/** Types into a field and leaves it. */
export async function fill(label: Name, text: string) {
  const field = (await screen.findAllByLabelText(label)).at(-1)!;
  fireEvent(field, 'focus');
  fireEvent.changeText(field, text);
  await act(async () => {
    fireEvent(field, 'endEditing', { nativeEvent: { text } });
    fireEvent(field, 'blur');
  });
}

/** Types as a hardware scanner does, which needs no field to be touched. */
export async function scanByDevice(...codes: string[]) {
  const ear = await screen.findByLabelText('Máy scan', { includeHiddenElements: true });
  await act(async () => codes.forEach((code) => fireEvent.changeText(ear, `${code}\n`)));
}

/** Holds a code before the open camera. */
export async function scan(data: string) {
  const camera = await screen.findByTestId('camera');
  await act(async () => void fireEvent(camera, 'barcodeScanned', { data }));
}

/** Keeps it there until it has had its effect: a camera passes over a code that closely follows another. */
export const scanUntil = (data: string, effect: () => unknown) => waitFor(() => scan(data).then(effect));

/** The phone's own Back key. */
export const pressBack = () => act(() => void DeviceEventEmitter.emit('hardwareBackPress'));
