import { expect, test } from 'vitest';
import { page } from '../../../page';
import { NoValue } from '../../common/masks/formatNumber';
import { oAlarm } from './alarmBand';
import { oGauge } from './gauge';
import { oNeedle } from './needle';
import { hasNoData } from './queries';
import { prepareGradientColorsOnGaugeForSave } from './savedColours';

const needle = (value: number | string, { visible = 1, format = '', color = '-1' as number | string, key = 11 } = {}) =>
  `Sales@@${color}@${value}@@Needle1@0@${format}@@${visible}@${key}`;

function gaugeWith(values: readonly (number | string)[], settings: Partial<oGauge> = {}): oGauge {
  const gauge = Object.assign(new oGauge(), settings);
  gauge.setNeedles(values.map((value) => (typeof value === 'number' ? needle(value) : value)).join('°'), true);
  return gauge;
}

test('needles and bands are read from their texts', () => {
  const text = 'One_#BolitaCODE#_@<b>One</b>@255@15337@DDRow(event,_#arroba#_)@Needle1@0@#,##0@May@1';
  expect(new oNeedle(text)).toMatchObject({
    src: text,
    name: 'One°',
    value: 15337,
    onClick: 'DDRow(event,@)',
    height: 'Needle1',
    visible: 1,
    key: -1,
  });
  expect(['', 'many', '3,5'].map((value) => new oNeedle(needle(value)).value)).toEqual([null, Number.NaN, 3]);
  expect([new oNeedle(`${text}@`).key, new oNeedle('@'.repeat(9)).visible]).toEqual(['', Number.NaN]);
  expect(new oNeedle('too@short')).toMatchObject({ name: '', value: '', visible: true, key: -1 });
  expect(new oAlarm('N_#BolitaCODE#_@N <@#ff0000@50@<')).toMatchObject({ name: 'N°', value: 50, prioridad: -1 });

  const gauge = gaugeWith([1, '  ', 2, 3, 4, 5, 6, 7, '']);
  expect(gauge.aNeedles.map(({ color }) => color)).toEqual([255, 16771379, 65535, 16711680, 65280, 1, undefined]);
  gauge.setAlarms('N1@@@1@<°N2@@@2@<');
  expect([gauge.aAlarms.map(({ name }) => name), gauge.bReverseAlarm]).toEqual([['N2', 'N1'], true]);
});

test('the scale follows the values, in percent unless each needle shows its own', () => {
  const percents = { format: '#0%' };
  const cases: [needles: (number | string)[], settings: Partial<oGauge>, bounds: unknown[]][] = [
    [[200, 50], {}, [0, 100]],
    [[needle(0.5, percents), 0.2], {}, [0, 1]],
    [[200, 50], { bMedidor: true }, [0, 200]],
    [[200, 50], { bMedidor: '0', min: '0' } as never, [0, 100]], // as pages may write them
    [[200, NoValue, 50], { bMedidor: true, bMinCalculado: true }, [50, 200]],
    [[], { bMedidor: true }, [0, null]],
    [[200, 50], { chartEngine: 2, bMinCalculado: true }, [25, 100]],
  ];
  for (const [needles, settings, bounds] of cases) {
    const gauge = gaugeWith(needles, settings);
    expect([gauge.min, gauge.max]).toEqual(bounds);
  }
  const classic = Object.assign(new oGauge(), { iIndicadorMax: 2 });
  classic.setNeedles([needle(5), needle(90)].join('°'), false, true);
  const designed = gaugeWith([5, needle(90, { key: 12 })], { chartEngine: 2, iIndicadorMax: 12, bMaxCalculado: false });
  expect([classic, designed].map(({ max, aNeedles }) => [max, aNeedles.length])).toEqual([
    [90, 1],
    [90, 2],
  ]);
});

test('a gauge shows a value of 0, though pages take it for empty', () => {
  const hidden = needle(10, { visible: 0 });
  const cases: [needles: (number | string)[], isMeter: boolean, isEmpty: boolean, hasNoData: boolean][] = [
    [[], true, true, true],
    [[0], true, true, false],
    [[hidden], true, true, true],
    [[needle('')], true, true, true],
    [[200, hidden], false, true, true],
    [[200, 0], false, true, false],
    [[200, 5], false, false, false],
  ];
  for (const [needles, bMedidor, ...answers] of cases) {
    const gauge = gaugeWith(needles, { bMedidor });
    expect([gauge.IsEmpty(), hasNoData(gauge)]).toEqual(answers);
  }
});

