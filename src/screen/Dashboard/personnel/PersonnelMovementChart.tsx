/*
 * Draws the headcount of several months as grouped bars, one bar for each series, with dashed
 * lines from month to month. The card puts the drawing in a horizontal scroller and keeps the
 * legend outside it, so the legend stays in place. All positions come from two helpers inside the
 * chart, x for month and series and y for a value, and the constants below set their scale. The
 * drawing has a spoken text of its own, since its shapes say nothing to a screen reader.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import Svg, { Circle, G, Line, Rect, Text as SvgText } from 'react-native-svg';

import { ColorPalette, deviceWidth } from '@/constants/tokens';
import { face } from '@/platform/fonts';
import { Legend } from '../shared/Shares';
import type { MovementSeries } from './headcount';
import { ChartCard, Figures, type Load } from './parts';

/**
 * The labels and the values of each series must run over the same months in the same order, as
 * both are read by one index.
 */
type Props = { movementData: MovementSeries[]; labels: string[] };

export const PersonnelMovementChart = ({ load, ...chart }: Props & { load: Load }) => (
  <ChartCard title="Biến động nhân sự" unit="ĐVT: Nhân sự">
    <Figures load={load}>
      <ScrollView horizontal tabIndex={0} showsHorizontalScrollIndicator={false} style={styles.drawing}>
        <CustomBarChart {...chart} />
      </ScrollView>
      <Legend style={styles.legend} entries={chart.movementData.map(({ name, color }) => ({ label: name, color }))} />
    </Figures>
  </ChartCard>
);

const baseline = 270;
/**
 * Serves twice: as room for the scale figures on the left and as the gap between two months.
 */
const margin = 40;
/**
 * A bar is 20 wide, which leaves 2 between neighbours.
 */
const barStep = 22;
/** Above the scale, for the figure of a bar that reaches its top. */
const headroom = 22;
const font = { fontFamily: face, fontSize: 10 };
/** A figure stands on a white edge, so that the line of another series does not strike it out. */
const inks = [{ fill: 'white', stroke: 'white', strokeWidth: 3 }, { fill: 'black' }];

/** Bars in groups of a month; a dashed line follows each series. */
function CustomBarChart({ movementData, labels }: Props) {
  // Three series give 22 * 3 + 40 = 106 from one month to the next.
  const monthStep = barStep * movementData.length + margin;
  // Counted from the values, since labels can be empty while the values still hold months. The
  // leading 0 keeps Math.max from giving -Infinity when there is no series.
  const months = Math.max(0, ...movementData.map(({ values }) => values.length));
  // The last month needs no gap behind it: three of them fit a phone.
  const width = Math.max(deviceWidth() - 80, months * monthStep + 4);
  // The scale reaches at least 3000 and grows with a larger value, so no bar rises above the
  // headroom.
  const maxValue = Math.max(3000, ...movementData.flatMap(({ values }) => values));
  // Left edge of a bar: month 1, series 2 of three lies at 40 + 106 + 44 = 190. The month labels
  // pass half the number of series to land under the middle of their group.
  const x = (month: number, series: number) => margin + month * monthStep + series * barStep;
  // SVG counts downwards, so the value is subtracted: 0 lies at 22 + 270 = 292 and maxValue at 22.
  const y = (value: number) => headroom + baseline - (value / maxValue) * baseline;

  const inWords = labels.map(
    (label, month) => `${label}: ${movementData.map(({ name, values }) => `${name} ${values[month]}`).join(', ')}`,
  );

  // SVG paints in the order written: scale lines, then bars with lines and dots, then the figures.
  // The figures wait until all series are drawn, or a later bar would cover an earlier figure.
  return (
    <View accessible role="img" aria-label={inWords.join('; ') || 'Biến động nhân sự'}>
      <Svg width={width} height={headroom + 300}>
        {[0, 500, 1000, 1500].map((value) => (
          <G key={value}>
            <Line x1={margin} x2={width} y1={y(value)} y2={y(value)} stroke={ColorPalette.hairline} />
            <SvgText {...font} x={5} y={y(value) + 4} fill="#757575">
              {value}
            </SvgText>
          </G>
        ))}
        {movementData.map(({ name, color, values }, series) =>
          values.map((value, month) => {
            // Centre of the bar. Its dot, its figure and the ends of the dashed line share it, and
            // the same spot a month earlier is one monthStep to the left.
            const middle = x(month, series) + 10;
            return (
              <G key={`${name} ${month}`}>
                <Rect x={middle - 10} y={y(value)} width={20} height={y(0) - y(value)} fill={color} />
                {month > 0 && (
                  <Line
                    x1={middle - monthStep}
                    y1={y(values[month - 1]!)}
                    x2={middle}
                    y2={y(value)}
                    stroke={color}
                    strokeWidth={2}
                    strokeDasharray="4,4"
                  />
                )}
                <Circle cx={middle} cy={y(value)} r={4} fill="white" stroke={color} strokeWidth={2} />
              </G>
            );
          }),
        )}
        {inks.map((ink) =>
          movementData.map(({ name, values }, series) =>
            values.map((value, month) => (
              <SvgText
                key={`${name} ${month}`}
                {...font}
                {...ink}
                fontSize={value < 1000 ? 10 : 9}
                x={x(month, series) + 10}
                y={y(value) - 10}
                textAnchor="middle"
              >
                {value}
              </SvgText>
            )),
          ),
        )}
        {labels.map((label, month) => (
          <SvgText
            key={month}
            {...font}
            x={x(month, movementData.length / 2)}
            y={y(0) + 20}
            textAnchor="middle"
            fill="#757575"
          >
            {label}
          </SvgText>
        ))}
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({ drawing: { marginHorizontal: -8 }, legend: { justifyContent: 'space-around' } });
