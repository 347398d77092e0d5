/** Copies of components, on their dashboard or on another one. */
import { alone } from '../dashboards/chartLook';
import { nextId, typeOf } from './componentIds';
import { componentWith, type DesignedBox, draft, opened } from './design';
import { chartOfTable } from './drawnTables';
import { valuesBehind } from './formulaNames';
import { ADDRESS } from './links';
import { nameOf } from './metadata';
import { reachCopy } from './reach';
import { addBeside, slideOf } from './slideShows';
import { sourceOf } from './sources';
import { chartOfValue } from './values';

interface Copied {
  /** The key of their dashboard. */
  dashboard: number;
  boxes: readonly DesignedBox[];
  /** What the charts and views among them draw. */
  sources: readonly DesignedBox[];
  /** What their formulas know. */
  operands: readonly DesignedBox[];
}

let copied: Copied = { dashboard: 0, boxes: [], sources: [], operands: [] };

export function copy(boxes: readonly DesignedBox[]): void {
  copied = asTheyAre(boxes);
}

/** How far from another component one appears that would cover it. */
export const ASIDE = 20;

/** To the right of them and further down. The last one comes back. */
export function duplicate(boxes: readonly DesignedBox[]): DesignedBox | undefined {
  return addCopies(asTheyAre(boxes), ASIDE, ASIDE);
}

/** They begin there. The last one comes back. */
export function paste(left: number, top: number): DesignedBox | undefined {
  const corner = (side: 'left' | 'top') => Math.min(...copied.boxes.map((each) => each[side]));
  return addCopies(copied, left - corner('left'), top - corner('top'));
}

function asTheyAre(boxes: readonly DesignedBox[]): Copied {
  const sources = boxes.flatMap((each) => componentWith(sourceOf(each)) ?? []);
  return structuredClone({ dashboard: opened().key, boxes, sources, operands: valuesBehind([...boxes, ...sources]) });
}

function addCopies(
  { dashboard, boxes, sources, operands }: Copied,
  right: number,
  down: number,
): DesignedBox | undefined {
  const { components } = draft();
  const covers = (copy: DesignedBox) =>
    components.some((each) => !each.isHidden && each.left === copy.left + right && each.top === copy.top + down);
  if (boxes.some(covers)) return addCopies({ dashboard, boxes, sources, operands }, right + ASIDE, down + ASIDE);
  const added = new Map<DesignedBox, string>();
  const add = (original: DesignedBox, changes: Partial<DesignedBox>): DesignedBox => {
    const place = { left: original.left + right, top: original.top + down };
    const copy = { ...structuredClone(original), ...place, ...changes };
    components.push(copy);
    added.set(copy, original.id);
    return copy;
  };
  const values = new Map<string, DesignedBox>();
  const copyOfValue = (value: DesignedBox): DesignedBox => {
    const copy = values.get(value.id) ?? add(value, { id: nextId(115, components) });
    values.set(value.id, copy);
    return copy;
  };
  const copies = boxes.map((original) => {
    const type = typeOf(original.id);
    const source = sources.find(({ id }) => id === sourceOf(original));
    if (type === 115) return copyOfValue(original);
    if (source && type === 171) return add(original, { id: chartOfValue(copyOfValue(source).id) });
    if (source) return drawnAnew(original, add(source, { id: nextId(155, components), isHidden: true }).id, add);
    return add(original, { id: nextId(type, components) });
  });
  const isAtHome = dashboard === opened().key;
  const copiesOf = (id: string) => [...added].flatMap(([copy, original]) => (original === id ? copy.id : []));
  for (const [copy, original] of added) {
    if (isAtHome) reachCopy(original, copy.id, components);
    else forgetOthers(copy);
    if (copy.slides) copy.slides = copy.slides.map((slide) => slide.flatMap(copiesOf));
    const [show] = (isAtHome && slideOf({ id: original }, components)) || [];
    if (show && copiesOf(show.id).length === 0 && beginsOn(show, copy)) addBeside(original, copy.id, show);
  }
  if (!isAtHome) for (const operand of operands) bringAlong(operand);
  return copies.at(-1);
}

/** Out of sight, unless a value there is called so. */
function bringAlong(operand: DesignedBox): void {
  const { components } = draft();
  if (components.some((each) => typeOf(each.id) === 115 && nameOf(each) === nameOf(operand))) return;
  const copy = { ...structuredClone(operand), ...alone, id: nextId(115, components) };
  forgetOthers(copy);
  components.push(copy);
}

/** A table feeds one view or chart: a copy of that has a table of its own, out of sight. */
function drawnAnew(
  drawing: DesignedBox,
  table: string,
  add: (original: DesignedBox, changes: Partial<DesignedBox>) => DesignedBox,
): DesignedBox {
  const { feeder, chartBehind } = drawing;
  const chart = chartOfTable(table);
  if (!feeder) return add(drawing, { id: chart });
  const id = nextId(180, draft().components);
  return add(drawing, { id, feeder: table, ...(chartBehind && { chartBehind: { ...chartBehind, id: chart } }) });
}

function beginsOn(show: DesignedBox, { left, top }: DesignedBox): boolean {
  const right = left - show.left;
  const down = top - show.top;
  return right >= 0 && right < show.width && down >= 0 && down < show.height;
}

/** They are components of the dashboard that it comes from. */
function forgetOthers(copy: DesignedBox): void {
  Object.assign(copy, { reaches: undefined, spares: undefined, charted: undefined });
  if (copy.link?.on && copy.link.kind !== ADDRESS) copy.link = undefined;
}
