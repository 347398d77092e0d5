/** Changes one dimension in the master filter that the dashboard posts, and applies it. */
import { page } from '../../../page';
import { componentOf } from '../../common/components/componentIds';
import { fieldWithId, setFieldValue } from '../../common/elements';
import { isSet } from '../../common/values/flags';
import { parentPage } from '../../common/windows/parentPage';
import type { Key } from '../../data/catalogue/cubes';
import '../../data/filterText/dimensions';
import { fieldsOfEntries, hasMasterFilter } from '../../data/masterFilter/entries';
import { clickAllInPanel, removerMasterFilterElement } from '../../data/masterFilter/removal';
import '../../data/stageState/components';
import { applyChoice } from '../../stage/choices/applyChoice';
import { asOneChoice } from '../../stage/choices/openChoices';
import { loadAfterCommands } from '../../stage/posts/wholeStage';
import { UpdStageSync } from '../../stage/rowFilters/clickedRow';
import '../../table/model/table/filterPanel';
import { updateLevelWheel } from './levelWheel';

declare module '../../../page' {
  interface PageState {
    /** How long an export waits for maps after the dashboard has loaded. */
    waitAditionalTimeForRender?: number | string;
  }
}

/** Cube, dimension, filter text and the field of the component that chose it. */
type Entry = string[];

/**
 * "XWSREMOVE" takes the dimension's choice back. Without `apply` the change is only noted; `writesTable` notes it in the
 * table that chose, too.
 */
export function setMFAutDim(...change: Parameters<typeof changeEntry>): void {
  asOneChoice(() => changeEntry(...change));
}

function changeEntry(
  cube: Key,
  dimension: Key,
  filter: string,
  description: string,
  apply: unknown = true,
  writesTable: unknown = false,
): void {
  const field = fieldWithId('MasterFilter') ?? fieldWithId('MasterFilterSyncAut');
  if (!field) return;
  const entries = fieldsOfEntries(field.value);
  const entry = entries.find((fields) => fields[0] === String(cube) && fields[1] === String(dimension));
  const component = entry && chooserOf(entry, entries);
  const table = component?.startsWith('TD') ? componentOf(component) : undefined;
  const packed = [cube, dimension, filter].join('_XWSep2_');
  if (component && table && isSet(writesTable)) setFieldValue(component, packed);
  if (table && isSet(apply) && hasMasterFilter()) {
    removerMasterFilterElement(cube, dimension, filter, description);
    return;
  }

  const changed = [String(cube), String(dimension), filter, ...(entry ? [component ?? entry[3] ?? ''] : [])];
  if (entry) entries[entries.indexOf(entry)] = changed;
  else entries.push(changed);
  if (table) {
    // Beside an entry from another dashboard, the table's own may stand.
    const same = entries.filter((fields) => [0, 1, 3].every((index) => fields[index] === changed[index]));
    for (const fields of same) fields[2] = filter;
  }
  field.value = entries.map((fields) => fields.join('_XWDim_')).join('_XWSep_');
  if (!isSet(apply)) return;
  if (component && table) {
    const chosen = entries.filter((fields) => fields[3] === component);
    updateLevelWheel(table, dimension);
    UpdStageSync(table, component, chosen.map((fields) => fields.slice(0, 3).join('_XWSep2_')).join('_XWSep_'));
  } else {
    applyToDashboard(cube, dimension, filter, description, changed[3]);
  }
}

/**
 * The field of the component that chose. A dashboard may have taken the entry over from another one: then the table
 * counts only if it has chosen the same dimension here, too.
 */
function chooserOf(entry: Entry, entries: readonly Entry[]): string | undefined {
  const [cube, dimension, , chooser = ''] = entry;
  const [table = '', stage] = chooser.split('_');
  if (!table.startsWith('TD') || stage === String(page.nAuxStage)) return chooser;
  const other = entries.find((fields) => fields !== entry && fields[3]?.startsWith(`${table}_`));
  return other?.[0] === cube && other?.[1] === dimension ? `${table}_${page.nAuxStage}_Filter` : undefined;
}

function applyToDashboard(cube: Key, dimension: Key, filter: string, description: string, component = ''): void {
  const field = `paramDim_${cube}_${dimension}`;
  const write = () => {
    setFieldValue(field, page.bOffline ? filter : page.sDIC + filter);
    setFieldValue(`Desc${field}`, description);
  };
  if (!fieldWithId(field) && isPanel(component, cube) && clickAllInPanel(`SH${component}`, cube, dimension)) return;
  if (hasMasterFilter()) {
    write();
    removerMasterFilterElement(cube, dimension, filter, description);
    return;
  }
  applyChoice({
    change: field,
    applies: 'now',
    write,
    askServer({ takeBack }) {
      handOverMaps();
      loadAfterCommands(takeBack);
    },
  });
}

/** Whether the component lists the members of several dimensions of the cube. */
function isPanel(component: string, cube: Key): boolean {
  const isOfSeveral = component.startsWith(`paramDim_${cube}_`) && component.split('_').length > 3;
  return isOfSeveral && page.aDimColDataTableFilter[`SH${component}`] !== undefined;
}

/** The marker maps are to look the same when the dashboard has loaded again. A page around it may wait for them. */
function handOverMaps(): void {
  const maps = Object.entries(page.aGoogleMapConfig).map(([key, settings]) => JSON.stringify({ ...settings, key }));
  setFieldValue('mapCurrentConfig', maps.join('_MapConfigItem_'));
  const waiting = parentPage()?.document.getElementById('waitAditionalTimeForRender') as HTMLInputElement | null;
  if (waiting && page.waitAditionalTimeForRender !== undefined) {
    waiting.value = String(page.waitAditionalTimeForRender);
  }
}
