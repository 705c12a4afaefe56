/*
 * Draws two series over two days, the second day one value short, and finds the chart by the
 * sentence that screen readers get.
 */
import { render, screen } from '@testing-library/react-native';
import { BarChart } from './BarChart';

test('a bar chart says in words what it draws, a missing value as 0', () => {
  const series = ['Trả', 'Nhận'].map((name) => ({ name, color: 'black' }));
  const categories = [
    { label: '01/03', values: [1200, 4] },
    { label: '02/03', values: [7] },
  ];
  render(<BarChart series={series} categories={categories} />);
  expect(screen.getByRole('img', { name: '01/03: Trả 1.200, Nhận 4; 02/03: Trả 7, Nhận 0' })).toBeOnTheScreen();
});
