import { amount, region } from '../business/cube';
import { barsBeside } from './components/barsBeside';
import { heading } from './components/heading';
import { links } from './components/links';
import { across, type Dashboard, onWindow } from './dashboard';
import { whole } from './pageColumns';
import { below } from './tables';

const name = 'Find your way';

/** It leads to groups of dashboards, and people copy it. */
export const linkedDashboard: Dashboard = {
  key: 64,
  name,
  ...onWindow,
  refillsInPlace: false,
  fitsPhones: true,
  components: [
    heading({
      text: name,
      left: 24,
      top: 16,
      link: { dashboard: 12, name: 'Sales overview' },
      onPhone: { left: 12, top: 12 },
    }),
    links({
      groups: [
        [4, 'Comparisons'],
        [5, 'Charts'],
      ],
      left: 24,
      top: 64,
      onPhone: { ...whole, top: 56 },
    }),
    barsBeside(region, amount, { ...across(0, 12), ...below, onPhone: { ...whole, top: 160, height: 440 } }),
  ],
};
