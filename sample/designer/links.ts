/** What buttons and values lead to, and what buttons do with other components. */
import type { DesignedBox } from './design';

export interface Link {
  /** The client numbers the kinds, for values otherwise than for buttons. */
  kind: number;
  /** The key of what it leads to, or what it does with the components: an operand, dimensions, columns. */
  target: string;
  /** The components that it acts on, "155_1,115_2", or the definition of an internet address. */
  on?: string;
}

export const OPERAND = 10;
export const DIVISOR = 11;
export const ADDRESS = 20;
export const PERIOD_KIND = 13;
export const SPREADSHEET = 14;
export const TAB = 15;
export const HIDE_OR_SHOW = 16;
export const DIMENSIONS = 21;
export const COLUMN_LIST = 22;
export const ROW_LIST = 23;
export const COLUMNS = 24;
/** They belong to other products, which this server doesn't have. */
const OF_OTHERS = [17, 18, 19];

const SEPARATOR = '_XWSep_';

const readers: Partial<Record<string, (value: string) => Link>> = {
  /** "0,12" */
  LINK(value) {
    const [kind = '', ...target] = value.split(',');
    return { kind: Number(kind), target: target.join() };
  },
  /** "20_XWSep_0_XWSep_https://example.com_XWSep2_More"; some kinds have nothing in the middle. */
  ENLCOMP(value) {
    const [kind, ...rest] = value.split(SEPARATOR);
    const on = rest.pop() ?? '';
    return { kind: Number(kind), target: rest[0] ?? '', on };
  },
  /** "21_XWSep_155_1_XWSep_3_2,3_3": the table comes first. */
  ENLSCOM(value) {
    const [kind, on = '', target = ''] = value.split(SEPARATOR);
    return { kind: Number(kind), target, on };
  },
  OPE: (value) => withOperand(OPERAND, value),
  OPD: (value) => withOperand(DIVISOR, value),
};

function withOperand(kind: number, value: string): Link {
  const [target = '', on = ''] = value.split(SEPARATOR);
  return { kind, target, on };
}

/** What the command makes of a component, if it is about this. */
export function linkFrom(option: string, value: string): Link | undefined {
  return readers[option]?.(value);
}

/** People learn that nothing has come of it. */
export function isUnknownHere({ kind }: Link): boolean {
  return OF_OTHERS.includes(kind);
}

/** The buttons of these kinds that act on a component. */
export function buttonsFor(id: string, kinds: readonly number[], all: readonly DesignedBox[]): DesignedBox[] {
  return all.filter(({ link }) => link && kinds.includes(link.kind) && link.on?.split(',').includes(id));
}
