/*
 * Describes pies, rings, funnels and pyramids that show how the year's amount divides among
 * regions, customer groups or products. The customer groups are read once as the module loads and
 * shared by three examples; regions and products are read when their chart is described. Since the
 * figures come sorted by amount, the first slice is the greatest, and colours follow that order.
 */
import type { DrawnPoint, SeriesSettings } from '../../src/surroundings/drawing/surface';
import { customerGroup, product, region } from '../business/cube';
import { inFull, members } from './figures';
import type { Example } from './settings';

const palette = ['#1d4ed8', '#3b82f6', '#93c5fd', '#0f766e', '#2dd4bf', '#fbbf24', '#cbd5e1'];
const border: SeriesSettings = { borderColor: '#fff', borderWidth: 1.5 };
const namesAndShares = ({ name, percentage }: DrawnPoint) => `${name}\n${percentage.toFixed(1)} %`;
const room = [16, 8, 16, 8] as const;

/** The greatest members, and all others in one. */
function greatest(count: number): { name: string; y: number }[] {
  // Asking for 6 gives seven entries, as many as the palette has colours: six regions and the sum
  // of the rest. That sum starts from 0, so it also works when no region is left over.
  const regions = members(region);
  const others = regions.slice(count).reduce((sum, { amount }) => sum + amount, 0);
  return [...regions.slice(0, count).map(({ name, amount }) => ({ name, y: amount })), { name: 'Others', y: others }];
}

const groups = members(customerGroup).map(({ name, amount }) => ({ name, y: amount }));

/**
 * An empty slice, one hundredth of the whole: groups that add up to 5000 give a gap of 50. It has
 * no name, colour, label or reaction to the mouse, so only the space is seen.
 */
const gap = {
  name: '',
  y: groups.reduce((sum, { y }) => sum + y, 0) / 100,
  color: 'none',
  enableMouseTracking: false,
  dataLabels: { enabled: false },
};

export const shareCharts: readonly Example[] = [
  {
    title: 'Regions of the year',
    about: 'A pie with its names around it',
    chart: () => ({
      chart: { type: 'pie', margin: room },
      colors: palette,
      series: [{ name: 'Amount', data: greatest(6), ...border, dataLabels: { enabled: true, text: namesAndShares } }],
    }),
  },
  {
    title: 'Customer groups',
    about: 'A donut with shares inside, one slice pulled out',
    // The slice at position 0 is pulled out, which is the group with the greatest amount.
    chart: () => ({
      chart: { type: 'pie', margin: [16, 120, 16, 8] },
      colors: palette,
      legend: { layout: 'vertical', align: 'right', verticalAlign: 'middle' },
      series: [
        {
          name: 'Amount',
          data: groups.map((group, at) => ({ ...group, sliced: at === 0 })),
          ...border,
          innerSize: '55%',
          slicedOffset: 8,
          dataLabels: {
            enabled: true,
            distance: -28,
            style: { color: '#fff', fontWeight: 'bold' },
            // Small slices have no room for a text: 4.9 gives none, 5 gives "5%".
            text: ({ percentage }) => (percentage < 5 ? null : `${percentage.toFixed(0)}%`),
          },
        },
      ],
    }),
  },
  {
    title: 'From all that was sold',
    about: 'A funnel',
    chart: () => ({
      chart: { type: 'funnel', margin: room },
      colors: palette,
      series: [
        {
          name: 'Amount',
          data: groups,
          ...border,
          dataLabels: { enabled: true, text: ({ name, y }) => `${name}  ${inFull(y ?? 0)}` },
        },
      ],
    }),
  },
  {
    title: 'A slim ring',
    about: 'Gaps between the slices',
    // A gap follows each group, so the second group is the third point. The colours are therefore
    // given by the group's own position and not left to that of the point.
    chart: () => ({
      chart: { type: 'pie', margin: [16, 8, 16, 8] },
      colors: palette,
      series: [
        {
          name: 'Amount',
          innerSize: '82%',
          data: groups.flatMap((group, at) => [{ ...group, color: palette[at] }, gap]),
          dataLabels: { enabled: true, text: namesAndShares },
        },
      ],
    }),
  },
  {
    title: 'Half and half',
    about: 'Colours that run, and texts on their own ground',
    // Each palette colour becomes a gradient from white in the centre to the full colour at the
    // edge.
    chart: () => ({
      chart: { type: 'pie', margin: [16, 8, 16, 8] },
      colors: palette.map((colour) => ({
        circle: [0.5, 0.5, 0.5],
        stops: [
          [0, '#fff'],
          [1, colour],
        ],
      })),
      series: [
        {
          name: 'Amount',
          startAngle: 45,
          ...border,
          data: greatest(3),
          dataLabels: {
            enabled: true,
            connectorWidth: 0,
            // The label takes its ground from the same position in the palette as the slice. Four
            // points are drawn, so the seven colours suffice.
            text: ({ name, index }) => ({ text: name, style: { color: '#fff' }, backgroundColor: palette[index] }),
          },
        },
      ],
    }),
  },
  {
    title: 'What the business stands on',
    about: 'A pyramid of products',
    // Seven products at most, one for each palette colour.
    chart: () => ({
      chart: { type: 'pyramid', margin: room },
      colors: palette,
      series: [
        {
          name: 'Amount',
          data: members(product)
            .slice(0, 7)
            .map(({ name, amount }) => ({ name, y: amount })),
          ...border,
          dataLabels: { enabled: true, text: ({ name }) => name },
        },
      ],
    }),
  },
];
