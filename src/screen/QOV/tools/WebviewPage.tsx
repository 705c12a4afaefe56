import { MyHeader } from '@/components/headers/MyHeader';
import { EmptyDataView } from '@/components/rows/EmptyDataView';
import { Screen } from '@/components/screen/Screen';
import type { ScreenProps } from '@/navigation/params';
import { isWebAddress } from '@/platform/links';
import { WebPage } from '@/platform/webview';

/** A page of the web inside the app. */
export default function WebviewPage({ route }: ScreenProps<'WebviewPage'>) {
  const { link = '', title } = route.params ?? {};
  return (
    <Screen header={<MyHeader title={title} haveBackButton />}>
      {isWebAddress(link) ? <WebPage uri={link} /> : <EmptyDataView title="Không mở được trang này" />}
    </Screen>
  );
}
