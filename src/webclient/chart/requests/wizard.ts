/** The chart wizard: pages of the server that open with a chart's settings and answer with changed ones. */
import { page, pageWith, type StagePage } from '../../../page';
import { isForFinger } from '../../common/device/fingerSize';
import { isReadDashboard } from '../../common/pageKind';
import { submitForm } from '../../common/requests/forms';
import '../../common/pageContext';
import { changeChartOfMenu } from './changeOfMenu';

declare module '../../../page' {
  interface PageState {
    /** Which part of the chart wizard opens, as it stands behind the page's name. */
    ShowWizardPart: string | null;
    /** The page of the wizard that was opened last. */
    MyForm: string;
  }
}
page.ShowWizardPart ??= null;
page.MyForm ??= '';

/** What the wizard opens with: the settings of the chart that was drawn last. */
let source = '';

/** The chart whose settings it has: before it answers, somebody may open the menu of another one. */
let chartOfWizard: string | undefined;

export function offerWizard(settings: string): void {
  source = settings;
  page.ShowWizardPart = null;
}

/** First the settings go to the server; its answer calls again, to open the window. */
export function chartProperties_EASChartInc(_event: unknown, wizard = '', bShowWindow = false): void {
  if (bShowWindow) {
    openWizard();
    return;
  }
  page.ShowWizardPart = wizard;
  const form = formWithSettings(source);
  if (form) submitForm(form, form.target);
}

/** The form that takes a chart's settings to the server, filled with them. */
export function formWithSettings(settings: string): HTMLFormElement | undefined {
  const form = document.forms.namedItem('chart_session');
  const field = form?.elements.namedItem('chart_source');
  if (!form || !(field instanceof HTMLInputElement || field instanceof HTMLTextAreaElement)) return undefined;
  chartOfWizard = page.ChartTableID;
  field.value = settings + (page.sSwitchLogOpt ? `|SwitchLogOpt|${page.sSwitchLogOpt}` : '');
  return form;
}

function openWizard(): void {
  const part = page.ShowWizardPart ?? '';
  const isForColours = part.includes('chartColors');
  const [width, height] = isForColours ? [300, 600] : part.includes('efectos') ? [450, 500] : [650, 600];
  page.MyForm = isForColours ? 'graf_colors.php' : 'graf_properties.php';
  if (isForColours) page.ShowWizardPart = '';
  const left = (screen.width - width) / 2;
  const top = (screen.height - height) / 2 - 20;
  const features = `left=${left},top=${top},width=${width},height=${height}`;
  window.open(
    page.MyForm + (page.ShowWizardPart ?? ''),
    '_blank',
    `${features},menubar=no,toolbar=no,status=no,resizable=yes,scrollbars=no`,
  );
}

/** The answer of the wizard: all settings, or commands to the chart. */
export function applyChartWizardChanges(sNewValues?: string | null): void {
  if (!sNewValues) return;
  const [, commands] = sNewValues.startsWith('CommandScs') ? sNewValues.split('CommandScs') : [];
  const [word, value] = commands === undefined ? ['CHARTWizardScs', sNewValues] : ['CHARTCommandScs', commands];
  changeChartOfMenu(word, value, chartOfWizard);
}

/** The toolbar that comes when the pointer is over a chart, or a finger taps there. */
export function set_ToolbarButton(indexDIV: string): void {
  const stage = pageWith<StagePage>(window, 'ShowTBGraph');
  if (!stage?.ShowTBGraph || !isReadDashboard()) return;
  const chart = document.getElementById(indexDIV);
  for (const type of ['pointermove', 'click'] as const) chart?.addEventListener(type, stage.ShowTBGraph);
  if (isForFinger) chart?.addEventListener('mouseleave', stage.SetTimerRemoveChild_oDivTB);
}
