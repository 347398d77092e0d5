/** How a page shows the period that it works with. Pages set these after the scripts have loaded. */
import { page } from '../../../page';
import '../../common/menus/settings';
import '../../common/texts/table';
import { takeSwitchesAsTexts } from '../../common/values/flags';
import type { Key } from '../catalogue/cubes';

declare module '../../../page' {
  interface PageState {
    /** The period's key; -99 for all periods. */
    sTBPeriod_Key: Key;
    /** The mask in which its dates show, and its name. */
    sTBPeriod_Format: string;
    sTBPeriod_Name: string;
    /** The server lists the period's ranges one by one, and their descriptions stand for dates. */
    sTBPeriod_CatVar: boolean;
    /** The mask in which `formatDate` writes. Whoever calls it sets the mask first. */
    theFormat: string;
    /** Finds the hyphens in dates. */
    regexp: RegExp;
    /** The words for the server's current period, and for its current relative one. */
    sActual: string;
    sActRel: string;
  }
}
page.sTBPeriod_Key ??= 4;
page.sTBPeriod_Format ??= 'mmm yyyy';
page.sTBPeriod_Name ??= 'Month';
page.sTBPeriod_CatVar ??= false;
takeSwitchesAsTexts('sTBPeriod_CatVar');
page.theFormat ??= 'yyyy-mm-dd';
page.regexp ??= /-/g;
page.sActual ??= page.ML[71];
page.sActRel ??= page.ML[72];

// Pages with periods stand in the client's base folder. Dashboards don't, and set their own.
page.checkMenuImage = 'images/tick.gif';
page.subMenuImage = 'images/newoption.gif';
page.transparentImage = 'images/blankimage.gif';
