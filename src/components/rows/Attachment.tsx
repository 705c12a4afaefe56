/*
 * Lists what is attached to a record in two sections that fold, files as rows and pictures as a
 * grid. A row can also be used by itself, with its own press action and a cross to remove the
 * file. Without such an action a press hands the file's address to the platform to open.
 */
import { useState, type ComponentProps, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { IconPress } from '@/components/buttons/IconPress';
import { PressBase } from '@/components/buttons/PressBase';
import { Feather } from '@/components/icons/Feather';
import { PhotoGrid } from '@/components/photos/PhotoGrid';
import { Text } from '@/components/text';
import { ColorPalette, deviceWidth, textStyle } from '@/constants/tokens';
import { openWebPage } from '@/platform/links';

/** `url` is the whole address. */
export type AttachmentEntry = { name?: string; url?: string };

/**
 * A null or missing list leaves its section standing with its heading and no entries.
 */
type Props = { list_files?: AttachmentEntry[] | null; list_imgs?: AttachmentEntry[] | null };

/** The files and the pictures of a record, each under a heading that folds them. */
export function Attachment({ list_files, list_imgs }: Props) {
  // An entry without a `url` gives an empty array, which flatMap drops, so the grid gets addresses
  // alone. Its size is a quarter of the screen less 28: 62 on a width of 360.
  return (
    <>
      <Fold icon="folder" title="File đính kèm">
        {list_files?.map(({ name, url }, index) => (
          <AttachmentRow key={index} name={name} url={url} />
        ))}
      </Fold>
      <Fold icon="image" title="Hình ảnh đính kèm">
        <PhotoGrid photos={list_imgs?.flatMap(({ url }) => url ?? []) ?? []} size={deviceWidth() / 4 - 28} />
      </Fold>
    </>
  );
}

type RowProps = AttachmentEntry & {
  /** Replaces opening its address outside the app. */
  onPress?: () => void;
  /**
   * Its presence is what puts the cross at the end of the row.
   */
  onRemove?: () => void;
};

/** One file. Without an address or an action it is only named, as one that is not sent yet. */
export function AttachmentRow({ name, url, onPress, onRemove }: RowProps) {
  // A given action wins over the address, and an empty address counts as none.
  const open = onPress ?? (url ? () => void openWebPage(url) : undefined);

  // The cross stands beside the pressable part, not inside it, so removing a file doesn't open it
  // too.
  return (
    <View style={styles.file}>
      <PressBase role="link" label={name || 'File đính kèm'} style={[styles.row, styles.wide]} onPress={open}>
        <Feather name="paperclip" size={16} color={link} />
        <Text numberOfLines={2} style={[styles.wide, styles.name]}>
          {name}
        </Text>
      </PressBase>
      {onRemove && (
        <IconPress label={`Xoá ${name ?? ''}`} onPress={onRemove}>
          <Feather name="x" size={20} color={ColorPalette.red} />
        </IconPress>
      )}
    </View>
  );
}

type FoldProps = { icon: ComponentProps<typeof Feather>['name']; title: string; children: ReactNode };

function Fold({ icon, title, children }: FoldProps) {
  // Each section starts open and folds by itself. Closing unmounts the children, so any state they
  // hold is lost.
  const [isOpen, setOpen] = useState(true);

  return (
    <View>
      <PressBase label={title} expanded={isOpen} style={styles.row} onPress={() => setOpen(!isOpen)}>
        <Feather name={icon} size={18} color={ColorPalette.Neutral_2_2} />
        <Text style={[styles.wide, styles.title]}>{title}</Text>
        <Feather name={isOpen ? 'chevron-up' : 'chevron-down'} size={20} color={ColorPalette.Neutral_2_2} />
      </PressBase>
      {isOpen && <View style={styles.content}>{children}</View>}
    </View>
  );
}

/**
 * Must stay above the styles, which read it as soon as the module loads.
 */
const link = ColorPalette.linkBlue;

const styles = StyleSheet.create({
  file: { flexDirection: 'row' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  wide: { flex: 1 },
  name: textStyle(14, 'regular', 400, link),
  title: textStyle(14, 'medium', 500, ColorPalette.black),
  content: { paddingLeft: 20 },
});
