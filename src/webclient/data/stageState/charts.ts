/** What the charts and gauges of a dashboard share. */
import { page } from '../../../page';
import type { DrawnChart } from '../../../surroundings/drawing/surface';
import { takeSwitchesAsTexts } from '../../common/values/flags';
import type { Key } from '../catalogue/cubes';

declare module '../../../page' {
  interface PageState {
    /** The most series and points that a chart draws; 0 for all. */
    gMAX_SERIES: number;
    gMAX_POINTS: number;
    /** Charts show the hidden columns of their tables too. */
    gDRAW_HIDDEN_COLS: boolean | 0 | 1;
    /** By the id of a chart's element: the drawn charts of this page, and those of tables. */
    aChartsHC: Record<string, DrawnChart | undefined>;
    oCharts: Record<string, DrawnChart | undefined>;
    /** Also by that id how a chart was drawn that can be turned; by the id of a table which of its charts shows. */
    aChartActive: Record<string, unknown>;
    /** By the id of a chart's element: where its labels and totals stand. */
    aLblDesplazaPorc: Record<string, Record<string, number>>;
    aLblTotalStacked: Record<string, unknown>;
    /** The tables that are exchanging an indicator or a dimension just now. */
    currentChangeDimInd: string[];
    /** Set to leave the next exchange out. */
    bNotChangeDimInd: boolean;
    /** Colours that members keep in every chart: by cube, dimension and member key. */
    aColorsByDimension: Record<Key, Record<Key, Record<string, string>>>;
    /** The colours of other charts, joined by ","; those of the page around this one count first. */
    sColorsChartDefault: string;
    /** Changes of a chart are written into the definition of its table. */
    bChartG8: boolean;
    /** The designer is adding a chart; or the table whose chart its wizard makes. */
    bAddNewChartComp: boolean;
    iAddNewChartByWizard: number | false;
    /** The palette chosen for the wizard; -1 for none. */
    backColorPalette: number;
    /** The chart whose point was clicked, while the click works, and the rows of all points chosen with it, joined by ",". */
    sExecutingClickOnChart: string;
    chartMultiSelect: string;
    /** The names of the gauges' own backgrounds. */
    sImgVels: string;
    /** Where the export of all charts stands, which is switched off. */
    exportChartsX_timer: number;
    index_aChartsHC: number;
  }
}
page.gMAX_SERIES ??= 0;
page.gMAX_POINTS ??= 0;
page.gDRAW_HIDDEN_COLS ??= false;
page.aChartActive ??= {};
page.aChartsHC ??= {};
page.oCharts ??= {};
page.aLblDesplazaPorc ??= {};
page.aLblTotalStacked ??= {};
page.currentChangeDimInd ??= [];
page.bNotChangeDimInd ??= false;
page.aColorsByDimension ??= {};
page.sColorsChartDefault ??= '';
page.bChartG8 ??= false;
page.bAddNewChartComp ??= false;
page.iAddNewChartByWizard ??= false;
page.backColorPalette ??= -1;
page.sExecutingClickOnChart ??= '';
takeSwitchesAsTexts('gDRAW_HIDDEN_COLS', 'bChartG8', 'bNotChangeDimInd', 'bAddNewChartComp');
page.chartMultiSelect ??= '';
page.sImgVels ??= '';
page.exportChartsX_timer ??= 0;
page.index_aChartsHC ??= 0;
