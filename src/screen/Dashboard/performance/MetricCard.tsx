/*
 * Draws a titled card with one line for each row of data, comparing the actual value with its
 * plan. againstPlan turns the kind and the row into the props of that line, so the rules for a
 * kind stay out of this component.
 */
import type { ComponentProps } from 'react';
import { View } from 'react-native';

import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { ActualAgainstPlan } from '@/components/rows/ActualAgainstPlan';
import { Card } from '@/components/rows/Card';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { DashboardStyles } from '../shared/DashboardStyles';
import { againstPlan, type Kind, type Metric } from './plans';

export type MetricCardProps = {
  title: string;
  icon?: ComponentProps<typeof MaterialCommunityIcons>['name'];
  kind: Kind;
  /**
   * The label is optional because cards with a single total have none. That is also why the index
   * serves as the key of a row.
   */
  data: (Metric & { label?: string })[];
};

export const MetricCard = ({ title, icon, kind, data }: MetricCardProps) => (
  <Card style={DashboardStyles.boxcontent}>
    <View style={DashboardStyles.inline}>
      {icon && <MaterialCommunityIcons name={icon} size={22} color={ColorPalette.blackTitle1} />}
      <Text style={DashboardStyles.heading}>{title}</Text>
    </View>
    {data.map((row, index) => (
      <ActualAgainstPlan key={index} title={row.label} {...againstPlan(kind, row)} />
    ))}
  </Card>
);
