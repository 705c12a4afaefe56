import { Platform } from 'react-native';

import { MyHeader } from '@/components/headers/MyHeader';
import { EmptyDataView } from '@/components/rows/EmptyDataView';
import { NoAnswerView } from '@/components/rows/NoAnswerView';
import { Screen } from '@/components/screen/Screen';
import type { ScreenProps } from '@/navigation/params';
import { isWebAddress } from '@/platform/links';
import { WebPage } from '@/platform/webview';

/** Android's web view shows no documents: it hands them to the system. */
const isDownloaded = (link: string) => Platform.OS === 'android' && /\.(pdf|docx?|xlsx?|csv)$/i.test(link);

/** A page of the web inside the app. */
export default function WebviewPage({ route }: ScreenProps<'WebviewPage'>) {
  const { link = '', title } = route.params ?? {};
  return (
    <Screen header={<MyHeader title={title} />}>
      {isDownloaded(link) && <EmptyDataView title="Tệp được tải về máy. Hãy mở tệp trong mục Tải xuống." />}
      {isWebAddress(link) ? (
        <WebPage uri={link} Failure={NoAnswerView} />
      ) : (
        <EmptyDataView title="Không mở được trang này" />
      )}
    </Screen>
  );
}
