/** What pages call by name to take definitions apart: each part and record reads and writes its own text. */
import { oCG_SerieData } from '../data/seriesData';
import { axes, axis } from './axes';
import { oChartGeneric } from './chartDefinition';
import { colours } from './colours';
import { effects, legendBox, margins } from './effects';
import { font } from './fonts';
import { formerAnimation, timeLine } from './formerAnimation';
import { band, bands, grid, index, pie, position, regional, title, titles } from './parts';
import { serie, series } from './series';
import { chartUpdateCtrl } from './version';
import { read_MetaDataWizard } from './wizard/reading';
import { getChart_MetaDesignerToWizard } from './wizard/writing';

export const definitionParts = {
  chartUpdateCtrl,
  getChart_MetaDesignerToWizard,
  oCG_Axi: axis,
  oCG_Axis: axes,
  oCG_Colors: colours,
  oCG_Effects: effects,
  oCG_Font: font,
  oCG_Grid: grid,
  oCG_Idx: index,
  oCG_MargenesChart: margins,
  oCG_Pie: pie,
  oCG_Pos: position,
  oCG_Pyramid: formerAnimation,
  oCG_Regional: regional,
  oCG_SerLegBox: legendBox,
  oCG_Serie: serie,
  oCG_SerieData,
  oCG_Series: series,
  oCG_Stripe: band,
  oCG_Stripes: bands,
  oCG_Timeline: timeLine,
  oCG_Title: title,
  oCG_Titles: titles,
  oChartGeneric,
  read_MetaDataWizard,
};
