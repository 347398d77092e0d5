/** Brings a gauge its needles and the bands of its alarms. */
import type { StagePage } from '../../../page';
import { attempt } from '../../common/attempt';
import { NoValue } from '../../common/masks/formatNumber';
import { LOADED, LOADING } from '../../table/model/arrival';
import { oAlarm } from './alarmBand';
import type { oGauge } from './gauge';
import { hasValue, oNeedle } from './needle';
import { BETWEEN_RECORDS } from './recordTexts';
import { trace } from './traces';
import { variablesAround } from './variablesAround';

/** Stands for the needles that the gauge has: they are read again. */
export const OWN_NEEDLES = 'UseNeedleArray';

export const filling = {
  /** Settings stay. */
  reset(this: oGauge): void {
    this.minCalc = null;
    this.maxCalc = null;
    this.aAlarms = [];
    this.aNeedles = [];
    this.iNeedlesIdx = 0;
  },

  setAlarms(this: oGauge, source: string): void {
    attempt({
      setAlarms: () => {
        trace(this, 'Alarms', source);
        this.AlarmsSrc = source;
        this.aAlarms = [];
        const bands = source.split(BETWEEN_RECORDS).filter(Boolean);
        this.aAlarms = bands.map((band) => new oAlarm(band)).reverse();
        if (bands.length > 0) this.bReverseAlarm = true;
      },
    });
  },

  /** May find the bounds of the scale in the values, also in those of needles that stand for them. */
  setNeedles(this: oGauge, source: string, bUpdateMinMax = false, bCheckAutoSetMaxMinFromNeedles = false): void {
    attempt({
      setNeedles: () => {
        const isOwn = source === OWN_NEEDLES;
        const texts = isOwn ? this.aNeedles.map(({ src }) => src) : source.split(BETWEEN_RECORDS);
        const needles = texts.filter((text) => text.trim()).map((text) => new oNeedle(text));
        trace(this, 'Agujas', texts.join(BETWEEN_RECORDS), ...needles);
        takeVariables(needles);
        for (const [place, needle] of needles.entries())
          if (String(needle.color) === '-1') needle.color = this.aNeedlesColorDefault[place];
        const isDesigned = this.chartEngine === 2;
        const bounds = bCheckAutoSetMaxMinFromNeedles || isDesigned ? takeBounds(this, needles) : new Set();
        this.aNeedles = isDesigned
          ? needles
          : needles.filter((needle) => !bounds.has(needle) && needle.value !== NoValue);
        if (bUpdateMinMax) followValues(this, needles);
      },
    });
  },

  /** Whether no variable is still on its way. */
  _checkAllDataFromGJD(this: oGauge): boolean | undefined {
    let isComplete: boolean | undefined;
    attempt({
      _checkAllDataFromGJD: () => {
        if (this.nDataFromGJD === LOADING) {
          const { aVariablesFilled } = window as unknown as StagePage;
          for (const variable of Object.keys(this.aVariablesCells))
            if (aVariablesFilled?.[variable] === 1) this.aVariablesCells[variable] = LOADED;
          isComplete = Object.values(this.aVariablesCells).every((state) => state === LOADED);
          if (isComplete) this.nDataFromGJD = LOADED;
        } else isComplete = true;
      },
    });
    return isComplete;
  },
};

/** A gauge in a frame of the dashboard shows its variables. */
function takeVariables(needles: readonly oNeedle[]): void {
  const named = needles.filter(({ name, value }) => /\[.*\]/.test(name) && value === 0);
  if (named.length === 0) return;
  const variables = variablesAround();
  for (const needle of named) needle.value = Number(variables.get(needle.name) ?? 0);
}

/** A needle, not the page, says where the scale ends. */
export function isFromNeedle(bound: oGauge['iIndicadorMax']): boolean {
  return Number.parseInt(String(bound), 10) > 0;
}

/** Sets the ends of the scale for which needles stand, and gives back these needles. */
function takeBounds(gauge: oGauge, needles: readonly oNeedle[]): Set<unknown> {
  const taken = new Set<unknown>();
  for (const [place, needle] of needles.entries()) {
    const key = String(gauge.chartEngine === 2 ? needle.key : place + 1);
    for (const [bound, end] of [
      [gauge.iIndicadorMax, 'max'],
      [gauge.iIndicadorMin, 'min'],
    ] as const) {
      if (!isFromNeedle(bound) || String(bound) !== key) continue;
      gauge[end] = Number(needle.value);
      taken.add(needle);
    }
  }
  return taken;
}

/** Scales of percentages go up to 100, or to 1 where the values have that mask. */
function followValues(gauge: oGauge, needles: readonly oNeedle[]): void {
  let lowest: oNeedle | undefined;
  let highest: oNeedle | undefined;
  for (const needle of needles) {
    if (!hasValue(needle) || needle.value === NoValue) continue;
    if (!lowest) gauge.dMedidorVal100 = Number(needle.value);
    if (!lowest || Number(needle.value) <= Number(lowest.value)) lowest = needle;
    if (!highest || Number(needle.value) >= Number(highest.value)) highest = needle;
  }
  if (gauge.bMinCalculado) gauge.min = lowest ? Number(lowest.value) : null;
  if (gauge.bMaxCalculado) gauge.max = highest ? Number(highest.value) : null;
  if (gauge.bMedidor) return;
  if (gauge.chartEngine !== 2) gauge.min = 0;
  else if ((gauge.bMinCalculado || isFromNeedle(gauge.iIndicadorMin)) && !lowest?.format.includes('%')) {
    gauge.min = gauge.dMedidorVal100 === 0 ? 0 : ((gauge.min ?? 0) / gauge.dMedidorVal100) * 100;
  }
  const areShares = lowest?.format.includes('%') || highest?.format.includes('%');
  if (gauge.bMaxCalculado) gauge.max = areShares ? 1 : 100;
}
