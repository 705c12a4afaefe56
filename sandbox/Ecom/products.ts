/*
 * Holds the goods and comments of the staff shop and answers the requests to search, show and
 * discuss them. `createProducts` and `createComments` make the first data, which the handlers then
 * read through the shared `data` object; comment changes go back into it. Comments are listed in
 * two levels, tied together by `parent`, and products are found by their text `value`.
 */
import type { Id } from '../../src/api/client/engine';
import { fetchInfoOrgCode } from '../../src/api/common/organisations';
import {
  CreateCommentProduct,
  getCaseProductKNDB,
  ListCommentProduct,
  ListProductItem,
  ListProductItemCart,
  ProductItemDetail,
  UpdateCommentsProduct,
  type ProductComment,
} from '../../src/api/courier/shopProducts';
import { searchable } from '../../src/utils/texts';
import { branches, branchOf, people, personOf, type Person } from '../cast';
import type { Answers } from '../frame';
import { photosOf, type Drawing } from './art';

const categories = [
  { value: 'DT', name: 'Điện tử' },
  { value: 'NT', name: 'Nội thất' },
  { value: 'GD', name: 'Đồ dùng' },
];

/**
 * Order matters: the position gives the product its number, age and seller, and the comments and
 * first orders refer to it. A missing drawing gives a product without photos.
 */
const offers: [
  name: string,
  drawing: Drawing | undefined,
  type: string,
  branch: string,
  available: number,
  price: number,
  state: string,
][] = [
  [
    'Laptop văn phòng 14 inch, RAM 8 GB',
    'laptop',
    'DT',
    'HCM',
    5,
    4_500_000,
    'Đã dùng 3 năm, pin còn khoảng 3 giờ, kèm sạc.',
  ],
  ['Ghế xoay lưng lưới', 'chair', 'NT', 'HNI', 12, 350_000, 'Nâng hạ tốt, tay vịn trầy nhẹ.'],
  ['Màn hình 24 inch Full HD', 'monitor', 'DT', 'HCM', 8, 1_200_000, 'Không điểm chết, kèm dây nguồn và dây HDMI.'],
  ['Quạt đứng 5 cánh', 'fan', 'GD', 'DNG', 3, 180_000, 'Chạy êm, đủ ba tốc độ.'],
  ['Điện thoại giao nhận 64 GB', 'phone', 'DT', 'HNI', 20, 950_000, 'Đã khôi phục cài đặt gốc, viền có vết xước.'],
  ['Bàn làm việc 1m2 có ba ngăn kéo', 'desk', 'NT', 'CTO', 4, 600_000, 'Gỗ công nghiệp, còn đủ chìa khoá.'],
  ['Máy in laser trắng đen', 'printer', 'DT', 'DNG', 0, 1_500_000, 'Vừa thay hộp mực.'],
  ['Mũ bảo hiểm nửa đầu', 'helmet', 'GD', 'HCM', 45, 60_000, 'Hàng tồn kho, chưa sử dụng.'],
  ['Kệ sắt 4 tầng', undefined, 'NT', 'BDG', 6, 420_000, 'Đã tháo rời, đủ ốc vít.'],
];

const daysAgo = (days: number) => new Date(Date.now() - days * 86_400_000).toISOString();

export const createProducts = () =>
  offers.map(([productname, drawing, productType, machinhanh, available, giathanhly, description], n) => {
    const seller = n % 2 ? people.manager : people.demo;
    // The fourth offer (n = 3) becomes '10004', was uploaded 9 days ago and has 18 + 201 % 200 =
    // 19 views.
    return {
      value: String(10_001 + n),
      productname,
      productType,
      machinhanh,
      available,
      giathanhly,
      description,
      chinhanh: branchOf(machinhanh).city,
      giagoc: giathanhly * 3,
      uploadtime: daysAgo(3 + n * 2),
      view: 18 + ((n * 67) % 200),
      products: drawing ? photosOf(drawing, n) : [],
      uploader: `${seller.name} - ${seller.phone}`,
      uploadercode: seller.code,
      uploaderphone: seller.phone,
    };
  });

