/** Links lead to dashboards, to favourite analyses and to reports, and take the filter along. */
import { type MainPage, page, pageWith } from '../../../page';
import { addActions } from '../../common/actions/allowedCalls';
import { call } from '../../common/attempt';
import { setFieldValue } from '../../common/elements';
import { isInApp, isInPhoneApp } from '../../common/pageContext';
import { formWithId, sendWith, submitForm } from '../../common/requests/forms';
import { parentPage } from '../../common/windows/parentPage';
import { windowName } from '../../common/windows/windowName';
import type { Key } from '../../data/catalogue/cubes';
import '../../data/stageState/userValues';
import '../lifeCycle/thisStage';
import { openEmptyWindow } from '../posts/newWindows';
import { withChoices } from './choicesForLink';
import { Stage } from './stages';

/** A value may lead to a favourite analysis. */
addActions({ OpenFav });

/** `target`: a dashboard's address, "FAV" and an analysis, or "REP" and a report. The rest as for `Stage`. */
export function FilterStage(target: string, filter: string, mode: Key = 0, parameters = ''): void {
  const key = target.slice(3);
  if (target.startsWith('FAV')) {
    OpenFav(key, filter);
    return;
  }
  if (target.startsWith('REP')) {
    if (!page.gbExpress) call(window, { OpenReport: ['', key, filter] });
    return;
  }
  const isOnPhone = isInPhoneApp();
  const address = isOnPhone ? target.replace('.php', '_FILTERS.php') : target;
  const FILTERS = isOnPhone ? withChoices(filter, formWithId('ScenForm')) : filter;
  sendWith({ FILTERS }, () => Stage(address, mode, Number(mode) === 0 ? null : window, parameters));
}

/** Opens a favourite analysis in a window of its own. In the app the main page shows it. */
export function OpenFav(favourite: Key, filter = '', fromMainPage = false): void {
  if (page.gbExpress && !fromMainPage && !isInPhoneApp()) return;
  if (isInApp()) {
    const main = pageWith<MainPage>(parentPage(), 'setIFrmEAS');
    main?.setIFrmEAS(favourite, filter, page.CurrentUserKey, fromMainPage);
    window.event?.stopPropagation();
    return;
  }
  const name = windowName();
  openEmptyWindow(name, 'menubar=no,toolbar=no,status=no,resizable=yes,scrollbars=no');
  setFieldValue('key', String(favourite));
  sendWith({ FILTERS: filter }, () => submitForm(formWithId('ScenForm'), name, `${page.jsDir}openfav.php`));
}
