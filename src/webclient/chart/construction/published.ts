/** What pages call by name of how charts are put together. */
import { loggingFailures } from '../../common/attempt';
import { clone } from '../../common/values/deepCopy';
import { cutHex, hexToB, hexToG, hexToR, toHex } from '../colours/channels';
import {
  insertColorOneArrayToOther,
  removeDuplicatesFromArray,
  replaceThisElemFromArray,
} from '../colours/colourLists';
import { getColorEffect, getColorForPieDonaPyramid, translateBorderStyle } from '../colours/effectChoice';
import { makeCilinder, makeCilinderCone } from '../colours/effects';
import { decimalColorToHTMLcolor_HC } from '../colours/storedColours';
import { getValueForCommand } from '../definition/commands';
import { getGenericFontBackColor, getGenericFontStyle, setAxisFormat } from '../definition/fontStyles';
import { onlyOneGallery, onlyThisGallery, translateGallery } from '../definition/galleries';
import { chart_Series_oData_length, setLegendHeight, setSerieLegend, setSeriesHeight } from '../definition/legends';
import { GetMarkerShape } from '../definition/wizard/markerShapes';
import { jsonChartOpt } from '../model/drawingState';
import { Arrays_sum, castNumVal, getMaxOfArray, getSymbol, HasMoreDec } from '../model/plottedValues';
import { FontWidthPixel } from '../model/textSizes';
import { toTitleCase } from '../model/titleCase';
import { constructChart } from './steps';

export const construction = {
  Arrays_sum,
  FontWidthPixel,
  GetMarkerShape,
  HasMoreDec,
  castNumVal,
  chart_Series_oData_length,
  clone,
  cutHex,
  ...loggingFailures({ decimalColorToHTMLcolor_HC, getGenericFontBackColor, getGenericFontStyle }),
  getColorEffect,
  getColorForPieDonaPyramid,
  getMaxOfArray,
  getSymbol,
  getValueForCommand,
  hexToB,
  hexToG,
  hexToR,
  insertColorOneArrayToOther,
  jsonChartOpt,
  makeCilinder,
  makeCilinderCone,
  oChart: constructChart, // called with "new"
  onlyOneGallery,
  onlyThisGallery,
  removeDuplicatesFromArray,
  replaceThisElemFromArray,
  setAxisFormat,
  setLegendHeight,
  setSerieLegend,
  setSeriesHeight,
  toHex,
  toTitleCase,
  translateBorderStyle,
  translateGallery,
};
