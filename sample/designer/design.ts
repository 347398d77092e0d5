/** The dashboards that people can edit: as they are saved, and as they are being designed. */
import type { TableSettings } from '../dashboards/tableDefinition';
import type { ChartLook } from './chartLooks';
import type { Dial } from './gauges';
import type { Link } from './links';
import type { FurtherDimensions } from './memberFilters';
import type { DashboardSettings } from './settings';

export interface DesignedBox {
  /** The code of its type and its number: "155_1" is the first table. */
  id: string;
  left: number;
  top: number;
  width: number;
  height: number;
  /** On a phone: in which column, counted from 0. */
  column?: number;
  /** A text, or the name by which people know it. */
  text?: string;
  /** The keys of what a filter, a value or a table shows; without them it is the first of the cube. */
  dimension?: number;
  indicators?: readonly number[];
  /** What each of its indicators shows only, in their order. */
  indicatorFilters?: readonly string[];
  /** Of a value: its own period, as the command gives it. */
  period?: string;
  /** Of a value: what it shows only, what works it out from the others, and how it looks while conditions hold. */
  filter?: string;
  formula?: string | undefined;
  format?: string;
  looks?: string;
  /** Of a value with a chart: the ids of the others that the chart shows. */
  charted?: readonly string[];
  /** Of a filter of periods: their kind. */
  periodKey?: number;
  /** Of a filter of members: the keys of those that it offers, and what else can be chosen there. */
  offered?: readonly string[] | undefined;
  further?: FurtherDimensions | undefined;
  /** The ids of what goes together with it. */
  reaches?: readonly string[];
  /** Of a filter: the ids of what doesn't follow it. All else that shows data does. */
  spares?: readonly string[];
  /** The code of its border. */
  border?: number;
  /** It can't be moved. */
  isLocked?: boolean;
  /** A table of which only the chart shows, or a value that others are worked out from. */
  isHidden?: boolean;
  /** Of a slide show: the ids of what stands on each slide. */
  slides?: readonly (readonly string[])[];
  /** Of a table: the name by which others can look like it, and the look that it has from such a one. */
  template?: string | undefined;
  look?: TableSettings | undefined;
  /** Of a table that somebody has changed. */
  definition?: string;
  /** What a button or a value leads to. */
  link?: Link | undefined;
  /** What else its menu offers and somebody has chosen, by the client's words. */
  choices?: Readonly<Record<string, number | string>>;
  /** Of a web page or a report: its address or key, and whether it has a border, is transparent and can be scrolled. */
  frame?: readonly [address: string, ...settings: string[]];
  /** The address of what a picture shows, or of what stands behind a text or the caption of a button. */
  picture?: string;
  /** How a chart or a map is drawn, by the client's word for it. */
  kind?: string;
  /** What else its author has chosen for a chart. */
  chartLook?: ChartLook;
  /** Of a view: the id of the table that it draws. */
  feeder?: string;
  /** The chart of its table, whose place a view has taken. */
  chartBehind?: DesignedBox;
  /** How a gauge is drawn. */
  dial?: Dial;
  /** How a line is drawn. */
  line?: { thickness: number; colour: string };
}

export interface Design {
  name: string;
  /** In pixels. */
  width: number;
  height: number;
  /** The step of the grid that components snap to. */
  grid: number;
  /** Codes of how long its data count, and of how filters of periods go together. */
  cache: number;
  periods: number;
  isPreloaded: boolean;
  /** Six digits; without them it has the usual one. */
  colour?: string | undefined;
  /** The attributes that readers find in its own filters, "3_2,3_7". */
  filters?: string;
  /** What else its author has changed among its details. */
  settings?: DashboardSettings;
  components: DesignedBox[];
}

/** As it is drawn, also before anybody has chosen. */
export function colourOfLine({ line }: DesignedBox): string {
  return line?.colour ?? '#d5dde8';
}

export const DESIGNED_KEY = 101;

