import { expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { aniStartChart, aniStartGauge } from './steps';

const visible = (id: string) => document.getElementById(id)?.style.visibility !== 'hidden';

test('a chart comes back behind its last picture, and the timer ends', () => {
  document.body.innerHTML = `<div id="CHARTTD1" style="display:none"><img id="CHART_TD1animation" interval="77" alt="">
    <div id="CHART_TD1" filename="f"></div><i id="CHART_Menu_TD1"></i></div>`;
  const end = vi.spyOn(window, 'clearInterval');
  const image = document.getElementById('CHART_TD1animation') as HTMLImageElement;
  for (let step = 1; step <= 9; step++) {
    expect(end).not.toHaveBeenCalled();
    aniStartChart('TD1', 1);
    expect([image.getAttribute('src'), visible('CHART_TD1'), visible('CHART_Menu_TD1')]).toEqual([
      `temp/f_${step}.png`,
      false,
      false,
    ]);
  }
  aniStartChart('TD1', 1);
  expect([visible('CHART_TD1'), visible(image.id), image.hasAttribute('aniStartIter')]).toEqual([true, false, false]);
  expect(end).toHaveBeenCalledWith(77);
});

test('a chart without data shows at once, and a gauge without a picture ends the timer', () => {
  document.body.innerHTML = `<img id="CHART_TD1animation" interval="5" alt=""><div id="CHART_TD1" empty="1"></div><div id="GAU1"></div>`;
  const end = vi.spyOn(window, 'clearInterval');
  aniStartChart('TD1', 3);
  expect(end).toHaveBeenLastCalledWith(5);
  expect(document.querySelector('img')?.hasAttribute('src')).toBe(false);
  page.aniStartInterval = 6;
  aniStartGauge('GAU1');
  expect(end).toHaveBeenLastCalledWith(6);
});
