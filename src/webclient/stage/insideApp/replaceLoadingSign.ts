/** A dashboard that starts takes the place of the sign that it loads. */
import { type MainPage, page, pageWith } from '../../../page';
import { call } from '../../common/attempt';
import '../../common/windows/designerWindow';
import { GetElementWithId } from '../../common/elements';
import { isInApp } from '../../common/pageContext';
import { parentPage } from '../../common/windows/parentPage';
import '../lifeCycle/thisStage';

export function setServicesCube(): void {
  if (isInApp()) {
    const menu = GetElementWithId('mainmenu');
    if (menu instanceof HTMLImageElement) menu.src = `${page.jsDir}images/transparent.gif`;
    call(window, { ap_showWaitMessage: ['waitDiv', 0] });
  }
  const main = parentPage();
  main?.objMainLayout?.cells('b').progressOff();
  pageWith<MainPage>(main, 'animateChangingStage')?.animateChangingStage();
}
