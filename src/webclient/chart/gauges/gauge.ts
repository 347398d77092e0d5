/** Needles over a round scale, with the bands of their alarms around it. */
import { page } from '../../../page';
import { addOperations } from '../../common/operations';
import { takeSettingsAsTexts } from '../../common/values/flags';
import type { Key } from '../../data/catalogue/cubes';
import { type Arrival, NOT_REQUESTED } from '../../table/model/arrival';
import type { StoredColour } from '../colours/paint';
import type { oAlarm } from './alarmBand';
import { copying } from './copying';
import { filling } from './filling';
import { formerOperations } from './formerOperations';
import type { oNeedle } from './needle';
import { picture } from './picture/getImage';
import { queries } from './queries';
import { scaleBounds } from './scaleBounds';
import { needleTooltips } from './tooltips';

declare module '../../../page' {
  interface PageState {
    /** By their ids: "GAU1", or "GAUGE_TD1_R5_C3" for one in the cell of a table. */
    oGauges: Record<string, oGauge | undefined>;
  }
}
page.oGauges ??= {};

const operations = [filling, copying, queries, scaleBounds, needleTooltips, picture, formerOperations] as const;

type Operations = typeof filling &
  typeof copying &
  typeof queries &
  typeof scaleBounds &
  typeof needleTooltips &
  typeof picture &
  typeof formerOperations;

const WRITTEN_AS_TEXTS = [
  ...(['width', 'height', 'min', 'max', 'numSep', 'iDecimals', 'iPorcInc', 'iPorcDec', 'chartEngine'] as const),
  ...(['factorAlarm', 'iArcWidth', 'bHideAlarmsTmp', 'bIgnoreAjustMaxMin', 'bEASReporter'] as const),
  ...(['bTransparent', 'bShowLabels', 'bShowAlarms', 'bShowMinorTick', 'bShowTick', 'bMedidor'] as const),
  ...(['bRedondeaMax', 'bRedondeaMin', 'bMaxCalculado', 'bMinCalculado', 'bAlarmBackColor', 'doAnimation'] as const),
] as const;

/** The dashboard's page sets what differs from these values. Where nothing is said of one, it is only kept for the page. */
export interface oGauge extends Operations {}
export class oGauge {
  name = 'Gauge';
  File = 'gauge.png';
  /** Behind the names of its elements: its number, or its cell in a table. */
  index: number | string = 0;
  left = 0;
  top = 0;
  /** In pixels. Of half a circle, the height is that of the whole one. */
  width = 200;
  height = 100;
  /** Where the numbers stand: "outside" or "inside" the scale, or so many pixels from it. */
  factorSize: string | number | null = null;
  factorReal = 0.16;
  /** How large the hole of the ring is, in tenths. */
  factorAlarm = 6;
  Needles = '';
  doAnimation = false;
  /** The step of an animation that runs: meanwhile scale and bands stay as they are. */
  iAni: number | null = null;
  bgColor: StoredColour = 16777215;
  borderColor: StoredColour = 0;
  ballColor: StoredColour = 0;
  /** Of the scale's line. */
  iArcWidth = 2;
  /** "arial|8|0|-1|0|F|" */
  font: string | null = null;
  ballsize = 25;
  /** Of the scale's line and its ticks. */
  arcColor: StoredColour = 8404992;
  /** The parts of the scale. Without any there is only the ring. */
  numSep = 4;
  /** File name of the picture behind it. */
  backimage = '';
  bTransparent = false;
  b3D = true;
  /** The mask of the scale. */
  sFormat = '#,##0';
  iDecimals = 0;
  bScript = true;
  bShowLabels = true;
  /** "none", or anything else for a frame. */
  border = 'none';
  /** Bands have the colour that alarms put behind values, not that of the values. */
  bAlarmBackColor = true;
  bShowAlarms = true;
  /** Tooltips have several lines. */
  bEASReporter = false;
  indexAlarm = 0;
  bInvertirVeloc = false;
  imgAlarms: unknown = null;
  /** Whether it waits for variables. */
  nDataFromGJD: Arrival = NOT_REQUESTED;
  /** What made it: 0 the server, 1 the designer for desktops, 2 the web designer. */
  chartEngine = 0;
  /** The ends of the scale. */
  min: number | null = 0;
  max: number | null = 100;
  /** The smallest and the largest of the values that have come so far. */
  minCalc: number | null = null;
  maxCalc: number | null = null;
  /** The end of the scale as it was drawn, and its step where the web designer made the gauge. */
  maxTemp = 0;
  maxTempScale = 0;
  step = 0;
  bShowMinorTick = true;
  bShowTick = true;
  /** Needles show their own values. Otherwise the first value is 100 %, and the others are shown as parts of it. */
  bMedidor = false;
  bRedondeaMax = true;
  bRedondeaMin = true;
  /** The end of the scale follows the values. */
  bMaxCalculado = true;
  bMinCalculado = false;
  /** The needle that stands for an end of the scale: its number from 1, or of the web designer's gauges its key. */
  iIndicadorMax: Key = -1;
  iIndicadorMin: Key = -1;
  /** Whose alarms make the bands: a needle's number from 0, or on the web designer's dashboards its key. */
  iNeedleAlarm: Key = -1;
  iRowTable = -1;
  iColTable = 0;
  /** The scale reaches so many percent beyond the values. */
  iPorcInc = 10;
  iPorcDec = 10;
  OperDivisor = 1;
  /** The first value of all. */
  dMedidorVal100 = 0;
  bInvertColorLabel = 0;
  /** Colours for the needles, "*", and what their columns are seen as. */
  NeedleColors = '';
  lightEffect = 'concaveGra';
  /** The angle that its scale goes round, in degrees: 180 or nothing for a half circle. 361 and 362 have no ring. */
  Style: number | string = '';
  sensibilidad = 2;
  marginTop = 5;
  marginRight = 5;
  marginBottom = 5;
  marginLeft = 5;
  /** One for each needle: the gauge is drawn once it has as many. */
  aNeedlesColor: StoredColour[] = [];
  iNeedlesIdx = 0;
  bHideAlarmsTmp = false;
  /** Scale and bands are drawn as they stand. */
  bIgnoreAjustMaxMin = false;
  /** By place, for needles without a colour of their own. */
  aNeedlesColorDefault = [255, 16771379, 65535, 16711680, 65280, 1];
  /** Its heading stands in the log already. */
  bIniMsgSend = 0;
  R: unknown = null;
  G: unknown = null;
  B: unknown = null;
  AlarmsSrc = '';
  aAlarms: oAlarm[] = [];
  aNeedles: oNeedle[] = [];
  /** By needle, the variable that it shows: "[sales]". */
  aVars: Record<number, string | undefined> = {};
  /** How far these variables are, and which value cell brings each of them; -1 once it has. */
  aVariablesCells: Record<string, Arrival> = {};
  aVariablesCellsOnLoading_indexCell: Record<string, number> = {};
  /** The bands stand in the reverse order of their text. */
  bReverseAlarm = false;
  /** The page adds these: names of the variables, and on the web designer's gauges calculated values with their needles. */
  declare aVarsName?: Record<number, string | undefined>;
  declare aNeedlesKeysCalc?: string[];
  declare aNeedlesKeysCalcIdx?: number[];

  constructor() {
    takeSettingsAsTexts(this, ...WRITTEN_AS_TEXTS);
  }
}
addOperations(oGauge, ...operations);

export function isHalfCircle({ Style }: Pick<oGauge, 'Style'>): boolean {
  return Number(Style) <= 180;
}
