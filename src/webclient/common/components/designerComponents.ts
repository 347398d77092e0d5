/** Placing and styling the components of the dashboard that is being designed. */
import type { StagePage } from '../../../page';
import { PLACES } from './componentSettings';

/** How the ids of these components begin. */
const SLIDE_SHOW = '335_';
const GROUP = '334_';
/** What the designer's own bars take of the screen. */
const BARS = { width: 420, height: 210 };

interface Box {
  left: number;
  top: number;
  width: number;
  height: number;
}
/** The properties of a component, each at the place that its type has for it. Those of lines and panels are one text. */
export type ComponentInfo = unknown[] & {
  /** Of slide shows, groups and what lies in them. */
  objectdata?: Box & { sGroup?: string };
};
/** What the designer knows of each component, by its id. */
export interface DesignedComponents {
  /** The dashboard's own entry is "Stage", with its size first: "1024x768". */
  INFO: Record<string, ComponentInfo | undefined>;
  /** What each goes together with, and lists for dialogs. */
  SYNC: { Variables?: string[]; [component: string]: unknown };
  /** Of rows of chronological tables, "Row" and their id. */
  FILTER: Record<string, string | undefined>;
  /** 1: it can't be moved. Who has no entry has no properties to show either. */
  BLOCKED: Record<string, number | undefined>;
}

/** Left and top that put a new component of this size in the middle of the open slide show, or of what is visible. */
export function getXYCenterDashboard(width: number, height: number): [left: number, top: number] {
  const { aCompsInfo, parent } = window as unknown as StagePage;
  const components = aCompsInfo?.INFO;
  const selected = (parent as unknown as StagePage).sWDComp ?? '';
  const slideShow = selected.startsWith(SLIDE_SHOW) ? components?.[selected]?.objectdata : undefined;
  const area = slideShow ?? visibleStage(components?.Stage?.[PLACES.stage.size]);
  return area ? [area.left + centred(width, area.width), area.top + centred(height, area.height)] : [0, 0];
}

/** What is larger than the area sticks out on both sides. */
function centred(length: number, area: number): number {
  return Math.floor(area / 2 - length / 2);
}

function visibleStage(size: unknown): Box | null {
  const [width, height] = String(size ?? '')
    .split('x')
    .map(Number);
  if (!width || !height) return null;
  return {
    left: 0,
    top: 0,
    width: Math.min(width, screen.availWidth - BARS.width),
    height: Math.min(height, screen.availHeight - BARS.height),
  };
}

/** Gives a component the style of another. Where several are styled or a group dissolves, it stays at its own height. */
export function setCSSMultisel(target: HTMLElement | null, source: HTMLElement | null): void {
  if (!target || !source) return;
  const { sCompOption, sDeletedCompId } = window as unknown as StagePage;
  const { zIndex } = target.style;
  target.style.cssText = source.style.cssText;
  if (zIndex && (sCompOption === 'multiselwizprops' || sDeletedCompId?.startsWith(GROUP))) target.style.zIndex = zIndex;
}
