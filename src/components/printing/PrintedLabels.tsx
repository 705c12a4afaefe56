import { StyleSheet, View } from 'react-native';

import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { tearOffPaper, usePrintedPaper } from '@/platform/printer/paper';
import { LabelPicture } from './LabelPicture';
import { readLabels } from './readLabels';

/** Shows what a browser's printer has printed, until it is torn off. A phone prints on real paper, and shows nothing. */
export function PrintedLabels() {
  const labels = readLabels(usePrintedPaper());

  return (
    <ModalListLocation visible={labels.length > 0} title="Tem đã in" onClose={tearOffPaper}>
      <View style={styles.labels}>
        {labels.map((lines, index) => (
          <LabelPicture key={index} lines={lines} />
        ))}
      </View>
    </ModalListLocation>
  );
}

const styles = StyleSheet.create({ labels: { gap: 16, paddingVertical: 12 } });
