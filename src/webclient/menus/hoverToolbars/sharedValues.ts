/** The page's values about the bar that comes over a component, also for who only keeps it away. */
import { page } from '../../../page';

declare module '../../../page' {
  interface PageState {
    /** The bar that shows, and its rounded ends where it has them. */
    oDivTB: HTMLElement | null;
    oDivTBLeft: HTMLElement | null;
    oDivTBRight: HTMLElement | null;
    /** The slide that holds the bar; none where it stands on the page itself. */
    oDivAppChild: Element | null;
    /** Where the next button comes in the bar, in pixels: this far behind the margin, and this far down. */
    nSepTB: number;
    nMarginLeftTB: number;
    nMarginTopTB: number;
    /** How far the element under the pointer is moved within its component, in pixels. */
    leftPos: number;
    topPos: number;
    /** The bar goes when this timer ends. */
    temporComp: number | null;
    /** The component whose bar was made last, by its id; of tables that is "TD" and a number. */
    LastMenuShowed: string;
    /** The table to which the last command from a bar went; empty after any other button. */
    LastTableEASTree: string;
    /** The types of periods that the filter with the bar offers, "4,5"; empty for all. */
    sValidPKsTB: string;
    /** Bars may come. While somebody moves a component in the designer they don't. */
    bShowTB: boolean;
    /** The stacking order of bars. */
    zIndexTB: number;
    /** The component that the designer's menus open for, and the one that a choice in them changes. */
    oComponentMenu: Element | null;
    oComponentMenuSet: Element | null;
  }
}
page.oDivTB ??= null;
page.oDivTBLeft ??= null;
page.oDivTBRight ??= null;
page.oDivAppChild ??= null;
page.nSepTB ??= 10;
page.nMarginLeftTB ??= 5;
page.nMarginTopTB ??= 5;
page.leftPos ??= 0;
page.topPos ??= 0;
page.temporComp ??= null;
page.LastMenuShowed ??= '';
page.LastTableEASTree ??= '';
page.sValidPKsTB ??= '';
page.bShowTB ??= true;
page.zIndexTB ??= 98;
page.oComponentMenu ??= null;
page.oComponentMenuSet ??= null;
