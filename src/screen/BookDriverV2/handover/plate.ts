/** Plates are looked up without blanks and signs. */
export const plateOf = (typed: string) => typed.replace(/[^A-Za-z0-9]/g, '');

/** The plate in the QR code on a vehicle. "Loại xe" may follow it on the next line, which leaves "Loi" behind. */
export function plateInCode(code: string) {
  const after = code.normalize('NFC').split('Biển số xe:')[1];
  return after === undefined ? undefined : plateOf(after.trim().split(' ')[0]!).replace('Loi', '');
}
