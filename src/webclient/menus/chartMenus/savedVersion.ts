/** The part of a chart's menu that saves a person's own version of its table, or goes back to an earlier one. */
import { page } from '../../../page';
import { fieldWithId } from '../../common/elements';
import { choice, type MenuEntry } from '../../common/menus/entries';
import '../../common/texts/table';
import { GetStageKey } from '../../stage/lifeCycle/stageNumber';
import '../../stage/lifeCycle/thisStage';

type Command = 'original' | 'restore' | 'save';

/** By what the server's page says of the table: it was changed since it was saved, a saved version exists, or both. */
const OFFERED: Readonly<Record<string, readonly Command[]>> = {
  RS: ['restore', 'save'],
  RoRS: ['original', 'restore', 'save'],
  Ro: ['original'],
  R: ['restore'],
};

export function savedVersionEntries(tableId: string): MenuEntry[] {
  const { 51: restore, 90: save, 402: original } = page.ML;
  const stage = GetStageKey();
  const component = `${tableId}_${stage > 0 ? stage : page.nAuxStage}`;
  const entries = {
    original: choice(`Delete,${component}`, original),
    restore: choice(`1,${component}`, restore),
    save: choice(`Save,${component}`, save),
  };
  const state = fieldWithId(`${tableId}Menu`)?.value ?? '';
  return (OFFERED[state] ?? []).map((command) => entries[command]);
}
