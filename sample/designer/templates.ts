/** What a new dashboard begins with. */
import type { DesignedBox } from './design';
import { beginDesign } from './managingDesigns';

interface Template {
  name: string;
  components: readonly DesignedBox[];
}

/**
 * A template is chosen by its place in this list, so another order changes what a key means. The
 * number before the underscore in an id is the component's type.
 */
export const templates: readonly Template[] = [
  { name: 'Empty', components: [] },
  {
    name: 'Key figures',
    components: [
      { id: '120_1', left: 20, top: 20, width: 180, height: 30 },
      { id: '140_1', left: 220, top: 20, width: 220, height: 30 },
      { id: '115_1', left: 20, top: 70, width: 230, height: 90 },
      { id: '115_2', left: 270, top: 70, width: 230, height: 90, indicators: [12] },
      { id: '115_3', left: 520, top: 70, width: 230, height: 90, indicators: [13] },
      { id: '155_1', left: 20, top: 180, width: 730, height: 330, indicators: [11, 12] },
    ],
  },
  {
    name: 'Months',
    components: [
      { id: '120_1', left: 20, top: 20, width: 180, height: 30 },
      { id: '82_1', left: 20, top: 70, width: 730, height: 330, indicators: [11, 12, 13] },
    ],
  },
];

export const layouts = [
  { name: 'Landscape', width: 960, height: 620 },
  { name: 'Portrait', width: 780, height: 1040 },
] as const;

/** The keys of its group, cube, template and layout. */
export function beginFromTemplate(value: string): void {
  // "GST_7_XWSNewStg_x_XWSNewStg_1_XWSNewStg_0" gives group 7, the key figures and the landscape
  // layout; the cube is passed over.
  const [group = '', , template = 0, layout = 0] = value.split('_XWSNewStg_');
  const { width, height } = layouts[Number(layout)] ?? layouts[0];
  // The templates are shared by all new dashboards, while commands change components in place, so
  // each design needs its own copy. An unknown key gives an empty dashboard, as an unknown layout
  // gives the first one.
  const components = structuredClone(templates[Number(template)]?.components ?? []);
  const settings = { grid: 10, cache: 6, periods: 0, isPreloaded: false };
  beginDesign(groupIn(group), { width, height, ...settings, components: [...components] });
}

/** "GST_7" */
export function groupIn(key: string): number {
  // Whatever gives no number, or 0, becomes group 7.
  return Number(key.replace('GST_', '')) || 7;
}
