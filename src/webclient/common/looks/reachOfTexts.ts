/** The style sheet of a text reaches the whole page, and a frame in a text may hold a page of the client's. */
import { page } from '../../../page';
import { takeSwitchesAsTexts } from '../values/flags';
import { pagesAround } from '../windows/otherPages';

declare module '../../../page' {
  interface PageState {
    /** Some text on this page has had a style sheet or a frame. The server says so of the texts that it writes itself. */
    textsReachOut: boolean;
  }
}
page.textsReachOut ??= false;
takeSwitchesAsTexts('textsReachOut');

/** Whether an author could make a question of this page invisible and spread its "Yes" over the window. */
export function mayBeHidden(): boolean {
  return page.textsReachOut || pagesAround(window).some(({ textsReachOut }) => textsReachOut);
}
