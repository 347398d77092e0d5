/** A sign on the dashboard that the user has new messages from others. */
import { page } from '../../../page';
import { call } from '../../common/attempt';
import { GetElementWithId } from '../../common/elements';
import { takeSwitchesAsTexts } from '../../common/values/flags';
import '../../common/pageContext';
import '../../common/texts/table';
import '../../data/stageState/userValues';

declare module '../../../page' {
  interface PageState {
    /** 1: the user works on analyses together with others. */
    bColaborativeAnalisis: number | boolean;
  }
}
page.bColaborativeAnalisis ??= 0;
takeSwitchesAsTexts('bColaborativeAnalisis');

const SIGN = 'imgNewColAna';
/** Opens the messages. */
const MESSAGES = 22;

export function ShowImg_New_Colab_Analysis(): void {
  if (!page.bHaveNewMsgs || page.gbExpress || !page.bColaborativeAnalisis) return;
  const sign = document.createElement('img');
  sign.id = SIGN;
  sign.src = `${page.jsDir}images/new_message.png`;
  sign.alt = page.ML[93];
  sign.title = page.ML[93];
  sign.style.cssText = 'position: absolute; z-index: 100; top: 10px; left: 10px; cursor: pointer';
  sign.addEventListener('click', GoColAna);
  document.body.append(sign);
}

export function GoColAna(): void {
  const sign = GetElementWithId(SIGN);
  if (sign) sign.style.display = 'none';
  call(window, { MainMenu: [MESSAGES] });
}
