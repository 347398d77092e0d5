/** What a progress bar says. */
import { formatNumber } from '../../common/masks/formatNumber';
import type { cPBar } from './progressBar';

export interface Comparison {
  /** How far the bar is filled, from 0 to 1; beyond that it is full. */
  fraction: number;
  /** Stands in the bar. */
  text: string;
  tooltip: string;
}

/** A bar that lacks an indicator is half full and says nothing. */
export function comparisonIn(bar: cPBar): Comparison {
  const { Left, Right, bShowDecimals, bShowText, bTermometer, sTitle } = bar;
  const isComparing = Number(Left.nIndicator) > 0 && Number(Right.nIndicator) > 0;
  const ratio = isComparing ? ratioOf(bar) : 0.5;
  const percentage = isComparing ? formatNumber(ratio, bShowDecimals ? '0.00 %' : '0 %') : '';
  const tooltip = isComparing ? titleOf(bar, percentage) : '';
  const shortText = bTermometer && !bShowText ? '' : percentage;
  const text = bShowText && !bTermometer ? tooltip : shortText;
  return { fraction: shareOf(bar, ratio), text: text && sTitle ? `${sTitle} ${text}` : text, tooltip };
}

function ratioOf({ Left, Right, bShowImprove }: cPBar): number {
  const value = Number(Left.nValue);
  const whole = Number(Right.nValue);
  if (whole === 0) return 0;
  return (bShowImprove ? value - whole : value) / whole;
}

/** Dividing by 100 % would only add an error of rounding. */
function shareOf({ nMax }: cPBar, ratio: number): number {
  return Number(nMax) === 100 ? ratio : (ratio * 100) / nMax;
}

/** "Amount ( 750 )  Vs Target ( 1,000) Mar 2024 - 75 %" */
function titleOf(bar: cPBar, percentage: string): string {
  const { Left, Right } = bar;
  const [leftPeriod, rightPeriod] = periodsOf(bar);
  const left = `${Left.sName} ( ${formatNumber(Left.nValue, Left.sFormat)} ) ${leftPeriod}`;
  const right = `${Right.sName} ( ${formatNumber(Right.nValue, Right.sFormat)}) ${rightPeriod}`;
  return `${left} Vs ${right} - ${percentage}`.replace(/<br>/gi, ' ');
}

/** The left side names its period where it is another one. A bar that names periods follows those of its values. */
function periodsOf({ Left, Right, sDateDesc }: cPBar): [left: string, right: string] {
  const isKnown = sDateDesc !== '' && Left.sFecha !== '' && Right.sFecha !== '';
  const [first = '', second] = isKnown ? [Left.sFecha, Right.sFecha] : sDateDesc.split('|');
  if (second === undefined) return ['', first];
  return [first === second ? '' : first, second];
}
