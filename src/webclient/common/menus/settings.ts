/** What pages set for their menus, and what they can ask about them. */
import { page } from '../../../page';
import { takeSwitchesAsTexts } from '../values/flags';
import type { JovrelMenu } from './menu';

declare module '../../../page' {
  interface PageState {
    /** The menu opened last, also after it closed: `isOpen` tells whether it shows. */
    jovrelRootMenu: JovrelMenu | null;
    /** The menus opened since that one opened; their places are their ids. */
    jovrelMenus: JovrelMenu[];
    /** The stacking order of menus made from now on. */
    jovrelMenuZIndex: number;
    /** Pixels added to the pointer's place, for menus that open in another frame than the press. */
    jovrelMenuLeftMinus: number;
    /** Each opening menu notes where in the pressed element the press was, in the two values below. */
    jovrelCalculatedPos: boolean;
    jovrelXPos: number;
    jovrelYPos: number;
    /** Milliseconds after which a menu closes that the pointer has left; none: it stays. */
    jovrelMenuTimeout: number | null;
    /** The pictures of a tick, of a submenu's arrow and of nothing, as seen from the page. */
    checkMenuImage: string;
    subMenuImage: string;
    transparentImage: string;
    /** The folder of the client's pictures, as seen from the page. */
    image_folder: string;
    /** The page has started up and can work on commands. Until then no menu opens. */
    bLoading: boolean | 0 | 1;
    /** The way from the page to the client's base folder, "" or with a slash at the end. */
    jsDir: string;
  }
}
page.jovrelRootMenu ??= null;
page.jovrelMenus ??= [];
page.jovrelMenuZIndex ??= 1000;
page.jovrelMenuLeftMinus ??= 0;
page.jovrelCalculatedPos ??= false;
page.jovrelXPos ??= 0;
page.jovrelYPos ??= 0;
page.jovrelMenuTimeout ??= null;
page.checkMenuImage ??= 'tick.gif';
page.subMenuImage ??= 'newOption.gif';
page.transparentImage ??= 'blankimage.gif';
page.image_folder ??= 'images/';
takeSwitchesAsTexts('bLoading', 'jovrelCalculatedPos');
