/** The step that asks for the indicators; for a concept, for its attributes too. */
import { type NewAnalysisListPage, page } from '../../../page';
import { isSet } from '../../common/values/flags';
import type { Key } from '../../data/catalogue/cubes';
import {
  answer,
  BANNER,
  CHRONOLOGICAL_TABLE,
  chosen,
  chosenBefore,
  field,
  fitSearchBox,
  fitStep,
  GAUGE,
  guardBackspace,
  isConcept,
  isFor,
  label,
  nameWindow,
  PROGRESS_BAR,
  show,
  withoutAmpersands,
  withPartOfBar,
} from './step';

declare module '../../../page' {
  interface PageState {
    /** The options of the lists, offered ones and chosen ones. */
    html_Inds?: string;
    html_Inds_Sel?: string;
    /** Of what a concept offers, the indicators have an entry; the others are attributes. */
    array_attr?: Readonly<Record<Key, unknown>>;
  }
}

/** The server's page may have lists of its own. */
const lists = window as unknown as NewAnalysisListPage;

export function Start(): void {
  const { ML } = page;
  const texts = isConcept() ? { lbStep: ML[639], lbComent: ML[638] } : { lbStep: ML[181], lbComent: ML[180] };
  nameWindow();
  label({ lbModule: ML[89], ...texts });
  if (isFor(PROGRESS_BAR)) label({ lbStep: withPartOfBar(ML[589]) });
  label({ botBack: ML[174], botOK: page.sLogginFrom === 'appEASOffline' ? ML[171] : ML[69], botCancel: ML[70] });
  fitButtons();
  fitStep({ window: 425, dialog: 355, buttonsInApp: 350 });
  lists.NewDivs(page.html_Inds ?? '', page.html_Inds_Sel ?? '');
  fitSearchBox();
  guardBackspace();
}

/** Some components take indicators of several models, and a progress bar takes two selections. */
function fitButtons(): void {
  const { 169: model, 171: next } = page.ML;
  if (isFor(PROGRESS_BAR)) {
    for (const id of ['up_column', 'down_column']) show(id, false);
    if (page.bDivisor) return;
    label({ botNext: next });
    show('botNext', true);
    show('botOK', false);
  } else if (isFor(CHRONOLOGICAL_TABLE, BANNER, GAUGE)) {
    label({ botNext: model });
    show('botNext', true);
    show('botBack', false);
    if (isFor(CHRONOLOGICAL_TABLE)) label({ botOK: next });
  }
}

/** Whether the page may post its form. */
export function On_Ok(): boolean {
  const keys = lists.getSelectedValues(true, ';0_');
  if (!keys) alert(page.ML[179]);
  const written = field('Indicators');
  if (!keys || !written) return false;
  page.sInds = `${keys};0`;
  written.value = page.sInds;
  return true;
}

/** Finishes, or goes on to another model (true). */
export function OnOk(next: unknown): void {
  const goesOn = isSet(next);
  const keys = lists.getSelectedValues(true, '|');
  if (!keys && !goesOn) {
    alert(page.ML[179]);
    return;
  }
  const names = lists.getSelectedNames('|');
  const before = chosenBefore('Cube', 'Period', 'paramDate_1', 'Dimensions', 'DimsNames');
  const items = isConcept() ? ofConcept(keys, names) : { Indicators: keys, IndsNames: withoutAmpersands(names) };
  answer(goesOn ? 1 : 5, { ...before, ...items });
}

/** Attributes join the dimensions. */
function ofConcept(keys: string, names: string): Record<string, string> {
  const nameOf = names.split('|');
  const items = keys ? keys.split('|').map((key, at) => ({ key, name: withoutAmpersands(nameOf[at] ?? '') })) : [];
  const isIndicator = ({ key }: { key: string }) => isSet(page.array_attr?.[Number.parseInt(key, 10)]);
  const indicators = items.filter(isIndicator);
  const attributes = items.filter((item) => !isIndicator(item));
  return {
    Dimensions: joined(chosen('Dimensions'), attributes, 'key'),
    DimsNames: joined(chosen('DimsNames'), attributes, 'name'),
    Indicators: joined('', indicators, 'key'),
    IndsNames: joined('', indicators, 'name'),
  };
}

function joined<Part extends string>(held: string, items: readonly Record<Part, string>[], part: Part): string {
  return [...(held ? [held] : []), ...items.map((item) => item[part])].join('|');
}

export function OnPrevious(): void {
  const before = chosenBefore('Cube', 'sReportType', 'bShowBtBack', 'Period', 'paramDate_1', 'Dimensions');
  answer(chosen('sReportType') === '0' ? 3 : 1, before);
}
