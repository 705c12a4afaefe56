/*
 * Keeps the name, object type, message and outline for each side of a vehicle in one table, and
 * draws a side from its outline on a canvas of 100 by 64. Left and right share one path, which is
 * mirrored for the right.
 */
import Svg, { Path } from 'react-native-svg';
import { ColorPalette } from '@/constants/tokens';

/**
 * A circle of radius 7 around (x, 52), drawn as two half arcs: `wheel(22)` runs from 15 to 29.
 */
const wheel = (x: number) => `M${x - 7} 52a7 7 0 1 0 14 0 7 7 0 1 0-14 0`;
/**
 * The cab is at the left. Mirroring turns x into 100 - x, so its edge at 6 moves to 94.
 */
const fromSide = `M36 52V8h58v44h-9M71 52H29M15 52H6V34l9-16h21M12 34l6-11h12v11z${wheel(22)}${wheel(78)}`;
const tyres = 'M30 52v7h9v-7M61 52v7h9v-7';

/** The sides of a vehicle, in the order in which they are asked for and sent. */
export const sides = {
  front: {
    name: 'Trước xe',
    object_type: 'VEHICLE_HANDOVER_BEFORE_VEHICLE',
    missing: 'Vui lòng thêm ảnh trước xe',
    outline: `M26 52V8h48v44zM32 16h36v16H32zM31 43h7M62 43h7M44 40h12M44 46h12M26 22h-6v9M74 22h6v9${tyres}`,
  },
  back: {
    name: 'Sau xe',
    object_type: 'VEHICLE_HANDOVER_AFTER_VEHICLE',
    missing: 'Vui lòng thêm ảnh sau xe',
    outline: `M26 52V6h48v46zM26 44h48M50 6v38M45 22v8M55 22v8M30 48h6M64 48h6${tyres}`,
  },
  left: {
    name: 'Bên trái xe',
    object_type: 'VEHICLE_HANDOVER_LEFT_VEHICLE',
    missing: 'Vui lòng thêm ảnh bên trái xe',
    outline: fromSide,
  },
  right: {
    name: 'Bên phải xe',
    object_type: 'VEHICLE_HANDOVER_RIGHT_VEHICLE',
    missing: 'Vui lòng thêm ảnh bên phải xe',
    outline: fromSide,
  },
};

export type Side = keyof typeof sides;

/** The vehicle as it is seen from one side. */
export const SideDrawing = ({ side }: { side: Side }) => (
  <Svg width={100} height={64} viewBox="0 0 100 64">
    <Path
      d={sides[side].outline}
      transform={side === 'right' ? 'translate(100 0) scale(-1 1)' : undefined}
      fill="none"
      stroke={ColorPalette.Neutral_2_2}
      strokeWidth={2}
      strokeLinejoin="round"
    />
  </Svg>
);
