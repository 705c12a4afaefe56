/*
 * Offers the kinds of warehouse code as tiles and opens the creation form for the pressed one,
 * passing its id as the tab by which the form is chosen.
 */
import { HeaderBar } from '@/components/headers/HeaderBar';
import { navigate } from '@/navigation/ref';
import { ScanForm } from '../shared/ScanScreen';
import { Tiles } from '../shared/Tiles';
import { XNK_OPERATION_TYPES } from './xnk';

export default function CreateCodeWareHouse() {
  return (
    <ScanForm header={<HeaderBar title="Tạo mã XNK" />}>
      <Tiles tiles={XNK_OPERATION_TYPES} onPress={({ id }) => navigate('ItemCreateCodeWarehouseQOV', { tab: id })} />
    </ScanForm>
  );
}
