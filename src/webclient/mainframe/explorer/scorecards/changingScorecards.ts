/** Changes to scorecards. Texts name the object, its key and what to do: "sc_1|2_newsc_1". */
import { page } from '../../../../page';
import { jovrelModalWindow } from '../../../common/dialogs/modalBox';
import { tellAround } from '../../../common/dialogs/tell';
import { fromThisPage, getckIdparam } from '../../../common/requests/addresses';
import { formWithFields } from '../../../common/requests/forms';
import { postIntoFrame } from '../../../common/requests/framePosts';
import { hiddenFrame } from '../../../common/requests/hiddenFrames';
import { postForNextPage } from '../../../stage/posts/nextPage';
import { uncoverDashboard } from '../clicks';
import { formBesideStage, mainPage, stageValues } from '../neighbours';
import { refreshSCTree } from './reopening';
import { withSession } from './requests';

/** Pages that show in the dashboard's place, and the field that tells them the object. */
const PAGES: Readonly<Record<string, readonly [address: string, field: string]>> = {
  view: ['sc_view_sc.php', 'sc_cid'],
  values: ['sc_edit_ind_values.php', 'ind_cid'],
  targets: ['sc_edit_ind_targets.php', 'ind_cid'],
};

/** Pages that show in a box: `pk` is what the new object belongs to, `ok` the object itself. */
const DIALOGS: Readonly<Record<string, string>> = {
  sc_newsc: 'sc_scorecard.php?pk=',
  sc_edit: 'sc_scorecard.php?ok=',
  sc_newgroup: 'sc_group.php?pk=',
  group_newgroup: 'sc_group.php?pk=',
  group_edit: 'sc_group.php?ok=',
  group_newind: 'sc_ind.php?pk=',
  group_newini: 'sc_ini.php?pk=',
  ind_edit: 'sc_ind.php?ok=',
  ini_edit: 'sc_ini.php?ok=',
  ini_newtask: 'sc_task.php?pk=',
  task_edit: 'sc_task.php?ok=',
};
const ACTIONS_WITH_LEVEL = ['newsc', 'newgroup'];

export function scorecardNodeAction(text: string): void {
  const [kind, key = '', action = '', level = '-1'] = text.split('_');
  const shown = PAGES[action];
  const dialog = DIALOGS[`${kind}_${action}`];
  if (action === 'del') {
    if (confirm(page.ML[972])) rmvSCObject(key.replaceAll('|', '_'));
  } else if (shown) showInStage(shown, key.replaceAll('|', '_'));
  else if (dialog) showInBox(dialog + key + (ACTIONS_WITH_LEVEL.includes(action) ? `&lvl=${level}` : ''));
}

/** The server may refuse, and says why. */
export function rmvSCObject(key: string): void {
  postIntoFrame(formWithFields([...withSession({ rmv_cid: key })]), hiddenFrame('scorecards'), 'sc_rmv_obj.php', {
    expects: 'confirmation',
    answered: () => refreshSCTree(true),
    failed: tellAround,
  });
}

/** As another dashboard would come: people are asked first what becomes of values that they typed. */
function showInStage([address, field]: readonly [string, string], key: string): void {
  const main = mainPage();
  const stage = stageValues();
  const form = formBesideStage([field, key]);
  const target = fromThisPage(address);
  const cell = main?.objMainLayout?.cells('b');
  cell?.progressOn();
  if (stage) postForNextPage(stage, target, () => cell?.progressOff(), form);
  else main?.loadStage?.(form, target); // the browser's own error page
  uncoverDashboard();
}

/** The page inside closes the box. */
function showInBox(address: string): void {
  const box = document.createElement('div');
  box.id = 'capture_wrapper';
  box.className = 'myrounded scorecardBox';
  Object.assign(box.style, { width: 'min(500px, 100vw - 32px)', height: '400px', padding: '5px', background: '#fff' });
  const frame = document.createElement('iframe');
  frame.id = 'iframe_wrapper';
  Object.assign(frame.style, { width: '100%', height: '100%', border: '0' });
  box.append(frame);
  document.body.append(box);
  jovrelModalWindow(box, { oParent: window.top ?? window });
  frame.src = new URL(address + getckIdparam(), location.href).href;
  jovrelModalWindow.showModal();
}
