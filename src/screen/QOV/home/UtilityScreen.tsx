/*
 * Shows three groups in a tab of the courier's home: tiles for the app's own screens, pictures for
 * the delivery procedures of customers, and a banner for the FAQ. Tiles open a screen by its name,
 * while procedures and FAQ share openPage, which hands a title and a link to one web view screen.
 * The entries stand in constants, so a new tool or procedure needs no new markup. On mount the
 * remote configuration is refreshed as well, and nothing drawn here waits for it.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';

import type { PictureKey } from '@/assets/ImageAssets';
import { PressBase } from '@/components/buttons/PressBase';
import { Picture } from '@/components/Picture';
import { Card } from '@/components/rows/Card';
import { GuardedMenuTile } from '@/components/rows/GuardedMenuTile';
import { TileBox } from '@/components/rows/TileBox';
import { dataRoleBangkeTraxa } from '@/constants/roles';
import type { RouteName } from '@/constants/ScreenNames';
import { DOCUMENTATION_URL, PROCEDURES_URL } from '@/constants/settings';
import { deviceWidth } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { remoteConfig } from '@/platform/firebase';
import { holdsRole, useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import { TabPage } from './TabPage';

type Tool = { title: string; image: PictureKey; screen: RouteName; params?: object };

/**
 * localize runs once, when the module loads, so these titles keep whatever it returned at that
 * moment. They serve as React keys too and must differ.
 */
const tools: Tool[] = [
  {
    title: localize('calculator'),
    image: 'calculatorqox',
    screen: 'CalculatorIndex',
    params: { screen: 'CalculatorIndex' },
  },
  { title: localize('tracuuvandon'), image: 'tracuu', screen: 'FindBill' },
  { title: localize('maxacthuc'), image: 'barcodefshop', screen: 'VerificationCode' },
  { title: localize('khachanggioithieu'), image: 'Employers', screen: 'RefCustomer' },
  { title: localize('ticket'), image: 'ticket', screen: 'Ticket' },
  { title: 'Yêu cầu hỗ trợ', image: 'TicketCs', screen: 'TicketCS' },
  { title: 'Đánh giá tài xế', image: 'IconDriverPeople', screen: 'RatingDriver' },
  { title: 'Danh sách khảo sát KH', image: 'Employers', screen: 'Danhsachkhaosat' },
];

type Page = { title: string; image: PictureKey; link: string };

/** How the large customers want their parcels delivered. */
const procedures: Page[] = [
  { title: 'ZAZE', image: 'zaze', link: `${PROCEDURES_URL}quytrinhgiaohang/zaze` },
  { title: 'RIZIZIR', image: 'rizizir', link: `${PROCEDURES_URL}quytrinhgiaohang/ssecom` },
  { title: 'ITLK ZUZEVIDIDO', image: 'electrux1', link: `${PROCEDURES_URL}quytrinhgiaohang/tltk` },
  { title: 'ZUZEVIDIDO ECOM', image: 'electrux', link: `${PROCEDURES_URL}quytrinhgiaohang/eltlecom` },
  { title: 'ZIV', image: 'ziv', link: `${PROCEDURES_URL}quytrinhgiaohang/ziv` },
  { title: 'ZAV IZOV', image: 'anhkhue', link: `${PROCEDURES_URL}quytrinhgiaohang/anhkhue` },
  { title: 'TIKTOK SHOP', image: 'tiktok', link: `${PROCEDURES_URL}quytrinhgiaohang/tiktok` },
];

/**
 * The end of the path is already percent-encoded: %E1%BA%AD is "ậ" in UTF-8. Encoding the link
 * once more would turn each % into %25 and lead elsewhere.
 */
const faq: Page = {
  title: 'FAQ',
  image: 'IconHDSD',
  link: `${DOCUMENTATION_URL}docs/category/app-zudo-nh%E1%BA%ADn`,
};

/**
 * Only title and link travel to the web view; the image serves the button here.
 */
const openPage = ({ title, link }: Page) => navigate('WebviewPage', { title, link });

/** The courier's tools beside the work of the day. */
export default function UtilityScreen() {
  // Read from the current courier at each render, so a role that is withdrawn while the tab is
  // open counts at the next press.
  const canRate = holdsRole(useCourier(), dataRoleBangkeTraxa);

  // The empty dependency list makes this run once per mount. The catch keeps a failed load from
  // becoming an unhandled rejection; the screen works on without it.
  useEffect(() => {
    remoteConfig
      .load({ referral_before_survey: false }, 300)
      .catch((error) => console.warn('The remote configuration could not be refreshed', error));
  }, []);

  // Only the rating tile gets a verdict on permissions; the other tools pass undefined. The spread
  // comes last, so a field named permissions in the table would override that verdict.
  return (
    <TabPage scrollsHeader>
      <TileBox>
        {tools.map((tool) => (
          <GuardedMenuTile
            key={tool.title}
            permissions={tool.screen === 'RatingDriver' ? canRate : undefined}
            {...tool}
          />
        ))}
      </TileBox>
      <TileBox title="Quy trình giao nhận">
        {procedures.map((page) => (
          <PressBase key={page.title} label={page.title} style={styles.procedure} onPress={() => openPage(page)}>
            <Picture name={page.image} style={styles.sign} />
          </PressBase>
        ))}
      </TileBox>
      <Card label={faq.title} style={styles.faq} onPress={() => openPage(faq)}>
        <Picture name={faq.image} style={styles.banner} />
      </Card>
    </TabPage>
  );
}

/**
 * Three procedures fit in a row. Each picture takes a third of the screen less 20: on a width of
 * 390 that is 390 / 3 - 20 = 110. The width is read once, when the module loads.
 */
const styles = StyleSheet.create({
  procedure: { width: '33.33%', alignItems: 'center', paddingVertical: 6 },
  sign: { width: deviceWidth() / 3 - 20, height: 64 },
  faq: { marginHorizontal: 10, padding: 8, borderRadius: 13 },
  banner: { width: '100%', height: 140 },
});
