/** Saved reports open in windows of their own, about the value or the link that was clicked. */

import { page, pageWith, type StagePage } from '../../../page';
import { fromThisPage } from '../../common/requests/addresses';
import { sendWith, submitForm } from '../../common/requests/forms';
import { isSet } from '../../common/values/flags';
import { readablePage } from '../../common/windows/otherPages';
import '../../common/texts/table';
import { windowName } from '../../common/windows/windowName';
import type { Key } from '../../data/catalogue/cubes';
import '../../menus/clickState';
import { readExportMark } from '../../menus/reports/exportMarks';
import { postInto, StageNW } from '../drillNavigation/windows';
import '../page/sharedValues';

/** Without a target in a new window. */
export function OpenReport(target: string, report: Key, given?: string | number | null): void {
  const marked = readExportMark(String(given ?? ''));
  if (!marked) return;
  const { filter, query } = marked;
  const address = `openfav.php?key=${encodeURIComponent(report)}&bRep=1${query ? `&${query}` : ''}`;
  sendWith({ FILTERS: filter }, () => {
    if (target) postInto(target, address);
    else StageNW(address, 'yes');
  });
}

/** The clicked value brings the filter of each report that is linked to it. */
export function ProcessLinkRep(link: string): void {
  const clicked = page.objClicked;
  const form = document.forms.namedItem('Flink_report');
  if (!clicked || !form) return;
  const filter = (clicked.getAttribute(`LinkRep${link}`) ?? '').replace(/_#XWQuote#_/gi, "'");
  for (const [name, value] of Object.entries({ key: link, FILTERS: filter })) {
    const field = form.elements.namedItem(name);
    if (field instanceof HTMLInputElement) field.value = value;
  }
  const target = windowName();
  const features = 'menubar=no,toolbar=no,status=no,resizable=yes,scrollbars=no';
  window.open(fromThisPage(`loading.php?lang=${page.lang}&_child=:child:`), target, features);
  submitForm(form, target);
  page.objClicked = null;
}

/** The first step to a new report. */
export function NewReport(_press?: Event): void {
  StageNW('new_ent_ana_0.php?bAsReport=1');
}

/** A dashboard shows that its report loads until this page has started. */
export function gotoRemoveLoadingARS(): void {
  if (!page.IsReport || !isSet(page.bReportInStage)) return;
  const dashboard = pageWith<StagePage>(readablePage(parent.parent), 'RemoveLoadingReport');
  dashboard?.RemoveLoadingReport(parent.name);
}
