/** Tasks of the project manager, which belong to a value or to the repository. */

import { page } from '../../../page';
import { askToDelete } from '../../common/dialogs/askToDelete';
import { fromThisPage } from '../../common/requests/addresses';
import { windowName } from '../../common/windows/windowName';
import { ALL_PERIODS, readClickedValue } from '../../data/clickedValue';
import '../../data/stageState/userValues';
import '../../stage/lifeCycle/thisStage';
import { postIntoUpdateFrame } from '../../stage/posts/updateFrame';
import { isValueCell } from '../clickedPlace';
import '../clickState';
import { labelOf } from './savedNames';

const REPOSITORY = '-1';
const NO_DATE = '9999-99-99';
const WINDOW = 'width=600,height=450,menubar=no,toolbar=no,status=no,resizable=yes,scrollbars=yes,location=no';

/** A choice is "BPM_NEW_" and what the task is for, or "BPM_EDIT_" or "BPM_DEL_", more of its place, and its key. */
export function ProcessBPM(choice: string): void {
  const [, verb, ...parts] = choice.split('_');
  const p = parts.at(-1) ?? '';
  if (verb === 'NEW') openTask(newTask(parts.join('_')));
  if (verb === 'EDIT') openTask({ a: '1', p });
  if (verb !== 'DEL') return;
  askToDelete(nameOf(choice), () =>
    postIntoUpdateFrame(`${page.jsDir}bpm/bpmMain.php?${new URLSearchParams({ a: '7', p })}`, {
      expects: 'confirmation',
    }),
  );
}

/** The entry that deletes a task has its name. The lists are those of the owner, or of one cell in a table. */
export function getBPMName(key: string, owner: string | number, cell: string | -1): string {
  const [keys, labels] = tasksOf(owner, cell);
  return labelOf(key, entryOf(keys, 2), entryOf(labels, 3));
}

/** The menu that the server has made for these tasks, if any. */
export function tasksOf(owner: string | number, cell: string | -1): [keys: unknown, labels: unknown] {
  const menuIn = (menus: unknown): unknown => {
    const ofOwner = entryOf(menus, owner);
    return cell === -1 ? ofOwner : entryOf(ofOwner, cell);
  };
  return [menuIn(page.aKeysBPM), menuIn(page.aNamsBPM)];
}

function entryOf(list: unknown, key: string | number): unknown {
  return Reflect.get(Object(list), key);
}

function openTask(query: Record<string, string>): void {
  const address = `${page.jsDir}bpm/bpmContainer.php?${new URLSearchParams(query)}&_child=:child:`;
  window.open(fromThisPage(address), windowName(), WINDOW);
}

/** Of a cell in a table the owner is the cell, else a value cell or the repository. */
function newTask(owner: string): Record<string, string> {
  const task = { a: '0', p: '0', i: '', e: '-1', c: '', fi: NO_DATE, ff: NO_DATE, m: '' };
  if (owner === REPOSITORY) return task;
  const { indicator, period, start, end } = readClickedValue(page.EASMD);
  if (period !== ALL_PERIODS) Object.assign(task, { fi: start, ff: end });
  const place = isValueCell(owner) ? { c: owner } : { i: owner, c: page.IdTD };
  return { ...task, ...place, e: String(page.nAuxStage), m: `${page.EASCube}|${indicator}` };
}

function nameOf(choice: string): string {
  const place = choice.slice('BPM_DEL_'.length, choice.lastIndexOf('_'));
  if (place === REPOSITORY) return getBPMName(choice, '0', -1);
  if (isValueCell(place)) return getBPMName(choice, place, -1);
  return getBPMName(choice, page.ev_id_Table.replace('Table', ''), place);
}
