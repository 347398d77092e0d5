/** A dashboard that shows beside each figure how it came about. */
import { amount, cost, units } from '../business/cube';
import { whole } from './columns';
import { valueWithTrend } from './components/valueWithTrend';
import { across, type Dashboard, onWindow } from './dashboard';
import { controls } from './tables';

/** From top to bottom. */
const TEAL = 'linear-gradient(to bottom, rgb(13,148,136) 0%, rgb(94,234,212) 100%)';

const card = { top: 110, height: 160 };
const cardOnPhone = (place: number) => ({ ...whole, top: 96 + 148 * place, height: 140 });

export const trends: Dashboard = {
  key: 66,
  name: 'How we got here',
  ...onWindow,
  refillsInPlace: true,
  fitsPhones: true,
  components: [
    ...controls('How we got here'),
    valueWithTrend({
      ...{ number: 1, indicator: amount, kind: 'lineCurve', colour: '#2563eb' },
      ...{ ...across(0, 4), ...card, onPhone: cardOnPhone(0) },
    }),
    valueWithTrend({
      ...{ number: 2, indicator: units, kind: 'barSide', colour: TEAL },
      ...{ ...across(4, 4), ...card, onPhone: cardOnPhone(1) },
    }),
    valueWithTrend({
      ...{ number: 3, indicator: cost, kind: 'area', colour: '#7c3aed' },
      ...{ ...across(8, 4), ...card, onPhone: cardOnPhone(2) },
    }),
  ],
};
