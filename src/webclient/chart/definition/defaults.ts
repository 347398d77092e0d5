/**
 * The definition of a chart that has none yet, put together from pieces. Pages that create charts call the pieces by
 * name.
 */

type Item = number | string;
type FontItems = [fn?: string, fs?: Item, fc?: Item, fbc?: Item, r?: Item];

const PYRAMID = 'pyr|Style|none|Labels|0|Angle|0|Gap|soft|Ilum|0|Pyramid|';
export const USUAL_MARGINS = '40@20@30@10';

/** The effects behind the two legends, by the names that a caller may give them other values under. */
const EFFECTS: Readonly<Record<string, string>> = {
  InvertAxis: '0',
  DrawTotal: '0',
  DrawDetail: '1',
  HideAllZeros: '0',
  Border: 'none',
  HideLastZeros: '0',
  OnlyChart: '0',
  axesStyle: '0',
  showTotalStacked: '0',
  AlarmChart: '0',
  BackColorAlarm: '0',
  DefaultColorAlarm: '00FF00',
  Margenes: USUAL_MARGINS,
  Cuadrantes: '0',
  InvertGantt: '0',
  NoPlott: '-1',
  BubbleSizeFactor: '1',
  SemiTransparentColors: '0',
  NavScsFav: '0',
  Zoom: '100',
  CenterLabelVert: '0',
  ChartSubtotal: '1',
  HideAllNulls: '1',
  chart3Gen: '0',
  '3GenY2': '',
  '3GenYGal': '2|1',
  doAnimation: '0',
  areaGradiante: '0',
  getPyramid_Src: PYRAMID,
  maximizar: '0',
  colorTemplate: '-1',
};

/** Names and their values are two lists joined by ",". */
function getEffects_Src(Data = '', Val = ''): string {
  const names = Data.split(',');
  const values = Val.split(',');
  return Object.entries(EFFECTS)
    .map(([name, value]) => (names.includes(name) ? (values[names.indexOf(name)] ?? '') : value))
    .join(',');
}

function getFont_Src(...[fn = 'calibri-.ttf', fs = 9, fc = 0, fbc = -1, r = 0]: FontItems): string {
  return `${fn}|${fs}|${fc}|${fbc}|${r}_F_`;
}

/** A legend: its font, where it stands, and its frame and centring. */
function getSerBox_Src(pos = 'none', border = '|0|0', ...font: FontItems): string {
  return getFont_Src(...font) + pos + border;
}

function getAxisY_Src(axisColor: Item = 14737632, ...font: FontItems): string {
  return `${getFont_Src(...font)}1|${axisColor}|1|0|1|0|0|1|0|0||1|0||0|outside|1||`;
}

function getAxisY2_Src(axisColor: Item = 14737632, ...font: FontItems): string {
  return `${getFont_Src(...font)}1|${axisColor}|0|0|1|0|0|1|0|0||1|0||0|outside|1||`;
}

function getAxisX_Src(axisColor: Item = 14737632, ...font: FontItems): string {
  return `${getFont_Src(...font)}1|${axisColor}|1|1|1|0|0|1|0|1||0|0||0|outside|1||`;
}

function getSer_Src(color: Item): string {
  return `${getFont_Src()},-1,32;3;2;0;0,1,0,0,${color},0,0.7,0,0`;
}

const getTSup_Src = () => getFont_Src(undefined, 15);
const getTitle_Src = () => getFont_Src();
const getPIE_Src = () =>
  '|Exp||Depth||Icons||Texture|layCIR!Text!5,35,0,0,0,3|Layout||Fmt|RoundedEdge|Style||Rot|0|StartAngle|0|TwoLinesText||PIE|';
const getColors_Src = () =>
  '|UserColors|-1,-1|ChartColors|7770368,2830038,13434879,16777164,6684774,8421631,13395456,16764108,8388608,16711935,65535,16776960,8388736|SeriesColor||COLORS|';
const getGrid_Src = () => '14737632,1,14737632,1,4,4,-1,0,0';

/** The definition of a new table's chart: bars. */
export function getChartDefault(): string {
  const effects = ['barSide#barSide@barSide', 0, 20, 30, 0, getSerBox_Src(), getSerBox_Src(), getEffects_Src()];
  const titles = [
    getTSup_Src(),
    '|TSup|',
    getTitle_Src(),
    '|TInf|',
    getTitle_Src(),
    '|TIzq|',
    getTitle_Src(),
    '|TDer|',
  ];
  const axes = [getAxisY_Src(), getAxisY2_Src(), getAxisX_Src()];
  return [
    `0,0,0,0,0,0|POS|${effects.join(',')}|EFFECTS|${getPIE_Src()}${titles.join('')}|TIT|${getColors_Src()}`,
    `-1|IDX||STRIPES|${axes.join('@')}|AXIS|${getGrid_Src()}|GRID|,@.|REG|`,
    `${getSer_Src(7770368)}#S#${getSer_Src(2830038)}|SER||INF|`,
  ].join('');
}

export const definitionPieces = {
  getAxisX_Src,
  getAxisY2_Src,
  getAxisY_Src,
  getChartDefault,
  getColors_Src,
  getEffects_Src,
  getFont_Src,
  getGrid_Src,
  getIDX_Src: () => '-1|IDX|',
  getLegBox_Src: getSerBox_Src,
  getMargenes_Src: () => USUAL_MARGINS,
  getPIE_Src,
  getPyramid_Src: () => PYRAMID,
  getReg_Src: () => ',@.|REG|',
  getSerBox_Src,
  getSer_Src,
  getStripes_Src: () => '|STRIPES|',
  getTDer_Src: getTitle_Src,
  getTInf_Src: getTitle_Src,
  getTIzq_Src: getTitle_Src,
  getTSup_Src,

  /** The same for the text that the chart wizard works on: its fields up to the margins, up to the legends, the rest. */
  getBeforeMargenes_Wizard: () =>
    ['1', '0', getGrid_Src(), '|UserColors|16777215', '16777215', '20', '30', '0', '0', '0', '1', '00FF00'].join('_'),
  getAfterMargenes_Wizard: () => '0_1_1_1_0_-1_1_0__0',
  getAfterLeg_Wizard: () => ['100', '0', '0', getPIE_Src().replaceAll('_', '*'), '1', '0'].join('_'),
  getAxisY_Wizard: () => '0_0_1_0_0_1_0_0_1_2_1_40_1_1_0___outside_1___calibri-.ttf|9|0|-1|0_F_',
  getAxisY2_Wizard: () => '1_0_0_0_0_1_0_0_1_0_1_ 0_1_0_0___outside_1___calibri-.ttf|9|0|-1|0_F_',
  getAxisX_Wizard: () => '2_0_1_0_1_1_0_0_1_2_1_ 1_1_1_0___outside_1___calibri-.ttf|9|0|-1|0_F_',
};
