import { createCodeWarehouse_QOV, warehouseCodePages } from '@/api/courier/warehouseCodes';
import { recordKind } from '@/components/data/records/kinds';
import { storedUser } from '@/store/users';
import { isSameId } from '@/utils/ids';
import { XNK_OPERATION_TYPES } from './xnk';

/** A code of any kind. The list names its places and people in other words than the request. */
export const newCode = recordKind(
  {
    name: 'warehouseCode',
    subApp: 'Scan',
    make: createCodeWarehouse_QOV,
    about: ({ Type }) => Type,
    idIn: ({ Value }) => Value,
  },
  async ({ Type }) => {
    const { partner_id: BPartnerValue = '', partnerValue } = storedUser('Scan') ?? {};
    const OperationType = XNK_OPERATION_TYPES.find((kind) => kind.Type === Type)!.letters;
    const { items } = await warehouseCodePages({ BPartnerValue, OperationType }, 1);
    // The list also holds codes that colleagues hand over to the user.
    return items.filter(({ c_bpartnerhandle_value, c_bpartnerreceive_value }) => {
      const maker = c_bpartnerhandle_value || c_bpartnerreceive_value;
      return isSameId(maker, BPartnerValue) || isSameId(maker, partnerValue);
    });
  },
  {
    newBy: ({ operate_time }) => operate_time,
    shown: ({ description }) => ({ Description: description }),
    keyOf: ({ value }) => value,
    tell: ({ value, olb_warehousefrom_name, olb_warehouseto_name }) =>
      [value, olb_warehousefrom_name, olb_warehouseto_name].filter(Boolean).join(', '),
  },
);