const first: Readonly<Design> = {
  name: 'My dashboard',
  width: 960,
  height: 840,
  grid: 10,
  cache: 6,
  periods: 0,
  isPreloaded: false,
  components: [
    { id: '10_1', left: 20, top: 10, width: 400, height: 40, text: 'My dashboard' },
    { id: '120_1', left: 20, top: 60, width: 180, height: 30 },
    { id: '140_1', left: 220, top: 60, width: 220, height: 30 },
    { id: '176_1', left: 20, top: 110, width: 920, height: 10 },
    { id: '155_1', left: 20, top: 130, width: 460, height: 330, indicators: [11, 14] },
    { id: '115_1', left: 500, top: 130, width: 210, height: 90 },
    { id: '115_2', left: 730, top: 130, width: 210, height: 90, indicators: [12] },
    { id: '170_1', left: 500, top: 240, width: 440, height: 220, text: 'Amount and target' },
    { id: '335_1', left: 20, top: 480, width: 920, height: 120, slides: [['115_3', '115_4'], ['10_2']] },
    { id: '115_3', left: 20, top: 480, width: 450, height: 90, indicators: [13] },
    { id: '115_4', left: 490, top: 480, width: 450, height: 90, indicators: [14] },
    { id: '10_2', left: 20, top: 500, width: 920, height: 40, text: 'Targets change in January' },
    { id: '110_1', left: 780, top: 60, width: 160, height: 30, text: 'Sales overview' },
    { id: '180_1', left: 20, top: 620, width: 920, height: 200, kind: 'BubblePack', text: 'Amount by region' },
  ],
};

/** A dashboard that people have designed, and the place of its group in the explorer. */
export interface Designed {
  key: number;
  group: number;
  design: Design;
}

/** The key of a dashboard that was never saved. */
export const NEW_KEY = -1;

const saved = new Map<number, Designed>();
/** Those that people have opened in the designer, each with what was changed since it was saved. */
const drafts = new Map<number, Designed>();
/** The drafts that nobody goes on with: all was saved, or given up. */
const left = new Set<number>();
/** The one that people work on: the latest request was about it. */
let open: Designed = { key: DESIGNED_KEY, group: 7, design: structuredClone(first) };

export const savedDesigns = (): readonly Designed[] => [...saved.values()];
export const savedWith = (key: number): Designed | undefined => saved.get(key);
export const opened = (): Readonly<Designed> => open;
export const draft = (): Design => open.design;
export const isSaved = (): boolean => JSON.stringify(saved.get(open.key)?.design) === JSON.stringify(open.design);

export function keep(designed: Designed): void {
  saved.set(designed.key, structuredClone(designed));
}

export function forget(key: number): void {
  saved.delete(key);
  drafts.delete(key);
}

/** Who saves it leaves it there. */
export function moveDraft(key: number, name: string, group: number): void {
  const draft = drafts.get(key);
  if (draft) Object.assign(draft, { group, design: { ...draft.design, name } });
}

/** From now on people design this one. */
export function openDesign(designed: Designed): void {
  open = structuredClone(designed);
  drafts.set(open.key, open);
  left.delete(open.key);
}

/** Whether there is such a dashboard. People find it as they have changed it. */
export function goOnWith(key: number): boolean {
  const changed = drafts.get(key);
  const asSaved = saved.get(key);
  if (changed) open = changed;
  else if (asSaved) openDesign(asSaved);
  left.delete(key);
  return Boolean(changed ?? asSaved);
}

export const isBeingDesigned = (key: number): boolean => drafts.has(key) && !left.has(key);

/** What was changed there is saved or given up. That only counts once people come back: they may stay after all. */
export function leaveDesign(key: number): void {
  left.add(key);
}

/** Without such a dashboard, people come to another one. */
export function comeBackTo(key: number): void {
  if (left.has(key)) drafts.delete(key);
  const [other] = savedDesigns();
  if (!goOnWith(key) && other) goOnWith(other.key);
}

export function replaceDesign(design: Design): void {
  openDesign({ ...open, design });
  keep(open);
}

/** A server that starts has one dashboard, as it was at first. */
export function beginAnew(): void {
  saved.clear();
  drafts.clear();
  left.clear();
  openDesign({ key: DESIGNED_KEY, group: 7, design: first });
  keep(open);
}

/** One that was never saved stays as it is. */
export function giveUpDraft(): void {
  openDesign(saved.get(open.key) ?? open);
}

export function componentWith(id: string): DesignedBox | undefined {
  return open.design.components.find((component) => component.id === id);
}
