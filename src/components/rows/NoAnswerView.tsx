import { ButtonCustom } from '@/components/buttons/ButtonCustom';
import { commonFailure } from '@/utils/messages';
import { EmptyDataView } from './EmptyDataView';

/** Stands where the content would that a failed request has not brought. */
export const NoAnswerView = ({ onRetry }: { onRetry: () => void }) => (
  <>
    <EmptyDataView title={commonFailure} />
    <ButtonCustom text="Thử lại" type="ghost" onPress={onRetry} />
  </>
);
