/*
 * Draws a line and a stacked bar for each service, with a shared legend below. The shares and
 * colours come ready from servicesOf, so nothing is reckoned here but the rest of a bar in the
 * sheet. Pressing the details of a service puts it in the state, which opens the sheet with its
 * classes.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { Card } from '@/components/rows/Card';
import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { formatCurrency, numberWithDot } from '@/utils/numbers';
import { weightClasses, type Service } from './figures';

/** The bills of each service by weight, and a sheet with the wage of each class. */
export function Services({ services }: { services: Service[] }) {
  // Holds the whole service, not its name; undefined means that the sheet is closed.
  const [opened, setOpened] = useState<Service>();

  // Service names and weight classes can serve as keys because servicesOf groups by them. In the
  // sheet each class gets a bar of its own, filled up to 100 with grey: a share of 33 leaves 67. A
  // class that is not among weightClasses is drawn in black and has no entry in the legend.
  return (
    <Card style={styles.card}>
      {services.map((service) => (
        <View key={service.name}>
          <View style={styles.row}>
            <Text style={styles.line}>
              {service.name} |Tổng đơn: <Text style={styles.bold}>{service.bills}</Text> |Lương:{' '}
              <Text style={styles.bold}>{numberWithDot(service.wage)}</Text>
            </Text>
            <PressBase label={`Chi tiết ${service.name}`} style={styles.row} onPress={() => setOpened(service)}>
              <Text style={styles.link}>Chi tiết</Text>
            </PressBase>
          </View>
          <Bar parts={service.classes} />
        </View>
      ))}
      <View style={styles.legend}>
        {weightClasses.map(({ legend, color }) => (
          <View key={legend} style={styles.entry}>
            <View style={[styles.disc, { backgroundColor: color }]} />
            <Text style={styles.small}>{legend}</Text>
          </View>
        ))}
      </View>
      <ModalListLocation visible={!!opened} title={opened?.name} onClose={() => setOpened(undefined)}>
        {opened?.classes.map(({ weightLever, wage, bills, color, share }) => (
          <View key={weightLever} style={styles.detail}>
            <Text>
              {weightLever} | Lương <Text style={styles.bold}>{formatCurrency(wage)}</Text>
            </Text>
            <View style={styles.row}>
              <View style={styles.wide}>
                <Bar
                  parts={[
                    { color, share },
                    { color: ColorPalette.grayLight, share: 100 - share },
                  ]}
                />
              </View>
              <Text style={[styles.bold, styles.count]}>{bills} Đơn</Text>
            </View>
          </View>
        ))}
      </ModalListLocation>
    </Card>
  );
}

/**
 * Shares are used as flex weights, so parts of 33 and 67 take about a third and two thirds of the
 * width. Rounded shares that add up to 99 or 101 still fill the bar, and a share of 0 takes no
 * width. The index is the key because two parts may have the same colour.
 */
const Bar = ({ parts }: { parts: { color: string; share: number }[] }) => (
  <View style={styles.bar}>
    {parts.map(({ color, share }, index) => (
      <View key={index} style={{ flex: share, backgroundColor: color }} />
    ))}
  </View>
);

/**
 * The fixed height keeps a bar in place even when its shares are all 0, and the hidden overflow
 * cuts the parts to its round corners.
 */
const styles = StyleSheet.create({
  card: { gap: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44 },
  wide: { flex: 1 },
  line: { flex: 1, fontSize: 13 },
  bold: { fontWeight: '700' },
  link: textStyle(13, 'medium', 600, ColorPalette.blueText),
  bar: { flexDirection: 'row', height: 24, borderRadius: 5, overflow: 'hidden' },
  legend: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 8 },
  entry: { width: '33%', flexDirection: 'row', alignItems: 'center', gap: 6 },
  disc: { width: 14, height: 14, borderRadius: 7 },
  small: { fontSize: 12 },
  detail: { paddingHorizontal: 16, paddingBottom: 8 },
  count: { minWidth: 64, textAlign: 'right' },
});
