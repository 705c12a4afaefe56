import type { Amount } from '@/utils/numbers';
import { changing, making, type Id } from '../client/engine';
import { returnCode, returnCodeIfAny, saying, success } from '../client/rules';
import { bareCourier, courier, courierAs } from '../client/services';

/** What the company sells to its staff. */
export type ShopProductRecord = {
  /** Its code. */
  value: string;
  productname?: string;
  available?: number;
  /** The price, and the one before the sale. */
  giathanhly?: Amount;
  giagoc?: Amount;
  uploadtime?: string;
  /** The branch that offers it, and its code. */
  chinhanh?: string;
  machinhanh?: string;
  products?: { linkimg: string }[];
  view?: number;
  productType?: string;
  description?: string;
  uploader?: string;
  uploadercode?: string;
  uploaderphone?: string;
};

type Products = { Data?: { listdata?: ShopProductRecord[] | null } | null };

/** Products by category, branch and name. By date "02" is the newest first, by price "01" the lowest. */
export const ListProductItem = courier<
  [
    {
      productType?: string;
      productTypeName?: string;
      orgCode?: string;
      orgName?: string;
      productName?: string;
      dateOrder?: '01' | '02';
      priceOrder?: '01' | '02';
    },
  ],
  Products
>('ListProductItem', returnCode());

/** One product, as the first of the list. */
export const ProductItemDetail = courier<[{ value: string }], Products>('ProductItemDetail', saying(returnCode()));

/** The products with these codes, as they are now. */
export const ListProductItemCart = courier<[{ data: string[] }], Products>('ListProductItemCart', saying(returnCode()));

export const getCaseProductKNDB = bareCourier<[], { data?: { value: string; name: string }[] }>(
  'getCaseProductKNDB',
  saying(success),
);

/** An answer to a comment. */
type Reply = { CommentID: Id; PartnerValue: string; PartnerName?: string; Comment: string };
export type ProductComment = Reply & { created_at?: string; Detail?: Reply[] | null };

export const ListCommentProduct = courierAs('api')<[{ ProductCode: string }], { Data?: ProductComment[] }>(
  'ListCommentProduct',
  returnCode(),
);

/** Comments on a product (0), or answers the comment with this id. */
export const CreateCommentProduct = making(
  courier<[{ partnerCode: string; productvalue: string; Note: string; comment_id: Id }]>(
    'CreateCommentProduct',
    returnCodeIfAny,
  ),
);

/** Changes a comment, or deletes it ("Y"). */
export const UpdateCommentsProduct = changing(
  courier<[{ CommentID: Id; Comment: string; isDelete: 'N' | 'Y' }]>('UpdateCommentsProduct', returnCodeIfAny),
);
