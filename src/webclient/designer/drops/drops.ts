/** What is dragged from the trees onto a component changes what that shows: an indicator, a period or a dimension. */
import { page } from '../../../page';
import {
  FT_ANF,
  FT_BANNER,
  FT_CELDAPLUS,
  FT_DIMENSION,
  FT_GAUGE,
  FT_MAP,
  FT_PHYS_TABLE,
  FT_PROGRESSBAR,
  FT_SPINPERIODO,
} from '../../common/components/componentTypes';
import { getFT_Component } from '../../common/components/designedIds';
import { readablePage } from '../../common/windows/otherPages';
import { parentPage } from '../../common/windows/parentPage';
import '../../common/texts/table';
import { GetPeriodDrop } from '../../menus/columnDialogs/droppedPeriod';
import { StgParams } from '../channel/commands';
import type { Continuation } from '../dialogs/continuation';
import { typeIn } from '../layout/components';
import { componentUnderPointer } from './underPointer';

interface Kind {
  /** The types of components that show such a thing. */
  types: readonly number[];
  title: () => string;
  /** Whether a dialog has opened, which goes on. */
  drop: (dropped: Dropped) => boolean;
}

interface Dropped {
  component: string;
  /** What stands behind the word. */
  fields: readonly string[];
  title: string;
  /** The component shows what it gets. The server is told in any case. */
  fits: 0 | 1;
  continuation: Continuation | null;
}

type PeriodKept = readonly [
  take: typeof cb_mayAddMisc_wdDragdropToolbar,
  title: string,
  component: string,
  fits: 0 | 1,
  continuation: Continuation | null,
];

/** Whoever dropped something may still learn that it was refused. */
type DropAnswer = (isRefused: true | undefined, continuation: Continuation) => void;

const LET_GO = 1;
const ALL_PERIODS = '-99';
const BETWEEN = '_XWSep_';

const WITH_VALUES = [FT_CELDAPLUS, FT_PHYS_TABLE, FT_PROGRESSBAR, FT_GAUGE, FT_BANNER];
const period: Kind = {
  types: [...WITH_VALUES, FT_ANF, FT_SPINPERIODO, FT_MAP],
  title: () => page.ML[301],
  drop: dropPeriod,
};
const KINDS: Readonly<Record<string, Kind | undefined>> = {
  IND: {
    types: WITH_VALUES,
    title: () => page.ML[126],
    drop: ({ component, fields: [, indicator = ''], fits }) => send(component, 'Indicator', indicator, fits),
  },
  PER: period,
  PED: period,
  DIM: {
    types: [FT_ANF, FT_DIMENSION, FT_MAP],
    title: () => page.ML[39],
    drop: ({ component, fields: [cube, dimension] }) => send(component, 'Dimension', `${cube},${dimension}`, 1),
  },
};

export function takesDrops(type: number): boolean {
  return Object.values(KINDS).some((kind) => kind?.types.includes(type));
}

/**
 * Phase 1 changes the component under the pointer. Before that the title around says what a drop would do, and true
 * refuses it.
 */
export function mayAddMisc(
  phase: number | string,
  value: string,
  continuation: Continuation | null,
): boolean | undefined {
  const element = componentUnderPointer();
  return element ? dropOn(getFT_Component(element.id), phase, value, continuation) : undefined;
}

export function dropOn(
  component: string,
  phase: number | string,
  value: string,
  continuation: Continuation | null = null,
): boolean | undefined {
  const [word = '', ...fields] = value.split(',');
  const kind = KINDS[word];
  const fits = kind?.types.includes(typeIn(component)) ? 1 : 0;
  const title = kind && fits ? kind.title() : document.title;
  if (Number(phase) !== LET_GO) {
    showTitle(title);
    return !fits;
  }
  const isAsking = kind?.drop({ component, fields, title, fits, continuation });
  if (!isAsking) showTitle(document.title);
  return undefined;
}

/** The tree says a day, or only which kind of period: then people are asked for its dates. */
function dropPeriod({ component, fields: [data = ''], title, fits, continuation }: Dropped): boolean {
  if (data === ALL_PERIODS) return send(component, 'Date', `${ALL_PERIODS}${BETWEEN}0`, fits);
  if (/Current|Range/.test(data)) {
    const kept: PeriodKept = [cb_mayAddMisc_wdDragdropToolbar, title, component, fits, continuation];
    GetPeriodDrop(data, '', 'Date', component, kept);
    return true;
  }
  const [, key = '', date = ''] = data.split(BETWEEN);
  return send(component, 'Date', `${key}${BETWEEN}${date}`, fits);
}

/** Without an answer the drop is refused, late as it is. */
export function cb_mayAddMisc_wdDragdropToolbar(answer: string | null, kept: readonly unknown[]): void {
  const [, title, component, fits, continuation] = kept as PeriodKept;
  if (answer === null) {
    const around = parentPage();
    if (around) around.document.title = title;
  } else {
    const [, key = '', start = '', end = ''] = answer.split(BETWEEN);
    send(component, 'Date', [key, start, end].join(BETWEEN), fits);
    showTitle(document.title);
  }
  if (continuation) (continuation[0] as DropAnswer)(answer === null || undefined, continuation);
}

function send(component: string, option: string, value: string, shows: 0 | 1): false {
  StgParams(component, option, value, shows);
  return false;
}

function showTitle(title: string): void {
  const top = readablePage(window.top);
  if (top) top.document.title = title;
}
