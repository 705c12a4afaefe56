import { useState } from 'react';

import { HeaderBar } from '@/components/headers/HeaderBar';
import { TabsWithCounts } from '@/components/rows/TabsWithCounts';
import { Screen } from '@/components/screen/Screen';
import { ColorPalette } from '@/constants/tokens';
import { localize } from '@/utils/localize';
import { UploadRun } from '../shared/UploadRun';
import { CompareButton } from './CompareButton';
import { ControlForm } from './ControlForm';
import { ControlRecords } from './ControlRecords';
import { useWeightControl } from './useWeightControl';

const tabs = [{ name: 'Kiểm soát' }, { name: 'Lịch sử' }];

/** Measures the packages of a bill again, and lists what has been controlled before. */
export default function CorectWeight() {
  const control = useWeightControl(); // stays while the courier looks at the records
  const [active, setActive] = useState(0);
  const isMeasuring = active === 0;

  return (
    <Screen
      header={
        <>
          <HeaderBar title={localize('kiemsoatcandung')} />
          <TabsWithCounts tabs={tabs} active={active} onChange={setActive} />
        </>
      }
      footer={isMeasuring && control.bill.record && <CompareButton control={control} bill={control.bill.record} />}
      background={ColorPalette.background}
      busy={control.isBusy}
    >
      {isMeasuring ? <ControlForm control={control} /> : <ControlRecords />}
      <UploadRun count={control.uploaded} title="Đang tải ảnh" />
    </Screen>
  );
}
