import { expect, test } from 'vitest';
import { carryOut } from './commands';
import { beginAnew, componentWith } from './design';
import { shownSlideField } from './slideShows';

const SHOW = '335_1';

test('a new component stands on the slide that its author looks at, and goes or stays when that is removed', () => {
  beginAnew();
  const run = (option: string, value = '', slide = 1) => {
    const form = new URLSearchParams({ [shownSlideField(SHOW)]: String(slide) });
    return carryOut({ target: option === 'NewComp' ? '' : SHOW, option, value, form })?.id ?? '';
  };
  const slides = () => componentWith(SHOW)?.slides;
  const value = run('NewComp', `115,30,490,200,90,11_XWSepSlide_${SHOW}`, 2);
  expect(slides()).toEqual([
    ['115_3', '115_4'],
    ['10_2', value],
  ]);
  run('AddSlide');
  run('RemoveSlide', '2,0');
  expect([slides(), componentWith(value)?.id]).toEqual([[['115_3', '115_4'], []], value]);
  run('RemoveSlide', '1,1');
  expect([slides(), componentWith('115_3')]).toEqual([[[]], undefined]);
});