export type Product = ReturnType<typeof createProducts>[number];

/** A reply names its comment as `parent`. */
type Comment = ProductComment & { product: string; parent: number };

/**
 * A `parent` of 0 marks a comment that is not a reply.
 */
const comment = (
  CommentID: number,
  product: string,
  parent: number,
  by: Person,
  Comment: string,
  days = 0,
): Comment => ({
  CommentID,
  product,
  parent,
  Comment,
  PartnerValue: by.code,
  PartnerName: by.name,
  created_at: daysAgo(days),
});

export const createComments = () => [
  comment(1, '10001', 0, people.courier, 'Máy có nâng cấp RAM được không anh?', 2),
  comment(2, '10001', 1, people.demo, 'Được em, máy còn một khe trống.', 2),
  comment(3, '10001', 0, people.director, 'Có gửi ra Hà Nội được không?', 1),
  comment(4, '10002', 0, people.demo, 'Ghế còn màu đen không ạ?', 1),
  comment(5, '10002', 4, people.manager, 'Chỉ còn màu xanh thôi em.', 1),
];

const listOf = (listdata: Product[]) => ({ ReturnCode: '200', Data: { listdata } });

export function answerProducts({ answer }: Answers, data: { products: Product[]; comments: Comment[] }) {
  // The first new comment gets 101, clear of the ids 1 to 5 in `createComments`.
  let lastId = 100;

  answer(fetchInfoOrgCode, () => ({
    ReturnCode: '200',
    Data: branches.map(({ code, name }) => ({ value: code, name })),
  }));
  answer(getCaseProductKNDB, () => ({ success: true, data: categories }));
  answer(ProductItemDetail, ({ value }) => listOf(data.products.filter((one) => one.value === value)));
  // The result keeps the order of the catalogue, not of the cart, and unknown codes drop out.
  answer(ListProductItemCart, (asked) => listOf(data.products.filter(({ value }) => asked.data.includes(value))));

  answer(ListProductItem, ({ orgCode, productType, productName, dateOrder, priceOrder }) => {
    const found = data.products.filter(
      (one) =>
        (!orgCode || one.machinhanh === orgCode) &&
        (!productType || one.productType === productType) &&
        searchable(one.productname).includes(searchable(productName)),
    );
    // `filter` made a new list, so sorting and reversing leave the catalogue alone. ISO times sort
    // correctly as text.
    found.sort((one, other) =>
      priceOrder ? one.giathanhly - other.giathanhly : one.uploadtime.localeCompare(other.uploadtime),
    );
    // '01' keeps the rising order: cheapest or oldest first. Anything else, also no order at all,
    // turns it round.
    return listOf((priceOrder ?? dateOrder) === '01' ? found : found.reverse());
  });

  answer(ListCommentProduct, ({ ProductCode }) => {
    // The comparison is strict, so `parent` and the id must both be numbers; this is why
    // `CreateCommentProduct` has to convert `comment_id`.
    const under = (id: Id) => data.comments.filter(({ product, parent }) => product === ProductCode && parent === id);
    return { ReturnCode: '200', Data: under(0).map((one) => ({ ...one, Detail: under(one.CommentID) })) };
  });

  answer(CreateCommentProduct, ({ partnerCode, productvalue, Note, comment_id }) => {
    // An unknown partner is written down as the demo user.
    data.comments.push(comment(++lastId, productvalue, Number(comment_id), personOf(partnerCode) ?? people.demo, Note));
    return { ReturnCode: '200' };
  });

  answer(UpdateCommentsProduct, ({ CommentID, Comment, isDelete }) => {
    // An empty array removes the comment, an object replaces it. The result is a new list, so it
    // must be read through `data` and not kept in a variable.
    data.comments = data.comments.flatMap((one) =>
      one.CommentID !== CommentID ? one : isDelete === 'Y' ? [] : { ...one, Comment },
    );
    return { ReturnCode: '200' };
  });
}
