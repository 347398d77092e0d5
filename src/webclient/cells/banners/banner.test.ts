import { beforeEach, expect, test } from 'vitest';
import { page } from '../../../page';
import { cPBarElement } from '../progressBars/side';
import { cBanner, setBannerData } from './banner';
import { banner } from './marquee';

beforeEach(() => {
  document.body.replaceChildren();
  Object.assign(page, { aBanners: {}, banners: [], bannerIDs: {} });
});

function declareBanner(id: string, settings: Partial<cBanner> = {}): cBanner {
  const made = new cBanner(id, 'Arial', 12, '', '', 10, 20, 200, 50, true, 2, 'left', false, true, '-', '');
  made.aInds.push(new cPBarElement(11, 'Amount', '', ''), new cPBarElement(12, 'Units<BR><b>', '', 'up.png'));
  page.aBanners[id] = Object.assign(made, settings);
  return made;
}

function fill(id: string, amount: number): void {
  setBannerData(`${id}_1`, amount, '#,##0', '7,8', 4, 'May', 'Thousands');
  setBannerData(`${id}_2`, 5, '0.0', '', 5, 'May', '');
}

const texts = (of: cBanner) =>
  (of.Banner?.source ?? []).map((markup) => {
    const row = document.createElement('div');
    row.innerHTML = markup;
    return row;
  });

test('a banner shows its values once it has all, in the look of their alarms; new ones follow the text that shows', () => {
  page.aProperties = { 7: [7, 'Low', 'B42318', 'FEF3F2', 'Verdana', '', true, false, false, ''] };
  const made = declareBanner('BAN2');
  page.aComponentList = { BAN2: false };
  setBannerData('BAN2_1', 1234, '#,##0', '7,8', 4, 'May', 'Thousands');
  expect([made.Banner, page.aComponentList.BAN2]).toEqual([undefined, false]);
  fill('BAN2', 1234);
  expect(page.aComponentList.BAN2).toBe(true);
  const [amount, units] = texts(made);
  expect([amount?.textContent, units?.textContent]).toEqual([
    'Amount(Thousands) - 1,234 May',
    'Units <b> - 5.0 May\u00a0',
  ]);
  const table = amount?.querySelector('table');
  expect(table?.style).toMatchObject({ color: 'rgb(180, 35, 24)', fontFamily: 'Verdana', fontSize: '12px' });
  expect(table?.dataset.onclick).toBe('clickCellFill(event,4)');
  expect(units?.querySelector('img')?.style.maxHeight).toBe('34px');

  const shown = document.getElementById('banner_marquee_1');
  made._reset();
  fill('BAN2', 99);
  expect(shown?.textContent).toContain('1,234');
  expect(texts(made)[0]?.textContent).toContain('99');
  expect(document.querySelectorAll('.bannerBody')).toHaveLength(1);
});

test('the box of a banner has its number, whichever is filled first', () => {
  for (const id of ['BAN2', 'BAN1']) {
    declareBanner(id);
    fill(id, 1);
  }
  expect(Array.from(document.querySelectorAll('.bannerBody'), ({ id }) => id)).toEqual([
    'banner_parent_1',
    'banner_parent_0',
  ]);
  expect(page.bannerIDs.BAN2?.internalID).toBe(1);
});

test('texts cross the box, one after the other, from each side', () => {
  const source = ['<div style="width:30px;height:10px">A</div>', '<div style="width:50px;height:20px">B</div>'];
  const cases: [direction: string, first: string, moved: string, next: string][] = [
    ['left', '102px', '72px', '102px'],
    ['right', '-32px', '-2px', '-52px'],
    ['top', '42px', '12px', '42px'],
    ['bottom', '-12px', '18px', '-22px'],
  ];
  for (const [direction, first, moved, next] of cases) {
    const made = new banner(source, 30, 0, 0, 100, 40, '', undefined, true, direction);
    const isSideways = direction === 'left' || direction === 'right';
    const place = () => made.marqueeDiv.style[isSideways ? 'left' : 'top'];
    const step = () => (isSideways ? made.scrollHorizontal() : made.scrollVertical());
    expect(place()).toBe(first);
    step();
    expect(place()).toBe(moved);
    for (let steps = 0; made.sourceIndex === 0 && steps < 20; steps++) step();
    expect([made.marqueeDiv.textContent, place()]).toEqual(['B', next]);
    if (direction !== 'left') continue;
    made.parentDiv.style.width = '200px'; // as when a phone is turned
    for (let steps = 0; made.sourceIndex === 1 && steps < 20; steps++) step();
    expect(place()).toBe('202px');
  }
  const written = new banner(source, 30, 0, 0, 100, 40, '', undefined, '0', '');
  expect([written.parentDiv.style.visibility, written.direction]).toEqual(['hidden', 'left']);
});

test('a text that has its letters from the box goes on until all of it has passed', () => {
  const made = new banner(['Amount'], 30, 0, 0, 100, 40, 'font: bold 40px Arial');
  expect(made.marqueeDiv.scrollWidth).toBe(made.textLength);
});
