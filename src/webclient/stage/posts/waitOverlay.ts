/** The sign that the dashboard is busy. Each request shows it; its reply ends it. */
import { call } from '../../common/attempt';
import '../../common/windows/designerWindow';
import { GetElementWithId } from '../../common/elements';
import { parentPage } from '../../common/windows/parentPage';
import '../lifeCycle/thisStage';

/** With the flag also the main page shows that its dashboard is busy. */
export function ShowPogressPage(inMainPage = true): void {
  showMenuButton(false);
  call(window, { ap_showWaitMessage: ['waitDiv', 3] });
  if (inMainPage) parentPage()?.objMainLayout?.cells('b').progressOn();
}

export function hidePogressPage(): void {
  showMenuButton(true);
  call(window, { ap_showWaitMessage: ['waitDiv', 0] });
  parentPage()?.objMainLayout?.cells('b').progressOff();
}

function showMenuButton(isShown: boolean): void {
  const menu = GetElementWithId('mainmenu');
  if (menu) menu.style.display = isShown ? 'inline' : 'none';
}
