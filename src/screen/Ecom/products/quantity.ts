/** Why so many cannot be ordered; nothing when they can. An empty text passes, so that the field can be cleared. */
export function quantityFault(digits: string, available: number) {
  if (digits === '') return undefined;
  if (Number(digits) > available) return 'Đã vượt quá số lượng tối đa';
  return Number(digits) < 1 ? 'Số lượng không thể nhỏ hơn 1' : undefined;
}
