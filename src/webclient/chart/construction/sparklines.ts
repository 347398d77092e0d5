/** Small charts in table cells: the trend of a value, or a bullet, which sets it against zones and targets. */
import { formatNumber } from '../../common/masks/formatNumber';
import { decimalColorToHTMLcolor_HC } from '../colours/storedColours';
import type { BulletData } from '../data/packet';
import { type SerieData, writeSeriesData } from '../data/seriesData';
import { bands } from '../definition/parts';
import type { Construction } from './construction';

const HEIGHT = 40;

export function shapeSparkline(construction: Construction): void {
  const { chart } = construction;
  if (chart.sSparklingType === 'trend') shapeTrend(construction);
  if (chart.sSparklingType === 'bullet') shapeBullet(construction);
}

/** Bars stand, and what a definition has by default is left out: markers and grid. */
function shapeTrend({ chart, packet, aMetaChart }: Construction): void {
  Object.assign(chart, { width: 3 * HEIGHT, height: HEIGHT, parentChart: packet.parentChart ?? '' });
  aMetaChart.effects = aMetaChart.effects.replaceAll('barSide', 'column');
  aMetaChart.ser = aMetaChart.ser.replaceAll('-1,32;3;2;0;0,', '-1,0;0;0;0;0,');
  aMetaChart.grid = aMetaChart.grid.replace('14737632,1,14737632,1,4,4,-1,0,0', '14737632,0,14737632,0,4,4,-1,0,0');
}

/** What a column adds to a bullet: a piece of the bar, a zone behind it, or a line across. */
interface Piece {
  readonly id: string;
  readonly kind: string; // "V", "F" or "M"
  readonly colour: string;
  readonly name: string;
  readonly fmt: string;
  readonly val: number;
}

function shapeBullet(construction: Construction): void {
  const { chart, packet, aMetaChart } = construction;
  Object.assign(chart, { width: 100, height: HEIGHT });
  aMetaChart.effects = aMetaChart.effects.replaceAll('barSide', 'ganttStack');

  const pieces = piecesOf(packet.srcChartGUI, packet.srcChartData);
  const values = pieces.filter(({ kind }) => kind === 'V').reverse();
  const markers = pieces.filter(({ kind }) => kind === 'M');
  let end = 0;
  const zones = pieces
    .filter(({ kind }) => kind === 'F')
    .map(({ val, colour }) => {
      const start = end;
      end += val;
      return { iniVal: String(start), finVal: String(end), color: colour };
    });
  aMetaChart.stripes = bands.write(zones);
  construction.aPlotLines = markers.map(({ val, colour }) => {
    return { value: val, color: decimalColorToHTMLcolor_HC(colour), width: 1, zIndex: 100 };
  });

  const series = values.map(({ name, fmt, val }) => serieOf(name, val, fmt, formatNumber(val, fmt)));
  const colours = values.map(({ colour }) => colour);
  const sum = values.reduce((total, { val }) => total + val, 0);
  const greatest = Math.max(end, ...markers.map(({ val }) => val));
  if (greatest > sum || sum < 0) {
    // A piece that nobody sees makes the scale reach all zones and markers.
    series.push(serieOf('ValorMaximoOculto', greatest - Math.max(0, sum)));
    colours.push('-1');
  }
  construction.aBulletColors = colours;
  packet.srcChartData = writeSeriesData(series);
}

/** In the order of their columns. Columns that the row doesn't have are left out. */
function piecesOf(definition: string, data: string | BulletData): Piece[] {
  if (typeof data === 'string') return [];
  const pieces = definition.split('|').flatMap((entry): Piece[] => {
    const [id = '', kind = '', colour = ''] = entry.split(',');
    const shown = data[id];
    return shown ? [{ id, kind, colour, ...shown }] : [];
  });
  return pieces.sort((one, other) => one.id.localeCompare(other.id, undefined, { numeric: true }));
}

function serieOf(name: string, value: number, mask = '', shown = ''): SerieData {
  return {
    name,
    format: mask,
    dataTooltip: [shown],
    dataFormat: [mask],
    dataFormatOper: [''],
    dataRC: [],
    dataOnClick: [''],
    dataValues: [String(value)],
    dataAlarmColor: 'FFFFFFX000000',
    dataAlarmImages: '',
  };
}
