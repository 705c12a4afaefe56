import { changing } from '../client/engine';
import { saying, success, when } from '../client/rules';
import { bareCourier, courier } from '../client/services';

/** A bill's photo that quality control has refused. */
export type RejectedImageRecord = {
  bill: string;
  docode?: string;
  typename?: string;
  /** "400" is a signed copy, "doc" a document. */
  typecode: string;
  statuspoint?: string;
  imgurl?: string;
  note_qc?: string;
};

/** Days are written DD/MM/YYYY. */
export const getImgQCReject = bareCourier<
  [{ value: string; startdate: string; enddate: string; bill?: string }],
  { data?: RejectedImageRecord[] }
>('getImgQCReject', saying(success));

/** How a refused photo was dealt with: "2" another one was taken, "1" none, for a reason. */
export const AddImgStandard = changing(
  courier<
    [
      {
        Bpartner: string;
        Type: string;
        Bill: string;
        UrlImg: string;
        UrlImgOld?: string;
        Handling: '1' | '2';
        Reason: string;
      },
    ]
  >(
    'AddImgStandard',
    when({ ReturnCode: '200' }, ({ ReturnCode }) => ReturnCode === '200', 'ReturnMessage'),
  ),
);
