/** Commands about what a component shows: its indicators, and which part of their data. */
import { typeOf } from './componentIds';
import type { DesignedBox } from './design';
import { changeGauge } from './gauges';
import { addIndicators, exchangeFirst, filterIndicator, removeIndicator, showIndicators } from './indicators';

/** The levels of a filter stand before it. */
const SEPARATOR = '_XWSep_';
const BANNER = 104;

const commands: Partial<Record<string, (component: DesignedBox, value: string) => void>> = {
  /** A value shows it instead of what a formula made. */
  Indicator(component, value) {
    exchangeFirst(component, Number(value));
    component.formula = undefined;
  },
  Indicators: (component, value) => showIndicators(component, keysIn(value)),
  /** Of a banner, "4_2024-03-01_14|13_XWIndsName_Target|Cost": a kind of period, its date, and the keys. */
  ADDINDSBAN(component, value) {
    const added = value.split(SEPARATOR).flatMap((each) => each.split('_')[2]?.split('|').map(Number) ?? []);
    addIndicators(component, added);
  },
  /** Its place in the banner, from 0. */
  DeleteInd: (component, value) => removeIndicator(component, Number(value)),
  /** A progress bar begins anew. */
  DELINDS: (component) => showIndicators(component, []),
  WIZARD_Gauge: changeGauge,
};

/** Whether the command was about this. */
export function changeShown(component: DesignedBox, option: string, value: string): boolean {
  const [, number] = /^Filter(\d+)$/.exec(option) ?? [];
  const run = commands[option];
  if (number) filterIndicator(component, Number(number) - firstNumber(component), value.split(SEPARATOR)[1] ?? '');
  else run?.(component, value);
  return number !== undefined || run !== undefined;
}

/** Menus count the indicators of banners from 0, all others from 1. */
export function firstNumber({ id }: DesignedBox): number {
  return typeOf(id) === BANNER ? 0 : 1;
}

export function keysIn(text = ''): number[] {
  return text.split('_').filter(Boolean).map(Number);
}
