/** The values of a chart as they travel: a text for each series, with a list for each thing that its points have. */
import { formatNumber } from '../../common/masks/formatNumber';
import { type Format, joined, text } from '../definition/formats';

export interface SerieData {
  name: string; // may have line feeds
  format: string; // display mask of the series
  dataTooltip: string[]; // by point: the value as it is shown
  dataFormat: string[]; // its display mask
  dataFormatOper: string[]; // the mask of its operand
  dataRC: string[]; // row and column of its table cell, joined by ","; there may be none
  dataOnClick: string[]; // what a click does; there may be more lists of these behind the first
  dataValues: string[]; // the number, or nothing
  dataAlarmColor: string; // colours behind the texts, "X" and colours of the texts, each list joined by ","
  dataAlarmImages: string; // file names joined by "@"
}

/** A list of points has at least one: an empty text is one empty point. */
function points(separator: string): Format<string[]> {
  return { read: (saved) => saved?.split(separator) ?? [], write: (values) => values.join(separator) };
}

const actions = points('=XWSSep=');

const fields = joined('_XWSSep_', {
  name: text(),
  shown: joined('_XWS_', {
    format: text(),
    dataTooltip: points('|'),
    dataFormat: points('|'),
    dataFormatOper: points('|'),
    dataRC: points('|'),
  }),
  dataOnClick: { ...actions, read: (saved) => actions.read(saved?.replaceAll('onclick=', '')) },
  dataValues: points('@'),
  dataAlarmColor: text(),
  dataAlarmImages: text(),
});

const serieData: Format<SerieData> = {
  read(saved) {
    const { shown, ...others } = fields.read(saved);
    return { ...others, ...shown };
  },
  write: (serie) => fields.write({ ...serie, shown: serie }),
};

export const NO_SERIES = '_XWSSep__XWS__XWS__XWS__XWSSep__XWSSep__XWSSep_FFFFFFX000000_XWSSep_';

/** Without data there is one series, without a name and with one empty point. */
export function readSeriesData(srcChartData: string): SerieData[] {
  return (srcChartData || NO_SERIES).split('&XWSSep&').map(serieData.read);
}

export function writeSeriesData(series: readonly SerieData[]): string {
  return series.map(serieData.write).join('&XWSSep&');
}

/** One series of a chart that is made up from values. What its points don't say follows from the series. */
export class oCG_SerieData implements SerieData {
  name = 'Serie 1';
  format = '#,##0.0';
  dataTooltip: string[] = [];
  dataFormat: string[] = [];
  dataFormatOper: string[] = [];
  dataRC: string[] = [];
  dataOnClick: string[] = [];
  dataValues: string[] = [];
  dataAlarmColor = '';
  dataAlarmImages = '';

  _strSave(): string {
    return serieData.write({
      ...this,
      dataTooltip: this.dataValues.map((value, at) => this.dataTooltip[at] || formatNumber(value, this.format)),
      dataFormat: this.dataValues.map((_, at) => this.dataFormat[at] || this.format),
      dataFormatOper: this.dataValues.map((_, at) => this.dataFormatOper[at] ?? ''),
      dataOnClick: this.dataOnClick.map((action) => `onclick=${action}`),
    });
  }
}