test('numbers of scales stay short', () => {
  const gauge = new oGauge();
  expect([998, 999, -2_500_000].map((value) => gauge.getFactor(value))).toEqual([
    ['', 1],
    ['x1K', 1000],
    ['x1,000K', 1_000_000],
  ]);
  expect([gauge.IsBetween(5, 10, 0), gauge.IsBetween(10.000005, 0, 10), gauge.IsBetween(10.0001, 0, 10)]).toEqual([
    true,
    true,
    false,
  ]);
});

test('a gauge waits for its variables', () => {
  Object.assign(page, { aVariablesFilled: {} });
  const gauge = Object.assign(new oGauge(), { nDataFromGJD: 2, aVariablesCells: { '[rate]': 2 } });
  expect([gauge._checkAllDataFromGJD(), gauge.nDataFromGJD]).toEqual([false, 2]);
  Object.assign(page, { aVariablesFilled: { '[rate]': 1 } });
  expect([gauge._checkAllDataFromGJD(), gauge.nDataFromGJD]).toEqual([true, 1]);
});

test('in a frame of the dashboard, needles show its variables', () => {
  const { name } = parent;
  parent.name = 'mainFrame';
  const field = Object.assign(parent.document.createElement('input'), { id: 'Variables' });
  field.value = '[rate]_XWDim_120_XWSep_[other]_XWDim_7';
  parent.document.body.append(field);
  const variable = (value: number) => needle(value).replace('Sales', '[rate]');
  const values = gaugeWith([variable(0), variable(5), 0]).aNeedles.map(({ value }) => value);
  field.remove();
  parent.name = name;
  expect(values).toEqual([120, 5, 0]);
});

test('a copy shows the same, and looks the same only for whoever edits it', () => {
  const source = gaugeWith([30, 70], { bMedidor: true, index: 7, width: 300, iPorcInc: 5 });
  source.setAlarms('Low@@#ff0000@50@<');
  const copy = new oGauge();
  const edited = new oGauge();
  copy.cloneForUpDateData(source);
  edited.cloneForUpDateData(source, true);
  expect(copy).toMatchObject({ index: 0, width: 200, max: 70, iPorcInc: 5, AlarmsSrc: source.AlarmsSrc });
  expect(copy.aNeedles).toEqual(source.aNeedles);
  expect(edited).toMatchObject({ index: 7, width: 300 });
});

test('tooltips set the parts against the whole', () => {
  const named = (name: string, value: number, date: string) => `${name}@old@1@${value}@@N@0@#,##0<i>@${date}@1`;
  const tooltips = (settings: Partial<oGauge>, whole = 200) => {
    const gauge = gaugeWith([named('Target', whole, ''), named('Amount', 50, 'May')], settings);
    gauge.prepareTooltipForMedidor();
    return gauge.aNeedles.map(({ tooltip }) => tooltip);
  };
  expect(tooltips({ bMedidor: true })).toEqual(['Target (200&lt;i&gt;)', 'Amount (50&lt;i&gt;) - May']);
  expect(tooltips({})).toEqual(['old', 'Amount (50&lt;i&gt;) Vs Target (200&lt;i&gt;) - May - 25.0%']);
  expect(tooltips({ bEASReporter: true }, 0)[1]).toBe(
    'Amount<br>(50&lt;i&gt;)<br>Vs<br>Target<br>(0&lt;i&gt;)<br>May<br>0 %',
  );
});

test('colours are saved without commas', () => {
  const gauge = Object.assign(new oGauge(), { bgColor: 'rgb(1,2,3)', borderColor: 'red', arcColor: 'rgba(1,2,3,0.5)' });
  prepareGradientColorsOnGaugeForSave(gauge, true);
  expect([gauge.bgColor, gauge.arcColor]).toEqual(['rgb(1=2=3)', 'rgba(1=2=3=0.5)']);
  prepareGradientColorsOnGaugeForSave(gauge, '0');
  expect([gauge.bgColor, gauge.arcColor]).toEqual(['rgb(1,2,3)', 'rgba(1,2,3,0.5)']);
});
