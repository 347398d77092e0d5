/** The chart wizard for a chart of a report: what it opens with, and what its answers change. */
import { page } from '../../../page';
import type { ReportElement } from '../../../surroundings/reportLayout/elements/reportElement';
import { wizardSections } from '../../chart/definition/wizard/settingsOrder';
import { sectionOfMenu } from '../../menus/columnDialogs/reportPage';
import '../menuState';
import { chosenSince, withSeriesOf } from './chartElements';
import { BETWEEN_ELEMENTS, offeredElements, readOffered } from './elementList';
import { withLooks } from './newChart';
import { pivotColumnsOf } from './pivotColumns';
import { askForWizard, openWizard } from './wizardWindow';

const FOR_COLOURS = 'graf_colors.php';

/** First the settings go to the server. Its answer calls again, without a chart, to open the window. */
export function GraphProperties(chart: ReportElement | null, showsWindow?: boolean | 0 | 1 | null): void {
  if (showsWindow) openWizard('graf_properties.php', 650);
  else if (chart) ask(chart, '|Report|', seriesOf(chart));
}

/** The same for the wizard that changes only the colours. */
export function GraphPropertiesForUserColors(chart: ReportElement | null, showsWindow?: boolean | 0 | 1 | null): void {
  if (showsWindow) openWizard(FOR_COLOURS, 300);
  else if (chart) ask(chart, '', 'GraphPropertiesForUserColors');
}

function ask(chart: ReportElement, mark: string, about: string): void {
  const settings = chart.element.Rep_ChartWizard ?? '';
  const isNew = settings.endsWith('|SERIES||EJES||PARAMS|');
  askForWizard(chart, mark + (isNew ? withLooks(settings) : settings), about);
}

/** The names of the elements that the chart shows, and the columns of the pivots that it sums up. */
function seriesOf({ element }: ReportElement): string {
  const band = page.oSubSectionMenu;
  if (!band) return '';
  const section = sectionOfMenu();
  const names = new Map(readOffered(offeredElements(band, section)).map(({ id, name }) => [id, name]));
  const shown = (element.Rep_sElems ?? '').split(BETWEEN_ELEMENTS).flatMap((id) => names.get(id) ?? []);
  const columns = element.Rep_bPivResumen && section ? pivotColumnsOf(section) : undefined;
  return shown.join(BETWEEN_ELEMENTS) + (columns === undefined ? '' : `_PivOrig_${columns}`);
}

/** Who answered last. The window stays open, and may answer again. */
let answered: ReportElement | null = null;

function takeChart(): ReportElement['element'] | undefined {
  answered = page.oElementActCopy ?? answered;
  page.oElementActCopy = null;
  return answered?.element;
}

export function applyChartWizardChanges(answer: string | null): void {
  if (page.MyForm === FOR_COLOURS) {
    applyChartWizardUserColors(answer);
    return;
  }
  if (answer === null) return;
  const chart = takeChart();
  if (!chart) return;
  const chosen = answered && chosenSince.get(answered);
  chart.Rep_ChartWizard = chosen ? withSeriesOf(chosen, answer) : answer;
  if (chosen) return;
  const series = wizardSections.read(answer).series.split('*SerSEP*');
  const elements = (chart.Rep_sElems ?? '').split(BETWEEN_ELEMENTS);
  for (let at = elements.length; at < series.length; at++) elements.push(`body.Serie${at}`);
  chart.Rep_sElems = elements.join(BETWEEN_ELEMENTS);
}

const BEFORE_SETTINGS = '_TitIzq_';
/** Ends the settings of the chart as a whole; fonts follow. */
const BEHIND_SETTINGS = '_F_';
/** Where these have the colours, with the one behind the chart. */
const COLOURS = 3;

/** The answer is a command: a key, "|@|" and the colours. */
export function applyChartWizardUserColors(answer: string | null): void {
  const [, colours] = answer?.split(/\|@\|(.*)/s) ?? [];
  if (colours === undefined) return;
  const chart = takeChart();
  if (!chart) return;
  const { Rep_ChartWizard } = chart;
  const settings = Rep_ChartWizard.includes(BEFORE_SETTINGS) ? Rep_ChartWizard : withLooks(Rep_ChartWizard);
  const start = settings.indexOf(BEFORE_SETTINGS) + BEFORE_SETTINGS.length;
  const [general = '', ...others] = settings.slice(start).split(BEHIND_SETTINGS);
  const fields = general.split('_');
  const background = fields[COLOURS]?.split('|UserColors|').at(-1) ?? '';
  fields[COLOURS] = `${colours}|UserColors|${background}`;
  chart.Rep_ChartWizard = settings.slice(0, start) + [fields.join('_'), ...others].join(BEHIND_SETTINGS);
}
