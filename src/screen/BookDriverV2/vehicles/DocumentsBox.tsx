/*
 * Lists a vehicle's stored documents together with photos added but not yet stored, and lets both
 * be removed after a question. Nothing is saved here: each edit yields a new DocumentChanges
 * object, which goes to the owner through onChange and returns as a prop. With neither changes nor
 * onChange it is a plain viewer.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { PhotoViewer } from '@/components/photos/PhotoViewer';
import { AttachmentRow } from '@/components/rows/Attachment';
import { storedFile } from '@/utils/storedFile';
import { ActionButton } from '../shared/ActionButton';
import { PhotoSheet } from '../shared/PhotoSheet';
import { Section } from '../shared/Section';
import { nameOf, nextNumber, noChanges, stillStored, type DocumentChanges, type StoredDocument } from './documents';
import { RemovalSheet } from './RemovalSheet';

type Props = {
  /**
   * Left as they are; a removal is noted in changes instead.
   */
  stored?: StoredDocument[];
  changes?: DocumentChanges;
  /** Without it the documents can only be looked at. */
  onChange?: (changes: DocumentChanges) => void;
  canAdd?: boolean;
};

export function DocumentsBox({ stored, changes = noChanges, onChange, canAdd }: Props) {
  const [viewed, setViewed] = useState<string>();
  const [isAdding, setAdding] = useState(false);
  // Holds the complete changes as they would be after the removal, not the document itself.
  // Confirming hands them over, and closing the sheet drops them.
  const [afterRemoval, setAfterRemoval] = useState<DocumentChanges>();
  const { added, removed, tried } = changes;
  const listed = stillStored(stored, changes);

  // Stored files pass a url to their row, stored images open in the viewer. An added photo is
  // removed by object identity, so an equal one beside it stays.
  return (
    <Section title="Giấy tờ xe">
      {listed.map((one, place) => (
        <AttachmentRow
          key={place}
          name={nameOf(one)}
          url={one.type === 'file' ? storedFile(one.image_url) : undefined}
          onPress={one.type === 'image' ? () => setViewed(storedFile(one.image_url)) : undefined}
          onRemove={onChange && (() => setAfterRemoval({ ...changes, removed: [...removed, one] }))}
        />
      ))}
      {added.map((one) => (
        <AttachmentRow
          key={one.number}
          name={one.fileName}
          onPress={() => setViewed(one.uri)}
          onRemove={() => setAfterRemoval({ ...changes, added: added.filter((other) => other !== one) })}
        />
      ))}
      {canAdd && (
        <View style={styles.row}>
          <ActionButton title="Upload giấy tờ xe" icon="plus" tone="quiet" onPress={() => setAdding(true)} />
        </View>
      )}
      <PhotoSheet
        visible={isAdding}
        onClose={() => setAdding(false)}
        onPhoto={(photo) => {
          // The numbers in `tried` are passed along with the added ones. The result is also the
          // React key of the new row, so it must differ from those of the other added photos.
          const number = nextNumber(listed, [...added, ...tried]);
          // Copies both the object and the array, so the shared default noChanges is never
          // altered.
          onChange?.({ ...changes, added: [...added, { ...photo, number }] });
        }}
      />
      <RemovalSheet
        visible={!!afterRemoval}
        question="Bạn có chắc muốn xóa giấy tờ xe này khỏi xe?"
        onRemove={() => afterRemoval && onChange?.(afterRemoval)}
        onClose={() => setAfterRemoval(undefined)}
      />
      {viewed && <PhotoViewer photos={[viewed]} onClose={() => setViewed(undefined)} />}
    </Section>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
