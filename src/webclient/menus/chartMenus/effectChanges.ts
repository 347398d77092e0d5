/** What an entry for series, axes or grid changes in its chart. */

export interface ChartChange {
  /** What charts call the change. */
  word: string;
  value: string;
}

/** How the kinds of the series go together. */
interface Gallery {
  /** Some series is of a kind that no other can stand beside: the whole chart changes. */
  isWhole: boolean;
  /** Bars lie on each other. */
  isStacked: boolean;
}

/** How the chart is, as far as changes go by it. */
interface CurrentSettings {
  series: readonly { kind: string }[];
  lines: string;
}

const ENTRY = /^(Bar|LineC|LineS|Line|Area|Label|YAxi|Y2Axi|Show|MinCal|MaxCal)(.*)$/;

const KINDS: Readonly<Record<string, string>> = {
  Bar: 'barSide',
  LineC: 'lineCurve',
  LineS: 'lineStep',
  Line: 'line',
  Area: 'area',
};

const ITEMS: Readonly<Record<string, readonly [word: string, item: string]>> = {
  Label: ['SeriesItem', 'labels,not'],
  YAxi: ['SeriesItem', 'YAxi,0'],
  Y2Axi: ['SeriesItem', 'Y2Axi,1'],
  Show: ['AxisItem', 'visible,not'],
  MinCal: ['AxisItem', 'minCalc,not'],
  MaxCal: ['AxisItem', 'maxCalc,not'],
};

const GRIDS: Readonly<Record<string, string>> = { GBoth: 'GVH', GVer: 'GV', GHor: 'GH', GNone: 'G' };

/** None for other entries. */
export function changeOf(key: string, { series, lines }: CurrentSettings, gallery: Gallery): ChartChange | undefined {
  const grid = GRIDS[key];
  if (grid) return { word: grid, value: lines };
  const [, entry = '', subject = ''] = ENTRY.exec(key) ?? [];
  const [word, item] = ITEMS[entry] ?? [];
  if (word) return { word, value: `${subject},${item}` };
  const kind = KINDS[entry];
  return kind ? changeOfKind(Number(subject), kind, series, gallery) : undefined;
}

/** One series gets another kind, and the others keep theirs, where they can. */
export function changeOfKind(
  changed: number,
  kind: string,
  series: CurrentSettings['series'],
  gallery: Gallery,
): ChartChange {
  if (gallery.isWhole) return { word: 'Gallery', value: kind };
  const kinds = series.map((one, at) => (at === changed ? kind : ownKind(one.kind, gallery)));
  return { word: 'GalleryMultiple', value: `${gallery.isStacked ? 'barStack' : 'barSide'}#${kinds.join('@')}` };
}

/** The settings tell bars and areas in a stack from others only by the chart's own kind. */
export function ownKind(kind: string, { isStacked }: Pick<Gallery, 'isStacked'>): string {
  if (kind.includes('bar')) return isStacked ? 'barStack' : 'barSide';
  const stacking = ['gantt', 'area'].find((word) => kind.includes(word));
  if (stacking) return isStacked ? `${stacking}Stack` : stacking;
  return ['lineCurve', 'lineStep', 'line'].find((word) => kind.includes(word)) ?? '';
}
