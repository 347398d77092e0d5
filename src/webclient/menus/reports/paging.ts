/** Shows another page of a report, in place of this one. */
import { type AnalysisFramesPage, pageWith } from '../../../page';
import { fieldWithId, setFieldValue } from '../../common/elements';
import { formWithId, submitForm } from '../../common/requests/forms';
import { readablePage } from '../../common/windows/otherPages';

const BACK = 1;
const ON = 2;

/** 0 leads to the first page, 1 back and 2 on. A text is the number of the page itself. */
export function EASPag(step: number | string): void {
  const shown = fieldWithId('ReportPageNo')?.value;
  if (shown === undefined) return;
  const asked = typeof step === 'string' ? step : String(pageAfter(step, Number.parseInt(shown, 10) || 0));
  for (const field of ['ReportPageNo', 'nReportPageNo']) setFieldValue(field, asked);
  setFieldValue('nReportPort', fieldWithId('ReportPort')?.value ?? '');
  const form = formWithId('ScenForm');
  const target = form.getAttribute('target');
  // The frames around a report know when the page does not come, and keep this one.
  const around = parent === window ? undefined : pageWith<AnalysisFramesPage>(readablePage(parent), 'postAnalysis');
  if (around) around.postAnalysis(form, 'reportclient.php');
  else submitForm(form, '_self', 'reportclient.php');
  form.setAttribute('action', 'report.php');
  if (target === null) form.removeAttribute('target');
  else form.setAttribute('target', target);
  setFieldValue('ReportPageNo', shown);
}

function pageAfter(step: number, shown: number): number {
  if (step === ON) return shown + 1;
  return step === BACK ? Math.max(shown - 1, 1) : 1;
}
