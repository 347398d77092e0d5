/** The template that is being made: a layout of columns for analyses of any indicator. */
import { page } from '../../../page';
import '../../common/valuesOfEveryPage';

/** By which key, from when to when, whether the table's dates hold, and by which key and how many it is moved. */
export type OwnPeriod = string[];

declare module '../../../page' {
  interface PageState {
    /** The step that shows, 1 to 5. */
    no_step: number;
    /** The number of dimensions, as it was typed when the person went on from it. */
    dims: string;
    /** What the columns are, as the template has them. A deleted one leaves its place empty, here and among the cells. */
    cols_ret: string[];
    cols: (HTMLTableCellElement | null)[];
    /** The id of the cell whose column is being edited. */
    active_col: string;
    /** The formula for the next calculated column: its kind, name, formula and format. Empty when there is none. */
    Params_ret: string[];
    /** The period for the next column that has its own. */
    Params_Per_ret: OwnPeriod;
    /** Users that the server's page wants chosen. */
    users_selected: (string | number)[];
    /** Width and height of the window, and of the frame that the wizard may run in. */
    aOriginalSizes: readonly [window: readonly [number, number], frame: readonly [number, number]];
  }
}
page.no_step ??= 1;
page.dims ??= '';
page.cols_ret ??= [];
page.cols ??= [];
page.active_col ??= '';
page.Params_ret ??= [];
page.Params_Per_ret ??= tablePeriod();
page.users_selected ??= [];
page.aOriginalSizes ??= [
  [760, 390],
  [460, 280],
];

/** A column's own period before anybody has set it: that of the table. */
export function tablePeriod(): OwnPeriod {
  return ['-1', '', '', '1', '-1', '0'];
}

export function numberOfDimensions(): number {
  return Number.parseInt(page.dims, 10) || 0;
}

/** A field of the wizard's form. Lists whose choice is posted as a list end with brackets. */
export function formField<Field extends HTMLInputElement | HTMLSelectElement = HTMLInputElement>(
  name: string,
): Field | null {
  const fields = document.forms.namedItem('New_Ana_Template')?.elements;
  const found = fields?.namedItem(name) ?? fields?.namedItem(`${name}[]`) ?? document.getElementById(name);
  return found as Field | null;
}

export function isTicked(id: string): boolean {
  const box = document.getElementById(id);
  return box instanceof HTMLInputElement && box.checked;
}

export function show(id: string, isShown: boolean): void {
  const element = document.getElementById(id);
  if (!element) return;
  element.hidden = false; // the page may begin with it hidden
  element.style.display = isShown ? '' : 'none';
}
