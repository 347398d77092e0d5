import { expect, test } from 'vitest';
import { oGauge } from './gauge';
import { writeNeedle } from './needle';
import { AjustaMaxMin } from './scaleBounds';

test('bounds reach a little beyond the values, in fewer digits', () => {
  const cases: [min: number, max: number, more: number, less: number, rounded: number[], exact: number[]][] = [
    [0, 16946, 10, 0, [0, 18640], [0, 18640.6]],
    [9124, 156946, 10, 10, [8200, 182600], [8211.6, 172640.6]],
    [0, 95, 10, 0, [0, 110], [0, 104.5]],
    [0, 7.3, 10, 0, [0, 8.03], [0, 8.03]],
    [0, 0.75, 10, 0, [0, 0.825], [0, 0.825]],
    [45, 80, 10, 10, [40, 90], [40.5, 88]],
    [1, 20, 0, 0, [1, 20], [1, 20]],
    [-1234, 5000, 10, 10, [-1300, 5500], [-1357.4, 5500]],
    [-0.9, 0, 0, 10, [-0.99, -0.001], [-0.99, 0]],
    [-500, -120, 10, 10, [-550, -110], [-550, -108]],
    [3, 3, 0, 0, [3, 4], [3, 3]],
    [0, 0, 10, 0, [0, -0.001], [0, 0]],
  ];
  for (const [min, max, more, less, rounded, exact] of cases) {
    const results = [true, false].map((rounds) => AjustaMaxMin(0, min, max, true, false, more, less, rounds, rounds));
    const inShort = results.map((bounds) => bounds.map((bound) => Number(bound.toPrecision(9))));
    expect(inShort).toEqual([rounded, exact]);
  }
});

test('a gauge rounds its scale, but never takes a needle off it', () => {
  const cases: [values: number[], settings: Partial<oGauge>, bounds: number[]][] = [
    [[16946], {}, [0, 18000]],
    [[0], {}, [0, 0]],
    [[-1234, 5000], { bMinCalculado: true }, [-1300, 5500]],
    [[9124, 156946], { bMinCalculado: true }, [8200, 180000]],
    [[16946], { bRedondeaMax: false }, [0, 18640.6]],
    [[16946], { iAni: 1 }, [0, 16946]],
    // of a fixed scale, only the digits go
    [[100], { bMaxCalculado: false, max: 16946, min: -23 }, [-20, 16000]],
    [[16500], { bMaxCalculado: false, max: 16946 }, [0, 17000]],
    [[17500], { bMaxCalculado: false, max: 16946 }, [0, 16000]],
    [[199], { iPorcInc: 0 }, [0, 200]],
    [[23], { bMaxCalculado: false, min: 23 }, [23, 100]],
  ];
  for (const [values, settings, bounds] of cases) {
    const gauge = Object.assign(new oGauge(), { bMedidor: true, ...settings });
    const needles = values.map((value, at) =>
      writeNeedle({ name: '', tooltip: '', color: '-1', value, id: `Needle${at + 1}`, isVisible: true }),
    );
    gauge.setNeedles(needles.join('°'), true);
    gauge.PrepareMaxMinVals();
    expect([gauge.min, gauge.max].map((bound) => Number(bound?.toPrecision(9)))).toEqual(bounds);
  }
});

test('a needle that stands for an end of the scale makes the gauge a meter', () => {
  const gauges = [{}, { bMedidor: 0 as unknown as boolean }].map((setting) =>
    Object.assign(new oGauge(), { iIndicadorMin: 2, ...setting }),
  );
  for (const gauge of gauges) gauge.PrepareMaxMinVals();
  expect(gauges.map(({ bMedidor }) => bMedidor)).toEqual([true, 0]);
});
