// The services have no code for "has taken this step already": what a refusal means, only its words say.

/**
 * What a bill has gone through, in plain words alone: "đã giao cho nhân viên", "đã phát sinh" and "đã nhập không đúng"
 * say other things.
 */
const plainly = (done: string) =>
  new RegExp(
    `đã (được )?(${done})(?=\\s*($|[.,;:!()-]|thành công|cho (người nhận|khách)|bởi|lúc|ngày|vào|trước đó|rồi))`,
    'i',
  );

const delivered = plainly('(giao|phát|trả)( hàng)?|nhập liên hồng');
const pickedUp = plainly('(xác nhận )?(lấy|nhận)( hàng)?|xác nhận|nhập( liệu| liên trắng)?');
const weighed = plainly('(có phiếu )?(kiểm soát|cân)( lại)?( trọng lượng)?');

/** Whether the words tell of something else: a failure, a return to the sender, another courier. */
const isOtherwise = (says: string) =>
  /chưa|không( thể)?( giao| phát| trả)?( hàng)? thành công|thất bại|huỷ|hủy|hoàn trả|người gửi|khác(?!h)/i.test(says);

export const saysDelivered = (says: string) =>
  (delivered.test(says) || /(giao|phát|trả)( hàng)? thành công/i.test(says)) && !isOtherwise(says);

export const saysPickedUp = (says: string) => pickedUp.test(says) && !isOtherwise(says);

export const saysWeighed = (says: string) => weighed.test(says) && !isOtherwise(says);
