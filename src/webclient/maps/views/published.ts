/** What pages call of the views by name. */
import { BubbleBounce } from './bouncingBubbles/bouncingBubbles';
import { BubblePack } from './bubblePack/bubblePack';
import { check_Map_Clones } from './data/clones';
import { isValidNodeX } from './data/hierarchy';
import { getNodeSourceLevel_X } from './data/tree';
import { MakeMultiDimensionCharts } from './data/viewsOfTable';
import { plotMapChart } from './drawing/plotMapChart';
import { showClearFilter } from './everyView/clearFilter';
import { call_ExecuteClickOnGoogleMap } from './everyView/clicks';
import { averageRGB, generateGradiant, getCircleColor, gradiantBetweenTwoColors, hex2RGB } from './everyView/colours';
import { clearPreviousSVG, showNoData } from './everyView/drawing';
import { wrap } from './everyView/settings';
import { decodeEntities, escapeHtml, htmlDecode, htmlEncode, unescapeHtml } from './everyView/texts';
import { mousemove, mouseover } from './everyView/tooltip';
import { makeGrafo } from './graph/graph';
import { HeatMap } from './heatMap/heatMap';
import { makeTree } from './tree/tree';
import { makeTreeMapNLevels } from './treeMap/allLevels';
import { makeTreeMap1Level } from './treeMap/oneLevel';
import { makeTreeMap2Levels } from './treeMap/twoLevels';
import { drawD3Diagram } from './venn/circles';
import { circleInsideIsWrong, Venn } from './venn/venn';
import { wrapText } from './venn/wrapText';
import { Wheel } from './wheel/wheel';
import { WordCloud } from './wordCloud/wordCloud';

/**
 * The shorthand keys make each function's own name the one that callers look up, so renaming a
 * function where it is defined also changes the name under which it is reached here.
 */
const drawings = {
  BubbleBounce,
  BubblePack,
  HeatMap,
  Venn,
  Wheel,
  WordCloud,
  circleInsideIsWrong,
  drawD3Diagram,
  wrapText,
  makeGrafo,
  makeTree,
  makeTreeMap1Level,
  makeTreeMap2Levels,
  makeTreeMapNLevels,
};

/**
 * Helpers for colours, texts, clicks and the pointer rather than whole views. They are kept apart
 * for reading only, since a caller finds both groups on one flat object. `wrap` here and
 * `wrapText` above are two different functions.
 */
const services = {
  averageRGB,
  generateGradiant,
  getCircleColor,
  gradiantBetweenTwoColors,
  hex2RGB,
  decodeEntities,
  escapeHtml,
  htmlDecode,
  htmlEncode,
  unescapeHtml,
  call_ExecuteClickOnGoogleMap,
  clearPreviousSVG,
  mousemove,
  mouseover,
  showClearFilter,
  showNoData,
  wrap,
};

/**
 * The spreads copy the entries once, when the module loads, so adding to `drawings` or `services`
 * afterwards does not reach `views`. A later spread replaces an earlier entry of the same name, so
 * a new name has to differ from those in all three lists.
 */
export const views = {
  MakeMultiDimensionCharts,
  check_Map_Clones,
  getNodeSourceLevel_X,
  isValidNodeX,
  plotMapChart,
  ...drawings,
  ...services,
};
