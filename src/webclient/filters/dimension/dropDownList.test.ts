import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { parentPage } from '../../common/windows/parentPage';
import { HideDataDiv, haveIndsMustCalcSubs, ShowDataDiv } from './dropDownList';
import { set_except } from './except';

const NAMES = ['All', 'Tea', 'Coffee', 'Cocoa'];
const idOf = (member: number) => (member === 0 ? 'DataAll1' : `Data1_${member}`);
const apply = vi.fn();

/** The list as the page in the filter's frame writes it. */
function paintList(boxAction: string, labelAction = ''): void {
  const rows = NAMES.map((name, member) => {
    const action = member === 0 ? 'DataAllClick(1)' : boxAction.replace('k', `${member}`);
    return `<label for="${idOf(member)}" data-onclick="${labelAction.replace('k', `${member}`)}">${name}</label>
      <input type="checkbox" id="${idOf(member)}" value="${name}" ${labelAction ? 'hidden' : `data-onclick="${action}"`}>`;
  });
  document.body.innerHTML = `<i id="DIM1_count">3</i><i id="DIM1_MD_Inds">11,12</i><input type="checkbox" id="ckNOT1">
    <div id="DataDiv1">${rows.join('')}</div><button id="DIMOk1"></button>`;
  const done = document.getElementById('DIMOk1');
  if (done) done.onclick = () => apply(ticked());
}

const ticked = () => NAMES.filter((_, member) => document.querySelector<HTMLInputElement>(`#${idOf(member)}`)?.checked);
const click = (name: string) => {
  const label = Array.from(document.querySelectorAll('label')).find(({ textContent }) => textContent === name);
  label?.click();
  return ticked();
};

beforeEach(() => apply.mockReset());
afterEach(() => Object.assign(parentPage() ?? {}, { bDashEditionMode: false }));

test('several members, or all of them', () => {
  paintList('UCDA(1)');
  expect([click('All'), click('Tea'), click('Cocoa'), click('All')]).toEqual([
    ['All'],
    ['Tea'],
    ['Tea', 'Cocoa'],
    ['All'],
  ]);
});

test('one member at a time', () => {
  paintList('UCDAOne(1,k)');
  expect([click('Tea'), click('Cocoa'), click('Cocoa')]).toEqual([['Tea'], ['Cocoa'], ['Cocoa']]);
});

test('one click chooses and applies', () => {
  paintList('', 'UCDANM(1,k)');
  expect([click('Coffee'), click('All')]).toEqual([['Coffee'], ['All']]);
  expect(apply.mock.calls).toEqual([[['Coffee']], [['All']]]);
});

test('it closes by a click beside it, by Escape, and when another one opens', () => {
  paintList('UCDA(1)');
  document.body.insertAdjacentHTML('beforeend', '<div id="DataDiv2"></div><p>Sales</p>');
  const shown = () => ['DataDiv1', 'DataDiv2'].map((id) => document.getElementById(id)?.style.visibility);
  ShowDataDiv(1);
  click('Tea');
  expect(shown()).toEqual(['visible', '']);
  ShowDataDiv(2);
  expect(shown()).toEqual(['hidden', 'visible']);
  document.querySelector('p')?.click();
  expect(shown()).toEqual(['hidden', 'hidden']);
  ShowDataDiv(1);
  document.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape' }));
  expect(shown()).toEqual(['hidden', 'hidden']);
  expect(document.getElementById('DataDiv1')?.offsetHeight, 'a narrow page would scroll to it').toBe(0);
});

test('what was ticked without its OK is taken back, however the list closes', () => {
  paintList('UCDA(1)');
  const chosen = '<i id="DIM1_MD_I">paramDim_3_2</i><input id="paramDim_3_2" value="Tea"><p>Sales</p>';
  document.body.insertAdjacentHTML('beforeend', chosen);
  const except = document.querySelector<HTMLInputElement>('#ckNOT1');
  const ways = {
    cancel: () => HideDataDiv(1),
    escape: () => document.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape' })),
    beside: () => document.querySelector('p')?.click(),
    other: () => ShowDataDiv(2),
  };
  document.body.insertAdjacentHTML('beforeend', '<div id="DataDiv2"></div>');
  for (const [way, close] of Object.entries(ways)) {
    ShowDataDiv(1);
    click('Cocoa');
    set_except(1, 0);
    close();
    expect([ticked(), except?.checked], way).toEqual([['Tea'], false]);
  }
});

test('in the dashboard editor nothing is chosen', () => {
  paintList('UCDA(1)');
  click('All');
  Object.assign(parentPage() ?? {}, { bDashEditionMode: true });
  expect(click('Tea')).toEqual(['All']);
  set_except(1, 2);
  expect(document.querySelector<HTMLInputElement>('#ckNOT1')?.checked).toBe(false);
});

test('indicators that the server works out anew allow one member', () => {
  paintList('UCDA(1)');
  page.aCellsMustCalcSubs = { 13: 13 };
  expect(haveIndsMustCalcSubs('DIM1')).toBe(false);
  page.aCellsMustCalcSubs = { 12: 12 };
  expect([haveIndsMustCalcSubs('DIM1'), haveIndsMustCalcSubs('DIM9')]).toEqual([true, false]);
  page.aCellsMustCalcSubs = {};
});
