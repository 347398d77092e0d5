/** Sends one command with the dashboard's form, and tells what became of it. */
import { page, type StagePage } from '../../../page';
import { tell } from '../../common/dialogs/tell';
import { setFieldValue } from '../../common/elements';
import { formWithId, sendWith } from '../../common/forms';
import { postIntoFrame } from '../../common/framePosts';
import { parentPage } from '../../common/parentPage';
import { MoveDivBack } from '../../common/slidingToolbar';
import { requestNextPage } from '../../stage/posts/nextPage';
import { saysOnlyText } from '../../stage/posts/updateFrame';
import type { Route } from './routes';

export const SERVER = 'loadeditstage.php';
/** There is nothing to save while a dashboard is being saved. */
const SAVING_BUTTONS = ['save', 'preview'];

/** `end`: the answer is there, or the person was told that none comes. */
export function sendCommand(
  fields: Readonly<Record<string, string>>,
  route: Route,
  changesButtons: boolean,
  end: (hasFailed: boolean) => void,
): void {
  const main = parentPage();
  const finish = (hasFailed: boolean) => {
    for (const button of SAVING_BUTTONS) main?.obj_ly_toolbar_mainFrame?.enableItem(button);
    showIdle();
    end(hasFailed);
  };
  const fail = (message: string) => {
    finish(true);
    tell(message);
  };
  showBusy();
  if (route.showsProgress) main?.objMainLayout?.cells('b').progressOn();
  if (main?.bDashSaved && changesButtons)
    for (const button of SAVING_BUTTONS) main.obj_ly_toolbar_mainFrame?.disableItem(button);
  const form = formWithId('ScenForm');
  sendWith(fields, () => {
    if (route.isNewPage) requestNextPage(window as unknown as StagePage, form, SERVER, () => finish(true));
    else
      postIntoFrame(form, 'frameUpdate', route.updates ? `${SERVER}?update=1` : SERVER, {
        needsPage: true,
        answered: (frame) => (frame && saysOnlyText(frame) ? fail(page.ML[785]) : finish(false)),
        failed: fail,
        replaced: () => finish(true),
      });
  });
  setFieldValue('bReload', '1');
}

export function showBusy(): void {
  MoveDivBack(`${page.jsDir}images/progressbar.gif`);
}

export function showIdle(): void {
  MoveDivBack(`${page.jsDir}images/transparent.png`);
  parentPage()?.objMainLayout?.cells('b').progressOff();
}
