/** A dashboard that shows beside each figure how it came about. */
import { amount, cost, customerGroup, units } from '../business/cube';
import { type PictureKind, serverTable } from './components/serverTable';
import { valueWithTrend } from './components/valueWithTrend';
import { across, type Component, type Dashboard, onWindow } from './dashboard';
import { whole } from './pageColumns';
import { controls } from './tables';

/** From top to bottom. */
const TEAL = 'linear-gradient(to bottom, rgb(13,148,136) 0%, rgb(94,234,212) 100%)';

/**
 * The cards end at 110 + 160 = 270, and the table starts 16 below them, at 286.
 */
const card = { top: 110, height: 160 };
/**
 * Cards stand under each other, 8 apart, at 96, 244 and 392. The last one ends at 532, so the
 * table's top of 540 on phones depends on these numbers.
 */
const cardOnPhone = (place: number) => ({ ...whole, top: 96 + 148 * place, height: 140 });

/**
 * Both lists come from the same function, so phones differ only in having one picture per row of
 * the table, not three.
 */
export const trends: Dashboard = {
  key: 66,
  name: 'How we got here',
  ...onWindow,
  refillsInPlace: true,
  fitsPhones: true,
  components: components(['trend', 'gauge', 'bullet']),
  componentsOnPhone: components(['trend']),
};

/**
 * The pictures go to the table alone; the three cards are the same for every caller.
 */
function components(pictures: readonly PictureKind[]): Component[] {
  return [
    ...controls('How we got here'),
    valueWithTrend({
      number: 1,
      indicator: amount,
      kind: 'lineCurve',
      colour: '#2563eb',
      ...across(0, 4),
      ...card,
      onPhone: cardOnPhone(0),
    }),
    valueWithTrend({
      number: 2,
      indicator: units,
      kind: 'barSide',
      colour: TEAL,
      ...across(4, 4),
      ...card,
      onPhone: cardOnPhone(1),
    }),
    valueWithTrend({
      number: 3,
      indicator: cost,
      kind: 'area',
      colour: '#7c3aed',
      ...across(8, 4),
      ...card,
      onPhone: cardOnPhone(2),
    }),
    serverTable({
      number: 1,
      dimension: customerGroup,
      indicator: amount,
      pictures,
      ...across(0, 12),
      top: 286,
      height: 346,
      reachesDown: true,
      onPhone: { ...whole, top: 540, height: 380 },
    }),
  ];
}
