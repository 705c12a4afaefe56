import { createCodeWarehouse_QOV, warehouseCodePages } from '@/api/courier/warehouseCodes';
import { recordKind } from '@/components/data/records/kinds';
import { storedUser } from '@/store/users';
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
    const BPartnerValue = storedUser('Scan')?.partner_id ?? '';
    const OperationType = XNK_OPERATION_TYPES.find((kind) => kind.Type === Type)!.letters;
    return (await warehouseCodePages({ BPartnerValue, OperationType }, 1)).items;
  },
  {
    newBy: ({ operate_time }) => operate_time,
    shown: ({ description }) => ({ Description: description }),
    keyOf: ({ value }) => value,
    tell: ({ value }) => value,
  },
);
