import { useDay } from '@/components/data/useDay';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { takenAt } from '@/platform/outbox/drafts';
import { dateFormatYMD, dayText } from '@/utils/dateTexts';

/** Says when a photo was taken that has been kept since another day. */
export function PhotoDay({ photo }: { photo: string }) {
  const today = useDay();
  const time = takenAt.get(photo);
  if (!time || dayText(time, dateFormatYMD) === today) return null;
  return <Text style={style}>Ảnh ngày {dayText(time, 'DD/MM')}</Text>;
}

const style = textStyle(13, 'medium', 500, ColorPalette.red);
