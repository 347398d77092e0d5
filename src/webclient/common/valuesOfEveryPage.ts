/** Values that every page has, whichever features it loads: server pages and their dialogs read and set them. */
import { page } from '../../page';
import { takeSwitchesAsTexts } from './values/flags';

declare module '../../page' {
  interface PageState {
    /** What the formula and calculated-column dialogs offer: operands, and the dashboard's variables as `[name]`. */
    ccOperators: unknown[];
    ccVariables: string[];
    /** By cube key, the user's security levels joined by "|". */
    ComCubeUserLevels: Record<string, string>;
    /** Pixels that wizard and analysis windows add to their height. */
    nAddToResize: number;
    /** The report toolbar answers to the pointer. */
    bAddBodyEvtReportTB: boolean;
    /** 1: a changed filter is only noted on the server until the filters are applied. 0: it refreshes the dashboard. */
    bApplyFilters: 0 | 1;
    /** Comments show their author and period. */
    bShowHeaderComms: boolean;
    /** The table with the comments on a value cell: whether there is one, and its width. */
    bHaveTbComms: boolean;
    sStyWidth: string;
    /** The dashboard is being made into a document, which waits for its pictures. */
    bExportDash: boolean;
    /** What the colour picker leaves out. */
    oColorPickerInit: { bHideCustomColors: 0 | 1; bHideTransp: 0 | 1; bHidePalette: 0 | 1 };
  }
}
page.ccOperators ??= [];
page.ccVariables ??= [];
page.ComCubeUserLevels ??= {};
page.nAddToResize ??= 40;
page.bAddBodyEvtReportTB ??= true;
page.bApplyFilters ??= 0;
page.bShowHeaderComms ??= true;
page.bHaveTbComms ??= false;
page.sStyWidth ??= '';
page.bExportDash ??= false;
page.oColorPickerInit ??= { bHideCustomColors: 0, bHideTransp: 0, bHidePalette: 0 };
takeSwitchesAsTexts('bApplyFilters', 'bAddBodyEvtReportTB', 'bShowHeaderComms');
