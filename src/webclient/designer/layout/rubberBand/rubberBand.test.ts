import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../../page';
import { parentPage } from '../../../common/windows/parentPage';
import { drag, layOut, select } from '../testLayout';
import { offerRubberBand } from './rubberBand';

const showPropsLayout = vi.fn();
const closeWDDialog_ = vi.fn();

beforeEach(() => {
  const grouped = { '115_4': Object.assign([], { objectdata: { sGroup: '334_1' } }) };
  const { stage } = layOut(
    {
      '115_1': [100, 100, 50, 50],
      '115_2': [200, 100, 50, 50],
      '115_3': [100, 200, 50, 50],
      '115_4': [200, 200, 50, 50],
      '115_5': [300, 100, 50, 50],
      '334_1': [190, 190, 70, 70],
    },
    { INFO: grouped },
  );
  stage.insertAdjacentHTML(
    'beforeend',
    '<div id="DataDiv3" style="position:absolute;left:90px;top:90px"><p>All</p></div>',
  );
  stage.insertAdjacentHTML('beforebegin', '<div class="ghost-select" style="position:absolute"></div>');
  (document.getElementById('115_5') as HTMLElement).style.visibility = 'hidden';
  Object.assign(window, { showPropsLayout });
  Object.assign(parentPage() ?? {}, { closeWDDialog_ });
  vi.clearAllMocks();
  offerRubberBand();
});

/** From the middle of an element, the dashboard's own being at 400, 300. */
function band(to: readonly [x: number, y: number], from = 'DivDash'): string[] {
  const element = document.querySelector<HTMLElement>(from === 'DivDash' ? '#DivDash' : from) as HTMLElement;
  const { left, top, width, height } = element.getBoundingClientRect();
  drag(element, [[to[0] - left - width / 2, to[1] - top - height / 2]]);
  return [page.oMovingObject, ...Object.values(page.aMovingObject)].flatMap((frame) => frame?.divOrig?.id ?? []);
}

test('the band selects what it touches, but nothing hidden and nothing of a group', () => {
  expect(band([150, 150])).toEqual(['115_1', '115_2', '115_3']); // the first one ends where the band does
  expect(showPropsLayout.mock.calls).toEqual([['multi_sel', []]]);
  const marker = document.getElementById('big-ghost');
  expect([marker?.getAttribute('x'), marker?.getAttribute('y'), marker?.style.width, marker?.style.height]).toEqual([
    '80',
    '90',
    '190px',
    '170px',
  ]);
});

test('a band over one component opens no properties, and a click selects nothing', () => {
  select('115_3', '115_2');
  expect(band([250, 300])).toEqual([]);
  expect(band([240, 140])).toEqual(['115_2']);
  expect(showPropsLayout).not.toHaveBeenCalled();
  expect(band([400, 300])).toEqual([]);
  expect(closeWDDialog_).toHaveBeenCalledTimes(3);
});

test('who scrolls in the list of a filter selects nothing', () => {
  expect(band([400, 300], '#DataDiv3 p')).toEqual([]);
  expect(document.querySelector('.ghost-active')).toBeNull();
});
