/*
 * Turns Lucide glyphs into ready-made icon components with a fixed size and default colours, so
 * that screens need not repeat them. One factory draws a single glyph and lets the caller change
 * its outline colour; the other draws two glyphs with an arrow between them and takes no props.
 * Both run once for each icon, while the module loads.
 */
import ArrowRight from 'lucide-react-native/icons/arrow-right';
import Ban from 'lucide-react-native/icons/ban';
import Bluetooth from 'lucide-react-native/icons/bluetooth';
import Camera from 'lucide-react-native/icons/camera';
import CircleCheck from 'lucide-react-native/icons/circle-check';
import Copy from 'lucide-react-native/icons/copy';
import FileClock from 'lucide-react-native/icons/file-clock';
import FileText from 'lucide-react-native/icons/file-text';
import Flashlight from 'lucide-react-native/icons/flashlight';
import Funnel from 'lucide-react-native/icons/funnel';
import Package from 'lucide-react-native/icons/package';
import PackageSearch from 'lucide-react-native/icons/package-search';
import PackageX from 'lucide-react-native/icons/package-x';
import Printer from 'lucide-react-native/icons/printer';
import RefreshCw from 'lucide-react-native/icons/refresh-cw';
import ScanBarcode from 'lucide-react-native/icons/scan-barcode';
import ScanLine from 'lucide-react-native/icons/scan-line';
import ScanQrCode from 'lucide-react-native/icons/scan-qr-code';
import Search from 'lucide-react-native/icons/search';
import Smartphone from 'lucide-react-native/icons/smartphone';
import TriangleAlert from 'lucide-react-native/icons/triangle-alert';
import Truck from 'lucide-react-native/icons/truck';
import User from 'lucide-react-native/icons/user';
import Warehouse from 'lucide-react-native/icons/warehouse';
import { View } from 'react-native';

import { BrandColors } from '@/constants/tokens';

const navy = BrandColors.neutral_2_1;
const amber = BrandColors.custom3_s;

/**
 * The glyphs share one component type, so that of Camera stands for them all.
 */
type Glyph = typeof Camera;

/**
 * Each call makes a new component type. Call it at module level: inside a render React would see a
 * different type each time and mount the icon anew. Size and face are fixed here, while the
 * outline is just a default that the color prop overrides.
 */
const drawn = (Shape: Glyph, size: number, outline: string = navy, face = 'none') =>
  function Icon({ color = outline }: { color?: string }) {
    // Lucide scales the stroke with the glyph, which is drawn on a grid of 24. At size 24 the line
    // is 1.6 thick, at size 105 it is 1.6 × 105 / 24 = 7.
    return <Shape size={size} color={color} fill={face} strokeWidth={1.6} />;
  };

/** Where goods come from, and where they go. */
const way = (From: Glyph, To: Glyph) =>
  function Icon() {
    // The arrow is smaller than the glyphs but has twice their stroke width, so it stays the
    // heavier line: 22 × 3 / 24 = 2.75 against 32 × 1.5 / 24 = 2.
    return (
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 3 }}>
        <From size={32} color={navy} strokeWidth={1.5} />
        <ArrowRight size={22} color={amber} strokeWidth={3} />
        <To size={32} color={navy} strokeWidth={1.5} />
      </View>
    );
  };

export const WarehouseInIcon = way(Package, Warehouse);
/**
 * The same glyph may stand on both sides, since the two are drawn independently.
 */
export const WarehouseToWarehouseIcon = way(Warehouse, Warehouse);
export const WarehouseReturnIcon = way(Warehouse, Package);
export const WarehousePartnerServiceIcon = way(Warehouse, Truck);
export const WarehouseUndeliveredInIcon = way(PackageX, Warehouse);

/**
 * Navy is the default outline, but it has to be written out here to reach the face, which is the
 * fourth argument.
 */
export const ScannerGunIcon = drawn(ScanQrCode, 32, navy, '#C4C4C4');
export const StampPrinterIcon = drawn(Printer, 32, '#B45228', '#FFE1D4');
export const BarcodeFrameIcon = drawn(ScanBarcode, 32, '#8C6C1F', '#FDF4D7');
export const CodeListDocumentIcon = drawn(FileText, 32, '#2A00A1', '#E5DCFF');
export const SortingFunnelIcon = drawn(Funnel, 32, '#891B1A', '#F5A9A9');
export const HistoryDocumentIcon = drawn(FileClock, 32, '#197742');

/**
 * With no colours given, these come out as navy lines with no fill.
 */
export const ScanCodeIcon = drawn(ScanBarcode, 20);
export const WarehouseIcon = drawn(Warehouse, 20);
export const PersonInputIcon = drawn(User, 20);
export const PackageBoxIcon = drawn(Package, 20);
export const ScanSearchIcon = drawn(Search, 24);
export const HistoryFilterIcon = drawn(Funnel, 24);
export const HistoryCopyIcon = drawn(Copy, 15, '#00A3FF');
export const BluetoothIcon = drawn(Bluetooth, 24);
export const ResetArrowsIcon = drawn(RefreshCw, 24, BrandColors.neutral_2_3);
export const GoArrowButtonIcon = drawn(ArrowRight, 26, BrandColors.yellow);
export const CameraIcon = drawn(Camera, 24);
export const TorchIcon = drawn(Flashlight, 28, 'white');
export const ValidTickIcon = drawn(CircleCheck, 28, 'white', BrandColors.accent_2_2);
export const InvalidWarningIcon = drawn(TriangleAlert, 25, navy, '#F0C419');

/**
 * The three icons of size 105 are the pictures above the questions in the dialogs.
 */
export const SuccessTickIcon = drawn(CircleCheck, 105, 'white', BrandColors.accent_2_2);
export const ProhibitedSignIcon = drawn(Ban, 105, BrandColors.accent_4_2);
export const PackageQuestionIcon = drawn(PackageSearch, 105, amber);
export const ScanIllustration = drawn(ScanLine, 140, amber);
export const ScannerDevicePicture = drawn(ScanQrCode, 64);
export const PhoneDevicePicture = drawn(Smartphone, 64);
