/**
 * What a text that somebody has written may call: what leads to a dashboard, an analysis or a report, filters, or drills
 * into a value. The look of such a text can hide a question and spread its "Yes" over the window, so nothing here deletes,
 * stores, sends or changes a setting. What the client and the server paint may call more: `allowedCalls.ts`.
 */
import { type Occasion, readHandler } from './callText';

type Values = readonly unknown[];

const isStage = written(/^JOVREL_STAGE_\d+\.php$/);
const isSaved = written(/^(?:FAV|REP)[\w-]+$/);
/** The others in the page's form hold commands, or the sign-in's key. */
const isFieldOfFilter = written(/^param\w+$/);

const MAY_CALL: ReadonlyMap<string, (values: Values) => boolean> = new Map([
  ['Stage', ([address]: Values) => isStage(address)],
  ['FilterStage', ([target]: Values) => isStage(target) || isSaved(target)],
  ['OpenFav', () => true],
  ['OpenReport', () => true],
  ['MainMenu', isForReaders],
  ['UpdStage', ([field]: Values) => isFieldOfFilter(field)],
  ['setDimFilter', ([field]: Values) => isFieldOfFilter(field)],
  ['DDCell', () => true],
  ['DDRow', () => true],
  ['EASMenu', () => true],
  ['clickCellFill', () => true],
  ['executeHTMLClick', () => true],
]);

/** What opens, shows, prints, filters or goes back. */
const MENU_OPTIONS: Values = [
  // The dashboard to begin with, the one before this, this one anew, the portal; all filters, and none
  1, 2, 43, 41, 58, 59,
  // The explorer, with dashboards, analyses and databases; a new analysis or report
  3, 28, 48, 4, 55, 54,
  // Paper and files
  19, 7, 8, 9, 26, 45, 46,
  // Help, its films, what the figures mean, and about the client
  16, 25, 24, 17,
];
const isSavedInMenu = written(/^(?:FAV_DASH|FAV_OPEN|REP_OPEN)_\d+$/);

/** With a second value, the designer would load a dashboard again without its changes. */
function isForReaders([option, ...others]: Values): boolean {
  return others.length === 0 && (MENU_OPTIONS.includes(option) || isSavedInMenu(option));
}

/** Nothing of a text's action runs where it has any other call, or can't be read. */
export function mayStandInText(action: string): boolean {
  try {
    return readHandler(action).calls.every(({ name, values }) =>
      MAY_CALL.get(name)?.(values.map((value) => value(NOT_YET_PRESSED))),
    );
  } catch {
    return false;
  }
}

/** What a press brings and the page holds by then is not known yet, and fits none of the patterns here. */
const NOT_YET_PRESSED: Occasion = {
  event: new Event('click'),
  element: document.createElement('b'),
  syncf: '\0',
  markupOf(id) {
    if (!id.endsWith('_Filter')) throw new Error(`${id} may hold fields of the page.`); // the others are texts
    return '\0';
  },
};

function written(pattern: RegExp): (value: unknown) => boolean {
  return (value) => typeof value === 'string' && pattern.test(value);
}
