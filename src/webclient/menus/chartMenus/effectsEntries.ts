/** The entries with which people change series, axes and grid of a chart, ticked as the chart is now. */
import { page } from '../../../page';
import { choice, type MenuEntry } from '../../common/menus/entries';
import '../../common/texts/table';
import { AXES, type ChartSettings } from './chartSettings';

/** A submenu for each series. */
export function seriesMenus({ series }: ChartSettings): MenuEntry[] {
  const { 218: line, 219: bar, 220: curve, 223: area, 224: step, 251: axis, 260: gallery, 267: labels } = page.ML;
  return series.map(({ name, kind, hasLabels, axis: ownAxis }, at) => ({
    title: name,
    entries: [
      choice(`Label${at}`, labels, hasLabels),
      {
        title: gallery,
        entries: [
          choice(`Line${at}`, line, /line(?!Curve|Step)/.test(kind)),
          choice(`LineC${at}`, curve, kind.includes('lineCurve')),
          choice(`LineS${at}`, step, kind.includes('lineStep')),
          choice(`Bar${at}`, bar, kind.includes('bar')),
          choice(`Area${at}`, area, kind.includes('area')),
        ],
      },
      {
        title: axis,
        entries: [choice(`YAxi${at}`, 'Y', ownAxis === '0'), choice(`Y2Axi${at}`, 'Y2', ownAxis === '1')],
      },
    ],
  }));
}

export function axisMenus({ axes }: ChartSettings): MenuEntry[] {
  const { 268: visible, 271: scale, 272: minimum, 273: maximum } = page.ML;
  return AXES.map((name) => {
    const { isVisible, hasOwnMinimum, hasOwnMaximum } = axes[name];
    const bounds = [choice(`MinCal${name}`, minimum, hasOwnMinimum), choice(`MaxCal${name}`, maximum, hasOwnMaximum)];
    return { title: name, entries: [choice(`Show${name}`, visible, isVisible), { title: scale, entries: bounds }] };
  });
}

/** Which of its lines a grid shows. */
export type GridLines = 'GBoth' | 'GVer' | 'GHor' | 'GNone';

export function gridEntries(shown: GridLines): MenuEntry[] {
  const { 242: upright, 243: lying, 244: both, 245: none } = page.ML;
  const names = { GBoth: both, GVer: upright, GHor: lying, GNone: none };
  return Object.entries(names).map(([key, name]) => choice(key, name, key === shown));
}
