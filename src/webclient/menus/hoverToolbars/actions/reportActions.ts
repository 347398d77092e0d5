/** Opens a report again: to change it, or as a file. */
import { page, type StagePage } from '../../../../page';
import { setFieldValue } from '../../../common/elements';
import { formWithId } from '../../../common/requests/forms';
import '../../../common/valuesOfEveryPage';
import { PLACES } from '../../../common/components/componentSettings';
import { windowName } from '../../../common/windows/windowName';
import { postIntoWindow, StageNW } from '../../../stage/posts/newWindows';

const FEATURES = 'menubar=no,toolbar=no,status=no,resizable=yes,scrollbars=no';

/** What the server is to do, in the address of a report. */
const QUERIES: Readonly<Record<string, string>> = {
  editMode: '&bEditMode=1',
  excel: '&bExcel=1',
  pdf: '&bPDF=1',
  ppt: '&bPPT=1',
};

/** On the page of a report "pdf"; for a report on the dashboard that is being designed "pdf_XWSep_310_2". */
export function Action_TB(command: string): void {
  if (page.bAddBodyEvtReportTB) openThisReport(command);
  else openComponent(command);
}

/** The form says what to do, and is afterwards as it was. */
function openThisReport(field: string): void {
  const form = formWithId('ScenForm');
  const before = ['target', 'action'].map((name) => [name, form.getAttribute(name)] as const);
  setFieldValue(field, '1');
  setFieldValue('NavUserAgent', navigator.userAgent);
  postIntoWindow(`${page.jsDir}easmain.php`, windowFor(field), FEATURES);
  setFieldValue(field, '0');
  for (const [name, value] of before) {
    if (value === null) form.removeAttribute(name);
    else form.setAttribute(name, value);
  }
}

/** What the window of this second was opened for. */
let opened = { name: '', field: '' };

/** One for each action, or a file asked for right after would go to the window where the report is changed. */
function windowFor(field: string): string {
  const name = windowName();
  if (opened.name !== name) opened = { name, field };
  return opened.field === field ? name : name + field;
}

function openComponent(command: string): void {
  const [action = '', component = ''] = command.split('_XWSep_');
  const report = reportOf(component);
  if (report) StageNW(`openfav.php?bRep=1&key=${report}${QUERIES[action] ?? ''}`);
}

/** The key of the report that a component of the designed dashboard shows; 0 while it has none. */
export function reportOf(component: string): number {
  const { aCompsInfo } = window as unknown as StagePage;
  return Number(aCompsInfo?.INFO?.[component]?.[PLACES.report.key]) || 0;
}
