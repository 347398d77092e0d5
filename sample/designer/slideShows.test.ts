/*
 * Follows components into, along with and out of a slide show. Commands change the shared draft,
 * so each test begins it anew; where leaveSlideShows and joinSlideShows are called directly,
 * leaving comes first, because joining passes over what still stands on a slide.
 */
import { expect, test } from 'vitest';
import { carryOut } from './commands';
import { componentsForReaders } from './components';
import { beginAnew, componentWith, draft } from './design';
import { joinSlideShows, leaveSlideShows, shownSlideField } from './slideShows';

const SHOW = '335_1';

test('a new component stands on the slide that its author looks at, and goes or stays when that is removed', () => {
  beginAnew();
  // The form tells which slide the author looks at, as the designer's page would.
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
  // The new slide comes last, as the third. The first number of RemoveSlide is the slide, counted
  // from 1; with 0 after it the components stay on the dashboard, with 1 they are deleted.
  run('AddSlide');
  run('RemoveSlide', '2,0');
  expect([slides(), componentWith(value)?.id]).toEqual([[['115_3', '115_4'], []], value]);
  run('RemoveSlide', '1,1');
  expect([slides(), componentWith('115_3')]).toEqual([[[]], undefined]);
});

test('a slide show that gets another place takes along what it holds', () => {
  beginAnew();
  const box = { compID: SHOW, left: 30, top: 640, width: 920, height: 120 };
  carryOut({ target: SHOW, option: 'multiselwizaction', value: JSON.stringify([box]), form: new URLSearchParams() });
  // Nothing may leave, as the middle of each member still lies within the moved show.
  expect(leaveSlideShows(draft().components)).toEqual([]);
  expect(componentWith('10_2')).toMatchObject({ left: 30, top: 660 });
});

test('what is dragged out of a slide show stays on the dashboard, what moves with it stays in it, and what comes back joins the slide', () => {
  beginAnew();
  const move = (target: string, value: string) => {
    carryOut({ target, option: 'Move', value, form: new URLSearchParams() });
    return leaveSlideShows(draft().components).map(([{ id }]) => id);
  };
  const together = [SHOW, '115_3', '115_4', '10_2'].join('_XWSep_');
  const down = ['20,700,920,120,0', '20,700,450,90,0', '490,700,450,90,0', '20,720,920,40,0'].join('_XWSep_');
  // The middle of 115_3 is now at 600 + 45 = 645, above the top of the show at 700, so it alone
  // leaves.
  expect([move(together, down), move('115_3', '20,600,450,90,0')]).toEqual([[], ['115_3']]);
  expect(componentWith(SHOW)?.slides).toEqual([['115_4'], ['10_2']]);

  move('115_3', '30,710,450,90,0');
  move('170_1', '30,710,450,90,0'); // its table stays outside
  const dropped = ['115_3', '170_1', SHOW].flatMap((id) => componentWith(id) ?? []);
  const hasChartAlone = () => componentsForReaders(draft()).some(({ id }) => id === '170_1');
  expect(hasChartAlone()).toBe(false); // it comes with its table
  // Stands for an author who looks at slide 2. Once the chart is on a slide and its table is not,
  // readers get it as a component of its own.
  joinSlideShows(dropped.slice(0, 2), draft(), () => 2);
  expect(componentWith(SHOW)?.slides).toEqual([['115_4'], ['10_2', '115_3', '170_1']]);
  expect(hasChartAlone()).toBe(true);
});
