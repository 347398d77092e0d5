/**
 * What was clicked last. The menu that opens at the click writes it down; what is chosen there acts on it, and keeps
 * acting on it until the next click.
 */
import { page } from '../../page';
import type { Key } from '../data/catalogue/cubes';

declare module '../../page' {
  interface PageState {
    EASCube: Key;
    /** The value, as `data/clickedValue.ts` writes it. */
    EASMD: string;
    /** The component; of a chronological table's chart with "_CompSep_" and how the chart is drawn. */
    EASComp: string;
    /** The table, "TD1"; empty for other components and on an analysis page. */
    IdTD: string;
    /** The id of its element, "TableTD1". */
    ev_id_Table: string;
    /**
     * In a table the members, the column and, behind "_XWF_", the start of the period. Of a value cell with comments its
     * id, "XCELLP1…". Who has chosen a comment on it finds the place of that here.
     */
    IdCell: string;
    /** The element, or none for a place on a street map. */
    objClicked: Element | null;
    /** What its attributes tell: the comments on the value, as the server wrote them, and the reports linked to it. */
    sComm: string;
    sLinkers: string;
    /** The comments on the value by their keys, and each with its key in front. */
    aDesc_Comms: Record<string, string | undefined>;
    aAll_Comms: string[];
    /** What the menu at the click may offer: comments, other periods, and the trend. */
    bShowComm: boolean;
    bShowPeriods: boolean;
    bAddTrendDD: boolean;
    /** Its dimensions: those that the filter splits up are among them, or the server's suggestion. */
    bDimsFilterAdded: boolean;
    bHaveSuggest: boolean;
    /** While the menu of a row is made, the dimensions that the row shows. */
    aDimsDD: readonly Key[] | null;
  }
}
page.EASCube ??= 0;
page.EASMD = typeof page.EASMD === 'string' ? page.EASMD : ''; // not the field of that name, which browsers offer too
page.EASComp ??= '';
page.IdTD ??= '';
page.ev_id_Table ??= '';
page.IdCell ??= '';
page.objClicked ??= null;
page.sComm ??= '';
page.sLinkers ??= '';
page.aDesc_Comms ??= {};
page.aAll_Comms ??= [];
page.bShowComm ??= false;
page.bShowPeriods ??= true;
page.bAddTrendDD ??= true;
page.bDimsFilterAdded ??= false;
page.bHaveSuggest ??= false;
page.aDimsDD ??= null;
