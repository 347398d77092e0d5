/** The step that asks for the dimensions. */
import { type NewAnalysisListPage, page } from '../../../page';
import {
  answer,
  chosenBefore,
  DIMENSION_FILTER,
  field,
  fitSearchBox,
  fitStep,
  guardBackspace,
  isFor,
  label,
  nameWindow,
  withoutAmpersands,
} from './step';

declare module '../../../page' {
  interface PageState {
    /** The options of the lists, offered ones and chosen ones. */
    html_Dims?: string;
    html_Dims_Sel?: string;
  }
}

/** The server's page may have lists of its own. */
const lists = window as unknown as NewAnalysisListPage;

export function Start(): void {
  const { 69: ok, 70: cancel, 89: newAnalysis, 171: next, 174: back, 177: comment, 178: step } = page.ML;
  const isLast = isFor(DIMENSION_FILTER);
  nameWindow();
  label({ lbModule: newAnalysis, lbStep: step, lbComent: isLast ? comment.replace(next, ok) : comment });
  label({ botBack: back, botOK: isLast ? ok : next, botCancel: cancel });
  fitStep({ window: 425, dialog: 355, buttonsInApp: 350 });
  lists.NewDivs(page.html_Dims ?? '', page.html_Dims_Sel ?? '');
  fitSearchBox();
  guardBackspace();
}

/** Whether the page may post its form: back always, on only with a dimension. */
export function On_Ok(): boolean {
  const action = document.forms.namedItem('New_Ent_Ana')?.getAttribute('action') ?? '';
  if (!action.includes('new_ent_ana_4.php')) return true;
  const keys = chosenDimensions();
  const written = field('Dimensions');
  if (!keys || !written) return false;
  written.value = keys;
  return true;
}

export function OnNext(): void {
  const Dimensions = chosenDimensions();
  if (!Dimensions) return;
  const before = chosenBefore('Cube', 'sReportType', 'bShowBtBack', 'Period', 'paramDate_1');
  answer(4, { ...before, Dimensions, DimsNames: withoutAmpersands(lists.getSelectedNames('|')) });
}

export function OnPrevious(): void {
  answer(2, chosenBefore('Cube', 'sReportType', 'bShowBtBack', 'Period', 'paramDate_1'));
}

function chosenDimensions(): string {
  const keys = lists.getSelectedValues(true, '|');
  if (!keys) alert(page.ML[179]);
  return keys;
}
