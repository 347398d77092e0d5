/**
 * Filters whose members stand on the dashboard, and that depend on each other: country, region, city. A click in one
 * leaves in the others only the members that go with what is ticked. The page brings along which members belong together.
 */
import { page } from '../../../page';
import { addActions } from '../../common/actions/allowedCalls';
import { runClickOf } from '../../common/actions/painted';
import { GetElementWithId, setFieldValue } from '../../common/elements';
import '../../common/texts/table';
import type { Key } from '../../data/catalogue/cubes';
import { NO_FILTER } from '../../data/filterText/terms';
import { asOneChoice } from '../../stage/choices/openChoices';
import { takeBackChoice } from '../../stage/masterFilter/takenBackFilters';
import { checkDimListValues } from './permanentList';
import {
  filterOf,
  getDimsChecked,
  hideAllAutomaticDims,
  type Selected,
  showAllAutomaticDims,
  showAllAutomaticDimsParents,
  showMembers,
  showOneByOneAutomaticDims,
  showOneByOneAutomaticDimsParents,
} from './shownMembers';
import { showTicks } from './shownTicks';
import type { FilterNumber } from './tickBoxes';

declare module '../../../page' {
  interface PageState {
    /** The keys of the dimensions whose filters depend on each other, from the widest to the narrowest. */
    FDimSync?: readonly Key[];
    /** The names of these dimensions. */
    FDimDesc?: Record<string, string>;
  }
}

/** The box of a member, or of all of them, was clicked: "Data1_3", "DataAll1". */
export function checkDimList(boxId: string): void {
  const [isChanged, automatic, apply, cell, box, filter] = checkDimListValues(boxId);
  if (!isChanged || !apply) return;
  asOneChoice(() => {
    if (automatic === '1') {
      const cube = apply.getAttribute('cubeK') ?? 0;
      const dimension = apply.getAttribute('dimK') ?? 0;
      const selected = getDimsChecked(cube, dimension, filter);
      const clicked = [cube, dimension, box?.value ?? '', filter, cell === null, selected] as const;
      AutomaticLoadDimsParents(...clicked);
      AutomaticLoadDimsSons(...clicked);
      if (selected[0] === NO_FILTER) showMembers(filter, () => true);
    }
    runClickOf(apply);
  });
}
addActions({ checkDimList });

/**
 * Narrower dimensions go back to all members, and show those that belong to what is selected here and further up. Where
 * none belong to it, they keep their choice. Answers with the keys of these dimensions.
 */
export function AutomaticLoadDimsSons(
  cube: Key,
  dimension: Key,
  _clicked: string,
  _filter: FilterNumber,
  areRows: boolean,
  selected: Selected,
): string {
  const lists = page.FDimSons?.[dimension] ?? {};
  const [first = ''] = selected;
  const ancestors = widerThan(dimension).join('_XWSep_');
  for (const son of Object.keys(lists)) {
    const filter = filterOf(cube, son);
    if (filter === undefined) continue;
    const place = [filter, tagOf(areRows), areRows] as const;
    if (first !== NO_FILTER && selected.length < 2 && !lists[son]?.[first]) {
      hideAllAutomaticDims(...place);
      continue;
    }
    setMarkAllOptionDim(filter);
    if (first === NO_FILTER) showAllAutomaticDims(...place, dimension, son);
    else showOneByOneAutomaticDims(...place, dimension, son, first, selected.join('_XWSep_'), ancestors);
  }
  return Object.keys(lists).join();
}

/** Wider dimensions show the members that have something selected below them. Answers with their keys. */
export function AutomaticLoadDimsParents(
  cube: Key,
  dimension: Key,
  _clicked: string,
  _filter: FilterNumber,
  areRows: boolean,
  selected: Selected,
): string {
  const parents = widerThan(dimension);
  const [first = ''] = selected;
  for (const parent of parents) {
    if (!page.FDimSons?.[parent]) return '';
    const filter = filterOf(cube, parent);
    if (filter === undefined) continue;
    const place = [filter, tagOf(areRows), areRows, parent, dimension] as const;
    if (first === NO_FILTER) {
      setMarkAllOptionDim(filter);
      showAllAutomaticDimsParents(...place);
    } else showOneByOneAutomaticDimsParents(...place, first, selected.join('_XWSep_'));
  }
  return parents.join();
}

/** Chooses all members of a filter, without applying that. */
export function setMarkAllOptionDim(filter: FilterNumber): void {
  const apply = GetElementWithId(`IAFD_${filter}`);
  const dimension = apply?.getAttribute('dimK') ?? '0';
  const field = `paramDim_${apply?.getAttribute('cubeK') ?? 0}_${dimension}`;
  const name = page.FDimDesc?.[dimension];
  takeBackChoice(field, () => {
    setFieldValue(field, NO_FILTER);
    if (name !== undefined) setFieldValue(`Desc${field}`, `${page.ML[333]} ${name}`);
  });
  showTicks(filter, field);
}

/** The dimensions further up, the nearest first. */
function widerThan(dimension: Key): string[] {
  const chain = (page.FDimSync ?? []).map(String);
  const place = chain.indexOf(String(dimension));
  return (place < 0 ? chain : chain.slice(0, place)).reverse();
}

/** The markup of a member: a row, or a cell of the one row that there is. */
function tagOf(areRows: boolean): string {
  return areRows ? 'tr' : 'td';
}
