/** A dashboard that calculates: with what it shows, and with a goal that people set. */
import { amount, cost, customerGroup, region, units } from '../business/cube';
import { translated } from '../server/language';
import { assumedValue } from './components/assumedValue';
import { barsBeside } from './components/barsBeside';
import { calculatedValue } from './components/calculatedValue';
import { richText } from './components/richText';
import { table } from './components/table';
import { valueCell } from './components/valueCell';
import { conditionalFormat, OWN_VALUE } from './conditionalFormat';
import { across, type Dashboard, onWindow } from './dashboard';
import { half, whole } from './pageColumns';
import { tableLook } from './tableLook';
import { controls } from './tables';
import type { View } from './view';

const lower = { top: 206, height: 410, reachesDown: true };
/** On a tablet the chart stands below. */
const upper = { top: 206, height: 500 };

export const profit: Dashboard = {
  key: 40,
  name: 'Profit',
  ...onWindow,
  refillsInPlace: true,
  worksOffline: true,
  fitsPhones: true,
  components: [
    ...controls('Profit'),
    valueCell({
      number: 1,
      indicator: amount,
      variable: 'Amount',
      ...across(0, 3),
      top: 110,
      onPhone: half(0, 96),
    }),
    valueCell({ number: 2, indicator: cost, variable: 'Cost', ...across(3, 3), top: 110, onPhone: half(1, 96) }),
    calculatedValue({
      number: 3,
      name: 'Profit',
      formula: '[Amount] - [Cost]',
      format: '#,##0',
      variable: 'Profit',
      looks: [
        conditionalFormat('Goal missed', `${OWN_VALUE} < [Goal]`, 'B42318', 'FEF3F2'),
        conditionalFormat('Goal reached', `${OWN_VALUE} >= [Goal]`, '067647', 'ECFDF3'),
      ].join('_XWSep_'),
      ...across(6, 3),
      top: 110,
      onPhone: half(0, 192),
    }),
    assumedValue({ number: 4, name: 'Goal', value: 100_000, ...across(9, 3), top: 110, onPhone: half(1, 192) }),
    table({
      number: 1,
      dimensions: [region],
      indicators: [amount],
      calculations: [{ name: 'Share', formula: '{(2) Amount} / [Amount]', format: '0.0%' }],
      settings: { ...tableLook, bShowAlarms: false },
      ...across(0, 5),
      ...lower,
      onTablet: { ...across(0, 7), ...upper },
      onPhone: { ...whole, top: 288, height: 386 }, // half a row says that more follow
    }),
    barsBeside(region, amount, {
      ...across(5, 4),
      ...lower,
      onTablet: { ...across(0, 12), top: 722, height: 374 },
      onPhone: { ...whole, top: 704, height: 420 },
    }),
    richText({
      number: 1,
      title: 'Who buys',
      dimension: customerGroup,
      indicators: [amount, units],
      text: whoBuys,
      ...across(9, 3),
      ...lower,
      onTablet: { ...across(7, 5), ...upper },
      onPhone: { ...whole, top: 1136, height: 410 },
    }),
  ],
};

function whoBuys({ language }: View): string {
  const [ofAll, each] = ['% of all sales', 'each'].map((words) => translated(words, language));
  const share = '@[(11) Amount]@ / [amount] * 100';
  const price = '@[(11) Amount]@ / @[(12) Units]@';
  return `<p><b>@[(3_Customer group) Name]@</b> @[(11) Amount]@<br>{= ${share} } ${ofAll}, {= ${price} } ${each}</p>`;
}
