/** What stands beside the slices of pies, funnels and pyramids. */
import { formatNumber } from '../../common/masks/formatNumber';
import type { Paint } from '../colours/paint';
import type { oChart } from '../model/chart';
import type { FunnelPoint } from '../model/series';
import type { PointText } from './pointLabels';

interface Slice {
  readonly name: string;
  readonly value: number;
  readonly shown: string; // the value as its cell shows it
  readonly colour?: Paint;
}

/** Which texts the slices have. */
interface Parts {
  readonly name: boolean;
  readonly value: boolean;
  readonly share: boolean;
  readonly isShareBelow?: boolean; // on a line of its own, not in parentheses
}

export function sliceTexts(model: oChart): PointText {
  const { AxisX, AxisY, PieInf } = model;
  const parts = partsOf(model);
  const slices = slicesOf(model);
  const total = slices.reduce((sum, { value }) => sum + value, 0) || 1;
  const shareMask = PieInf.Fmt.indexOf('.') > 0 && PieInf.Fmt.indexOf('%') > 0 ? PieInf.Fmt : '#0%';
  const isBoxed = PieInf.Layout[0]?.includes('BoxText');
  const isSlim = model.Series.showInLegend === false; // every second slice is a gap
  const step = Math.max(AxisX.labelStep, 1) * (isSlim ? 2 : 1);

  return ({ index }) => {
    const slice = slices[index];
    if (!slice || slice.value === 0 || index % step !== 0) return undefined;
    const value = AxisY.formatPer ? formatNumber(slice.value, AxisY.formatPer) : slice.shown;
    const share = formatNumber(slice.value / total, shareMask);
    const name = parts.value ? slice.name.replace(` ${slice.shown}`, '').trim() : slice.name; // may end with the value
    const both = parts.isShareBelow ? `${value}\n${share}` : `${value}   (${share})`;
    const figures = parts.value && parts.share ? both : parts.value ? value : parts.share ? share : '';
    const text = [parts.name ? name : '', figures].filter(Boolean).join('\n');
    return isBoxed ? { text, backgroundColor: slice.colour } : text;
  };
}

/** A legend names the slices instead. The last of these settings narrows down what the others say. */
function partsOf({ PieInf, Legend, Series }: oChart): Parts {
  const [, , shares, values, noNames, mode] = PieInf.Layout;
  const hasShares = shares === '1';
  const hasValues = values === '1';
  const isUnnamed = noNames === '1';
  const isNamed = !isUnnamed && !Legend?.enabled;
  if (!hasShares && !hasValues && (mode === '0' || mode === '1')) return { name: false, value: false, share: false };
  const addsValues = hasValues && !hasShares && !Legend?.enabled;
  if (!Series.oData[0]?.dataLabels?.enabled) return { name: isNamed, value: isNamed && addsValues, share: false };

  const mayHaveShare = mode === '5' ? hasShares && isUnnamed : mode !== '3';
  const hasChoice = hasShares || hasValues || isUnnamed || mode === '4';
  return {
    name: isNamed,
    value: addsValues || (!hasShares && mode !== '2'),
    share: mayHaveShare && hasChoice,
    isShareBelow: addsValues && isUnnamed,
  };
}

function slicesOf({ type, Series: { oData } }: oChart): Slice[] {
  if (type === 'pie') {
    return oData.map(({ name, y, dataF, colorBack }) => ({
      name,
      value: name === '__hidden' ? 0 : (y ?? 0),
      shown: String(dataF ?? ''),
      colour: colorBack,
    }));
  }
  const points = (oData[0]?.data ?? []) as FunnelPoint[];
  return points.map(([name, value, shown]) => ({ name, value: value ?? 0, shown }));
}
