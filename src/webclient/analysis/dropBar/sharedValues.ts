/** What the bar of a person's own buttons shares by name with the trees that things are dragged from. */
import { page } from '../../../page';
import type { MenuKeys } from '../../common/menus/quickMenu';
import type { Key } from '../../data/catalogue/cubes';

declare module '../../../page' {
  interface PageState {
    /** The drag under way began on a button of the bar: dropped there, the button moves. */
    bMove?: boolean;
    /** Empty, or when the button that is dragged came to the bar. */
    sMoveDate?: string;
    /** The cube of the analysis, "0" for a bar that serves none, and its dimensions. */
    Cube?: Key;
    aDKeys?: (Key | MenuKeys)[];
    /** The dimensions as the menu has them, as the server's page wrote them, and their labels. */
    aKeys?: (Key | MenuKeys)[];
    aKeysOrig?: (Key | MenuKeys)[];
    aDescs?: unknown;
    bFromEAS: boolean;
    /** Where the last button ends, in pixels, and the number of the next separator. */
    leftpos?: number;
    NextSepID?: Key;
  }
}
page.bDeleteEAS ??= false;
page.bMove ??= false;
page.sMoveDate ??= '';
page.aKeys ??= [];
page.aKeysOrig ??= [];
page.aDescs ??= [];
page.bLoading ??= 0;
page.bFromEAS ??= true;
