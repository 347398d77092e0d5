/** What people find in the explorer besides dashboards: analyses and reports. */
import { type Finished, globals } from '../server/markup';

interface Item {
  key: number;
  name: string;
}

const folder: Item = { key: 5, name: 'Every month' };

export const analyses: readonly Item[] = [
  { key: 21, name: 'Sales by region and month' },
  { key: 22, name: 'Margin by product' },
];

export const reports: readonly Item[] = [
  { key: 31, name: 'Monthly sales' },
  { key: 32, name: 'Orders of hotels' },
];

/** The folder stands at the top and holds the first of each. */
const folders = [folder.key, 0];

/** For the explorer: entries of menus, with their labels behind the titles. */
export function reportLists(): Finished {
  return globals({
    aKeysREPS: [[], [`REP_OPEN_-${folder.key}`, ...reports.map(({ key }) => `REP_OPEN_${key}`)]],
    aNamsREPS: ['Reports', [], ['Open', folder.name, ...reports.map(({ name }) => name)]],
    aParentREPS: [[], [0, ...folders]],
  });
}

/** For the main page. */
export function analysisLists(): Finished {
  return globals({
    aKeysFAVS: [analyses.map(({ key }) => `FAV_OPEN_${key}`), analyses.map(({ key }) => `FAV_DEL_${key}`)],
    aNamsFAVS: [
      'Favourites',
      ['Open', ...analyses.map(({ name }) => name)],
      ['Delete', ...analyses.map(({ name }) => name)],
    ],
    aParentFAVS: [folders],
  });
}
