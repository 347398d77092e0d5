/**
 * Leads through the pages that ask for a cube, a period, dimensions and indicators, and then through what a new
 * component needs besides: a template or periods, and what it is synchronised with.
 */
import { type DesignerPage, page } from '../../../../../page';
import { call } from '../../../../common/attempt';
import {
  FT_ANF,
  FT_BANNER,
  FT_CELDAPLUS,
  FT_DIMENSION,
  FT_GAUGE,
  FT_MAP,
  FT_PHYS_TABLE,
  FT_PROGRESSBAR,
  FT_REPORT,
  FT_SPINPERIODO,
} from '../../../../common/components/componentTypes';
import { openWindowDialog } from '../../../../common/dialogs/opening';
import { encodedQuery, getckIdparam, rootDir } from '../../../../common/requests/addresses';
import '../../../../common/texts/table';
import { type Continuation, goOn } from '../../../dialogs/continuation';
import { fieldOf, listOf } from './answers';
import { addedIndicators, definitionOf } from './definition';
import { nextStep, type Progress, STEP } from './order';
import { getPeriodsCols } from './periodColumns';

interface Wizard extends Progress {
  componentType: number;
  /** Only indicators are asked for, which a table gets besides its own. */
  addsToTable: boolean;
  isNew: boolean;
  title: string;
  /** The template, or the periods. */
  addition: string;
  definition: string;
  continuation: Continuation;
}

/** Of the question that follows a page, what the person does instead of answering. */
const BACK = 'Previous';
const NO_TEMPLATE_FITS = '-2';

const designer = window as unknown as DesignerPage;

/** The option "ADDINDSTD_Cube=7" begins with that cube. The result goes to the first part of the continuation. */
export function getNewEntAna(
  step: number,
  option: string,
  componentType: number,
  isNew: boolean | undefined,
  continuation: Continuation,
): void {
  const { 576: newReport, 168: product } = page.ML;
  const [word = '', answer = ''] = option.split('_');
  showNext({
    step: Number(step),
    answer,
    earlier: [],
    reportType: '0',
    componentType: Number(componentType),
    addsToTable: ['ADDINDS', 'ADDINDSTD'].includes(word) && Number(componentType) === FT_PHYS_TABLE,
    isNew: isNew ?? true,
    title: Number(componentType) === FT_REPORT ? newReport : product,
    addition: '',
    definition: '',
    continuation,
  });
}

function showNext(wizard: Wizard): void {
  if (wizard.step < STEP.end) ask(wizard);
  else finish(wizard);
}

function ask(wizard: Wizard): void {
  const { step, answer, componentType, title } = wizard;
  const query = `sReportType=0&bAsReport=1&bAsModal=1&${encodedQuery(answer)}&sCompType=${componentType}`;
  const address = `${rootDir()}new_ent_ana_${step}.php?${query}${getckIdparam()}`;
  const height = step < STEP.dimensions ? 270 : 400;
  openWindowDialog(address, [window, title], wizard, 460, height, dcb_getNewEntAna_wdDefinitions);
}

/** Each page tells which one would come next, and what was chosen so far. */
export function dcb_getNewEntAna_wdDefinitions(answered: string, wizard: Wizard): void {
  const [step, answer = ''] = answered.split('_XWSepModal_');
  showNext({ ...wizard, ...nextStep(wizard.componentType, { ...wizard, step: Number(step), answer }) });
}

function finish(wizard: Wizard): void {
  const { componentType, answer, addsToTable, isNew } = wizard;
  const definition = addsToTable ? addedIndicators(answer) : definitionOf(componentType, wizard);
  const defined = { ...wizard, definition };
  if (addsToTable || componentType === FT_REPORT || (componentType === FT_BANNER && !isNew)) end(defined, definition);
  else if (componentType === FT_ANF) askForTemplate(defined);
  else if (componentType === FT_PHYS_TABLE)
    getPeriodsCols(componentType, true, wizard.addition, [cb_getPeriodsCols_getNewEntAna, defined]);
  else synchronise(defined);
}

function askForTemplate(wizard: Wizard): void {
  const { answer, componentType } = wizard;
  const dimensions = listOf(answer, 'Dimensions').join();
  const indicators = listOf(answer, 'Indicators').join();
  const continuation: Continuation = [cb_getCompTemplate_getNewEntAna, wizard];
  const cube = fieldOf(answer, 'Cube');
  call(designer, { getCompTemplate: [componentType, cube, dimensions, indicators, true, continuation] });
}

export function cb_getCompTemplate_getNewEntAna(template: string | null, continuation: Continuation): void {
  takeAddition(template, continuation);
}

export function cb_getPeriodsCols_getNewEntAna(periods: string | null, continuation: Continuation): void {
  takeAddition(periods, continuation);
}

function takeAddition(addition: string | null, [, asked]: Continuation): void {
  const wizard = asked as Wizard;
  if (addition === null) end(wizard, '');
  else if (addition === BACK) showNext({ ...wizard, step: STEP.indicators });
  else synchronise({ ...wizard, addition });
}

/** Where Back leads from there: to the question before. Other components have none. */
const BEFORE_SYNCHRONISING: Readonly<Record<number, number>> = {
  [FT_ANF]: STEP.end,
  [FT_PHYS_TABLE]: STEP.end,
  [FT_MAP]: STEP.indicators,
  [FT_CELDAPLUS]: STEP.indicators,
  [FT_PROGRESSBAR]: STEP.indicators,
  [FT_BANNER]: STEP.indicators,
  [FT_GAUGE]: STEP.indicators,
  [FT_DIMENSION]: STEP.dimensions,
  [FT_SPINPERIODO]: STEP.period,
};

function synchronise(wizard: Wizard): void {
  const { componentType } = wizard;
  const hasBack = componentType in BEFORE_SYNCHRONISING;
  call(designer, { SyncComps: [componentType, hasBack, [dcb_SyncComps_wdDefinitions, wizard]] });
}

export function dcb_SyncComps_wdDefinitions(components: string | null, [, asked]: Continuation): void {
  const wizard = asked as Wizard;
  const { definition, addition, componentType } = wizard;
  if (components === null) end(wizard, '');
  else if (components !== BACK) end(wizard, [definition, components, addition].join('_XWSSyncF_'));
  else {
    const before = BEFORE_SYNCHRONISING[componentType] ?? STEP.end;
    showNext({ ...wizard, step: addition === NO_TEMPLATE_FITS ? STEP.indicators : before });
  }
}

function end({ continuation }: Wizard, result: string): void {
  goOn(continuation, result);
}
