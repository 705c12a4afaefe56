/*
 * Pins down which refusals count as word that a bill is delivered or picked up, since the services
 * give no code for it. The functions come from `./refusalWords`; `submitWithPhotos` exports
 * another `saysDelivered` with patterns of its own.
 */
import { saysDelivered, saysPickedUp } from './refusalWords';

// A false case fails in one of two ways. "đã phát sinh" goes on with a word that the pattern does
// not allow after "đã phát". "chưa giao thành công" does match "giao thành công", but "chưa"
// overrules it.
test.each([
  ['Vận đơn đã được giao', true],
  ['Đơn đã phát thành công', true],
  ['Đã giao cho người nhận', true],
  ['Đơn đã được phát cho khách hàng', true],
  ['Vận đơn đã trả hàng', true],
  ['VĐ đã trả', true],
  ['Vận đơn đã nhập liên hồng, không thể nhập lại', true],
  ['Vận đơn đã được giao lúc 10:32', true],
  ['Vận đơn đã trả lại người gửi', false],
  ['Vận đơn đã trả hàng thành công cho người gửi', false],
  ['Vận đơn đã phát sinh sự cố', false],
  ['Cước phí đã trả trước, vui lòng kiểm tra', false],
  ['Đơn đã giao bưu tá NV0456', false],
  ['Đã phát 2 lần', false],
  ['Vận đơn đã giao cho nhân viên khác', false],
  ['Đã giao không thành công', false],
  ['Vận đơn chưa giao thành công', false],
  ['Vận đơn đã bị huỷ', false],
])('"%s" is the word that it is delivered: %s', (says, isDelivered) => expect(saysDelivered(says)).toBe(isDelivered));

// "đã nhận bởi" matches as a pickup, and only "khác" turns it down: another courier has the order.
test.each([
  ['Đơn đã được xác nhận lấy hàng', true],
  ['Đơn hàng đã lấy, không thể xác nhận lại', true],
  ['Số km đã nhập không hợp lệ', false],
  ['Số điện thoại đã tồn tại', false],
  ['Đơn đã nhận bởi bưu tá khác', false],
])('"%s" is the word that it is picked up: %s', (says, isPickedUp) => expect(saysPickedUp(says)).toBe(isPickedUp));
