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
     * For the server's pages, which tell the kind of what was clicked by what is around it: "CHART…", "Gauge…" or
     * "MapReg…", and "PGB…", "banner_marquee_…" or "DTD…".
     */
    ev_id_Obj: Element | null;
    ev_id_DChart: string;
    ev_id_Div: string;
    /** The place in the window of a click on a street map. */
    x: number | null;
    y: number | null;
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
    /** The same for tasks, for a description, and for changing comments: only who wrote some may. */
    bShowBPM: boolean;
    bShowGenInfo: boolean;
    bEditComm: boolean;
    /** Its dimensions: those that the filter splits up are among them, or the server's suggestion. */
    bDimsFilterAdded: boolean;
    bHaveSuggest: boolean;
    /** While the menu of a row is made, the dimensions that the row shows. */
    aDimsDD: readonly Key[] | null;
    /** Drilling goes on in the same table. */
    bDDSameTable: boolean;
  }
}
page.EASCube ??= 0;
page.EASMD = typeof page.EASMD === 'string' ? page.EASMD : ''; // not the field of that name, which browsers offer too
page.EASComp ??= '';
page.IdTD ??= '';
page.ev_id_Table ??= '';
page.ev_id_Obj ??= null;
page.ev_id_DChart ??= '';
page.ev_id_Div ??= '';
page.x ??= null;
page.y ??= null;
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
page.bShowBPM ??= false;
page.bShowGenInfo ??= false;
page.bEditComm ??= false;
page.bDDSameTable ??= false;
