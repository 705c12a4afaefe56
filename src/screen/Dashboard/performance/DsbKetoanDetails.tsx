/*
 * Breaks the user's results down into profit, revenue and five kinds of cost, with a row for each
 * period on every card. A single request for the span from useDaily feeds all the cards: metricOf
 * picks a figure and a period out of the first row of the answer. The cards wait for data, while a
 * failed request brings up the retry view.
 */
import { Fragment } from 'react';

import { FinanceDataWh } from '@/api/courier/dashboards';
import { Header } from '@/components/headers/Header';
import { NoAnswerView } from '@/components/rows/NoAnswerView';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { useCourier } from '@/store/useCourier';
import { DashboardStyles } from '../shared/DashboardStyles';
import { monthUpToYesterday } from '../shared/figures';
import { useDaily, useFigures } from '../shared/useFigures';
import { LongPage } from './BackToTopButton';
import { MetricCard, type MetricCardProps } from './MetricCard';
import { metricOf, periodLabels, periods, type Figure, type Kind } from './plans';

/**
 * A card is a tuple read by position: title, figure, icon. The title is also the React key, so it
 * must be unique within its group.
 */
type Group = { title: string; kind: Kind; cards: [title: string, Figure, MetricCardProps['icon']][] };

const groups: Group[] = [
  { title: 'Lợi nhuận ròng', kind: 'detailedEarning', cards: [['Lợi nhuận ròng', 'profit', 'chart-bar']] },
  { title: 'Doanh thu thuần', kind: 'detailedEarning', cards: [['Doanh thu thuần', 'revenue', 'currency-usd']] },
  {
    title: 'Chi phí',
    kind: 'detailedCost',
    cards: [
      ['Chi phí lương', 'payroll', 'account-group-outline'],
      ['Thuê xe ngoài', 'outsourcing', 'truck-outline'],
      ['Xăng dầu', 'fuel', 'gas-station-outline'],
      ['Hoa hồng', 'commission', 'percent-outline'],
      ['Đền bù', 'compensation', 'alert-outline'],
    ],
  },
];

/** The user's whole scope up to yesterday, whatever day and area the dashboard shows. */
export default function DsbKetoanDetails() {
  const empid = useCourier()?.cbPartnerID;
  const [span] = useDaily(monthUpToYesterday);
  const { data, isLoading, retry } = useFigures(FinanceDataWh, [{ ...span, empid }]);

  // The labels are made from the same endDate that the request uses, so both speak of the same
  // day.
  const labels = periodLabels(span.endDate);
  // periods and periodLabels are matched by index and must keep the same order and length. With an
  // empty answer metricOf gets {} in place of a row, and the cards are still drawn.
  const rowsOf = (figure: Figure) =>
    periods.map((period, index) => ({
      label: labels[index],
      ...metricOf(data?.data?.[0] ?? {}, figure, period, 'comp'),
    }));

  return (
    <Screen
      header={<Header title="Chi tiết hiệu quả kinh doanh" />}
      background={ColorPalette.background}
      busy={isLoading}
    >
      <LongPage>
        {retry && <NoAnswerView onRetry={retry} />}
        {data &&
          groups.map(({ title, kind, cards }) => (
            <Fragment key={title}>
              <Text role="heading" style={[DashboardStyles.heading, { fontSize: 18 }]}>
                {title}
              </Text>
              {cards.map(([name, figure, icon]) => (
                <MetricCard key={name} title={name} icon={icon} kind={kind} data={rowsOf(figure)} />
              ))}
            </Fragment>
          ))}
      </LongPage>
    </Screen>
  );
}
