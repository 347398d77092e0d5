/** A map of a dashboard: regions or a view of several dimensions that the page draws, or markers that a frame shows. */
import { page } from '../../../page';
import type { Colour } from '../../common/colours/conversions';
import { addOperations } from '../../common/operations';
import type { Key } from '../../data/catalogue/cubes';
import { markerClicks } from '../clicks/markerClicks';
import { regionClicks } from '../clicks/regionClicks';
import type { RegionMapData } from '../regions/regionData';
import { regionMap } from '../regions/regionMap';

declare module '../../../page' {
  interface PageState {
    /** Each map stands under "MAP1" and under "MapReg1". */
    oXylarMaps: Record<string, clsMapRegion>;
  }
}
page.oXylarMaps ??= {};

const operations = [regionMap, regionClicks, markerClicks] as const;

type Operations = typeof regionMap & typeof regionClicks & typeof markerClicks;

/** The dashboard's page sets what differs from these values. Where nothing is said of one, it is only kept for the page. */
export interface clsMapRegion extends Operations {}
export class clsMapRegion {
  name = 'MapRegion';
  /** Its number, in the ids of its elements ("MAP1", "MAP1_paint") and in the name of its regions' data ("oMAP1"). */
  index = 0;
  left = 0;
  top = 0;
  /** In pixels. */
  width = 300;
  height = 200;

  /** Counts only where nothing lets the dashboard's background through. */
  bgcolor: Colour = 125;
  borderColor: Colour = 16249066;
  /** File name of the picture behind it. */
  backimage = '';
  bTransparent = true;
  /** "none", or anything else for a shadow. */
  sBorder = 'none';
  /** Of a region under the pointer, and of markers and items without an alarm. */
  colorSel: Colour = 0;
  /** The colours of the smallest, the largest and the middle value. */
  colorIni: Colour = '#FFFFFF';
  colorFin: Colour = '#0000FF';
  colorMedio: Colour = '#00FFFF';
  /** Alarms colour what is shown, with the colour that they put behind values or with that of the values. */
  bViewAlarms: boolean | 0 | 1 = true;
  bAlarmForeColor: boolean | 0 | 1 = false;
  /** The column whose alarms colour a tree map. */
  iColAlarm = 0;
  /** Of the legend of regions. */
  font: { fontName: string; color: Colour; fontWeight: string; fontSize: string } = {
    fontName: 'calibri',
    color: 8421504,
    fontWeight: 'bold',
    fontSize: '12px',
  };
  /** Of the texts in views. Markers go by two more: whether members with 0 get one ("1"), and how near the map begins. */
  fontD3: {
    name: string;
    size: string;
    bold: string;
    italic: string;
    underline: string;
    fc: Colour;
    bc: Colour;
    bShowZeros?: string | number;
    iZoom?: string | number;
  } = {
    name: 'calibri',
    size: '10',
    bold: '1',
    italic: '0',
    underline: '0',
    fc: '#000000',
    bc: '-1',
    bShowZeros: '1',
    iZoom: '0',
  };
  /** The levels of a tree map: one (0), two (1) or all (2). A heat map has its labels left (0) or right. */
  TreeMap: number | string = '';

  cube: Key = -1;
  /** Its members are the regions, markers or items. */
  dimension: Key = -1;
  /** The dimension above, whose members colour pins. A radius names the nearest member of it. */
  dimensionAgr: Key = -1;
  periodKey = 4;
  fechaIni = '';
  fechaFin = '';
  indicator: Key = 0;
  /** "_12" while it shows another indicator than its own. */
  current_CI = '';
  /** The table that feeds it: "TD5". */
  TableData = '';
  /** What to ask for to get its data again: "{sIndicators:11 _XWComa_PeriodKey:4}". */
  objJovrelDataInf: string | object = {};
  /** The attributes with the places of members. */
  longitud_ID: Key = 0;
  latitud_ID: Key = 0;

  /** What it shows, "Markers_Pin" or "TreeMap"; of regions, how they move at a click. */
  effect = 'ZoneMove';
  /** The page draws it; otherwise markers show in a frame, by "Apple" or another engine. */
  bMapReader = true;
  mapEngine = 'Google';
  sMarkerEffect = 'SoftBar';
  sMarkerType = '';
  /** In pixels; 0 for 50. The height is also the size of a heat map's cells. */
  iMarkerWidth = 0;
  iMarkerHeight = 0;
  /** The dashboard that a click on a marker opens: group and key, "5|12". */
  sScsKey = '';
  /** A click filters what follows the map. */
  sync = false;
  bSyncTables = false;
  bShowMapControls = true;
  /** The window of a marker offers to drill. */
  bDrilldown = false;
  /** A table shows as the tooltip of markers. */
  bToolTipTable = false;
  sToolTipTable = '';

  /** The markers as a text; "-1" before there are any. */
  sMarkerInf = '-1';
  /** The indicator's name. */
  sDataDesc = '';
  dMaxVal = 0;
  dMinVal = 0;
  /** Into how many ranges of value the regions fall, up to where each reaches, and their colours. */
  cuts = 0;
  cutVals: number[] = [];
  cutColors: Colour[] = [];
  /** The legend lists the ranges; otherwise it is a bar that goes from colour to colour. */
  bVerCortes = true;
  /** The regions that were drawn last. */
  oXMF: RegionMapData | null = null;
  /** Its frame has been loaded. */
  bReadyToDraw = false;

  /** It shows what lies near a place. */
  bRadioEnabled = false;
  radioInfluencia: number | false = false;
  /** Whether an empty radius shows its tables unfiltered. */
  bRI_LoadFullTable: boolean | 0 | 1 = 0;
  /** The middle of the radius. */
  infTemp: Partial<Record<'country' | 'state' | 'city' | 'desc' | 'lat' | 'lng', string | number>> = {};
  bCercasEnabled = false;
  /** Analysis, dimensions ("1|2") and filter of the geofences. A heat map has the order of its rows and columns here. */
  sCercasKeyAna: Key = '';
  sCercasKeyDim: Key = '';
  sCercasFilter = '';

  filters = '';
  levels = '';
  File = '';
  indicatorName = '';
  sendMapEffect = '';
  bScript = true;
  indicators = '';
  operando = -1;
  sFormat = '';
  ajusteAuto = true;
  aMarkerDims: unknown[] = [];
  aMarkersKey: unknown[] = [];
  aMarkersInf: unknown[] = [];
  sScsKeyDefault = '';
  bCercasEdition = false;
  d3Map = false;
  d3MapData: unknown[] = [];
  nAttDate = -1;
  nPerWiz = -1;

  /** The colours of its markers, joined by ",". */
  declare sColors?: string;
  /** The page may set these: one scale for all sizes, and (false) markers in the colours of their alarms. */
  declare bMaxAbsolute?: boolean;
  declare bUseSelectDefault?: boolean;
  declare sRadioStartInf?: string;
  /** What a view shows, and whether it takes part. */
  declare data?: unknown;
  declare visible?: boolean;
}
addOperations(clsMapRegion, ...operations);
