import { drawing } from '../../../surroundings/drawing/drawing';
import type { DrawnChart } from '../../../surroundings/drawing/surface';
import { oChart } from '../model/chart';
import type { SeriesEntry } from '../model/series';
import { optionsOf } from './chartOptions';

/** A finished model for a chart with a plot of 400 by 300 pixels, and 50 around it. Categories are joined by "@". */
export function modelOf(type: string, categories: string, series: readonly Partial<SeriesEntry>[]): oChart {
  const model = Object.assign(new oChart(), { type, renderTo: 'DTD1_CHART', width: 500, height: 400 });
  Object.assign(model, { marginTop: 50, marginRight: 50, marginBottom: 50, marginLeft: 50 });
  model.AxisX.categories = categories.split('@');
  model.Series.oData = series.map((entry) => ({ name: 'Sales', dataF: ['any'], ...entry }));
  return model;
}

export function drawModel(model: oChart): DrawnChart {
  document.body.innerHTML = '<div id="DTD1_CHART" style="width:500px;height:400px"></div>';
  return drawing.draw(optionsOf(model));
}
