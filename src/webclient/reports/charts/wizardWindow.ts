/** The window of the chart wizard. Only one is open at a time, or its answers could go to another chart. */
import { page } from '../../../page';
import type { ReportElement } from '../../../surroundings/reportLayout/elements/reportElement';
import '../../chart/requests/wizard';
import { fromThisPage } from '../../common/requests/addresses';
import { postIntoFrame } from '../../common/requests/framePosts';
import '../menuState';
import { chosenSince } from './chartElements';

let opened: Window | null = null;
/** The server has the settings of the first; those of the second are still to be sent. */
let served: ReportElement | null = null;
let waiting: ReportElement | null = null;
// The next page knows no chart for its answers.
window.addEventListener('pagehide', () => opened?.close());

/** Sends what the wizard works on. The server's answer opens the window. Nothing happens while there is one already. */
export function askForWizard(chart: ReportElement, settings: string, elements: string): void {
  const form = document.forms.namedItem('chart_session');
  if (!form || showsOpenWizard()) return;
  const { chart_source, chart_pivote } = form.elements as unknown as Record<string, HTMLInputElement | undefined>;
  if (chart_source) chart_source.value = settings;
  if (chart_pivote) chart_pivote.value = elements;
  page.oElementActCopy = chart;
  chosenSince.delete(chart);
  waiting = chart;
  const sent = () => {
    served = chart;
    waiting = null;
  };
  postIntoFrame(form, form.target, form.action, { subject: 'chart wizard', expects: 'page', sent });
}

export function openWizard(address: string, width: number): void {
  if (showsOpenWizard()) return;
  page.MyForm = address;
  if (served && waiting) page.oElementActCopy = served; // people have asked for another one meanwhile
  served = null;
  const left = (screen.width - width) / 2;
  const top = screen.height / 2 - 320;
  const place = `left=${left},top=${top},width=${width},height=600`;
  const bare = 'menubar=no,toolbar=no,status=no,scrollbars=no,resizable=yes';
  opened = window.open(fromThisPage(address), '_blank', `${place},${bare}`);
  page.bChartWizardOpen = opened?.closed === false ? 1 : 0;
}

function showsOpenWizard(): boolean {
  if (opened?.closed) {
    page.bChartWizardOpen = 0;
    opened = null;
  }
  if (page.bChartWizardOpen) opened?.focus();
  return Boolean(page.bChartWizardOpen);
}
