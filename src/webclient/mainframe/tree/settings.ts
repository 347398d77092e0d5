/** How the trees of a page look and behave. Pages set what differs after the script has loaded. */
import { page } from '../../../page';
import '../../common/pageContext';
import { takeSwitchesAsTexts } from '../../common/values/flags';

declare module '../../../page' {
  interface PageState {
    /** 1: the titles of levels are hidden. It is kept in a cookie, and comes from there as a text. */
    iShow_Hide_Title: number | string;
    /** The height in pixels of the empty space above the first node of the trees that are made from now on. */
    nAddTopTree: number;
    /** Trees, and the frame of this page, grow and shrink with what they show. */
    bAutomaticResize: boolean;
    /** The least size of such a tree, in pixels. */
    nTreeMinWidth: number;
    nTreeMinHeight: number;
    /** Pixels that the frame gets on top: for its height, and for its width. */
    nWidthDes: number;
    nHeightDes: number;
    /** Room for scroll bars, in pixels. */
    nAddSizeScroll: number;
  }
}
page.iShow_Hide_Title ??= 0;
page.nAddTopTree ??= 0;
page.bAutomaticResize ??= false;
page.nTreeMinWidth ??= 210;
page.nTreeMinHeight ??= 250;
page.nWidthDes ??= 0;
page.nHeightDes ??= 0;
page.nAddSizeScroll ??= 0;
takeSwitchesAsTexts('bAutomaticResize');

export function hidesLevelTitles(): boolean {
  return Number(page.iShow_Hide_Title) === 1;
}
