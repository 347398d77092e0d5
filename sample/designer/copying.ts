/** Copies of components, on their dashboard or on another one. */
import { nextId, typeOf } from './componentIds';
import { componentWith, type DesignedBox, draft, opened } from './design';
import { reachCopy } from './reach';

interface Copied {
  /** The key of their dashboard. */
  dashboard: number;
  boxes: readonly DesignedBox[];
  /** Of the charts among them. */
  tables: readonly DesignedBox[];
}

let copied: Copied = { dashboard: 0, boxes: [], tables: [] };

export function copy(boxes: readonly DesignedBox[]): void {
  copied = asTheyAre(boxes);
}

/** So far to the right and down. The last one comes back. */
export function duplicate(boxes: readonly DesignedBox[], aside: number): DesignedBox | undefined {
  return addCopies(asTheyAre(boxes), aside, aside);
}

/** They begin there. The last one comes back. */
export function paste(left: number, top: number): DesignedBox | undefined {
  const corner = (side: 'left' | 'top') => Math.min(...copied.boxes.map((each) => each[side]));
  return addCopies(copied, left - corner('left'), top - corner('top'));
}

function asTheyAre(boxes: readonly DesignedBox[]): Copied {
  const tables = boxes.flatMap(({ id }) => (typeOf(id) === 170 ? (componentWith(tableOfChart(id)) ?? []) : []));
  return structuredClone({ dashboard: opened().key, boxes, tables });
}

function addCopies({ dashboard, boxes, tables }: Copied, right: number, down: number): DesignedBox | undefined {
  const { components } = draft();
  const add = (original: DesignedBox, changes: Partial<DesignedBox> & Pick<DesignedBox, 'id'>): DesignedBox => {
    const added = { ...structuredClone(original), ...changes };
    components.push(added);
    if (dashboard === opened().key) reachCopy(original.id, added.id, components);
    else Object.assign(added, { reaches: undefined, spares: undefined }); // they name components of the other one
    return added;
  };
  const copies = boxes.map((original) => {
    const id = nextId(typeOf(original.id), components);
    const table = typeOf(id) === 170 && tables.find((each) => each.id === tableOfChart(original.id));
    if (table) add(table, { id: tableOfChart(id), isHidden: true });
    const place = { left: original.left + right, top: original.top + down };
    return add(original, { id, ...place, ...(original.slides && { slides: [[]] }) });
  });
  return copies.at(-1);
}

function tableOfChart(id: string): string {
  return id.replace('170_', '155_');
}
