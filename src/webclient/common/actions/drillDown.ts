/** Drills that start elsewhere than on a painted element: on a chart point, a gauge needle, an item of a view, a menu. */
import { page, pageWith, type StagePage } from '../../../page';
import { call } from '../attempt';
import { GetElementWithId } from '../elements';
import { failureLine, logCaught } from '../log';
import { hasDesignerScripts } from '../pageKind';
import { stagePage } from '../requests/stagePages';
import { addActions, runCalls } from './allowedCalls';
import { type Call, readCalls, readFirstCall } from './callText';
import { readAction } from './drillText';
import { runClickOf } from './painted';
import '../valuesOfEveryPage';

const stage = window as unknown as StagePage;

declare module '../../../page' {
  interface PageState {
    /** The last click was on a point of a chart: an analysis that it opens shows a chart too. */
    bDrillChart: boolean;
  }
}
page.bDrillChart ??= false;
document.addEventListener('click', () => (page.bDrillChart = false), true); // before what is clicked sets it

/** A text that makes one of these calls runs only that, the first of them here; any other text runs whole. */
const MAIN_CALLS = [
  'FilterStage',
  'UpdStageSync',
  'DDRow',
  'DDCell',
  'EASMenu',
  'TDRowEAS',
  'TDRowGraph',
  'setDimFilter',
  'setFilterMap',
];

addActions({
  executeHTMLClick,
  'oXylarMaps.RemoveFilterOnMap': (id: string) => {
    const map = stage.oXylarMaps?.[id];
    if (!map) throw new Error(`There is no map ${id} on this page.`);
    map.RemoveFilterOnMap();
  },
});

/** Runs the drill text of a clicked item, in whichever of its forms the item carries it. */
export function executeDrillDown(text: string | null | undefined, event?: Event): void {
  const inFullScreenChart = stage.sExecutingClickOnChart?.includes('graphCont_');
  if (!text || hasDesignerScripts() || inFullScreenChart) return;
  page.bDrillChart = true;
  try {
    const { onclick = '', syncf } = readAction(text);
    const action = repairApostrophes(onclick);
    runCalls(mainCall(action) ?? readCalls(action), { event, syncf });
  } catch (error) {
    logCaught('Error, function:executeDrillDown,  ', error);
  }
}

/** Runs the click of the element that shows a variable of the stage. */
export function executeHTMLClick(variable: string): void {
  try {
    const position = page.ccVariables.indexOf(`[${variable}]`);
    const id = stage.aCoM?.[position];
    const table = id && GetElementWithId(id)?.querySelector('table');
    if (table) runClickOf(table);
  } catch (error) {
    call(window, { myLog: [failureLine('Error, function(executeHTMLClick),  ', error)] });
  }
}

/** Opens the stage that was chosen in a menu of linked stages. */
export function MoveToStage(key: string | number): void {
  pageWith<StagePage>(window, 'Stage')?.Stage?.(stagePage(key));
}

/** What the server wrote around the call, such as `return false`, need not be readable. */
function mainCall(action: string): Call[] | undefined {
  for (const name of MAIN_CALLS) {
    const start = action.search(new RegExp(`\\b${name}\\d*\\(`));
    if (start >= 0) return [readFirstCall(action.slice(start))];
  }
  return undefined;
}

/** Two kinds of texts carry apostrophes that would end a quoted argument too early. */
function repairApostrophes(text: string): string {
  const mapArgument = text.indexOf(",'MapReg");
  const member = text.lastIndexOf('].[', mapArgument) + 3;
  const memberEnd = text.indexOf('_XWSDSS_', member);
  if (mapArgument > 0 && member > 3 && memberEnd > 0)
    return text.slice(0, member) + text.slice(member, memberEnd).replace(/\\?'/g, "\\'") + text.slice(memberEnd);
  // A row's call that was escaped as a whole, its texts twice.
  if (/\bTDRow(?:EAS)?\(/.test(text) && text.includes("\\\\'"))
    return text.replace(/\\(\\)?'/g, (_, inText: string | undefined) => (inText ? "\\'" : "'"));
  return text;
}
