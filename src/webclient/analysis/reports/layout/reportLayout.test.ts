import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../../page';
import { type TestDialog, watchDialogs } from '../../../common/dialogs/testDialogs';
import { VisCol } from '../../menus/shownRows';
import { setProperties } from '../../properties/setProperties';
import { watchCommands } from '../../requests/testCommands';
import { reportLayout } from './published';

let dialogs: TestDialog[];
let commands: ReturnType<typeof watchCommands>;

/** Answers the dialog that was opened last, and tells what it showed at first. */
function answer(text: string): readonly unknown[] {
  const dialog = dialogs.at(-1);
  dialog?.answer(text);
  return dialog?.given ?? [];
}

function section(id: string, elements: readonly object[] = []) {
  const divSection = { id, section_name: `The ${id}`, nPivSep: 12, sPivots: '7', subtype: 1, cubekey: 5 };
  return { divSection, body: { arrElements: elements.map((element) => ({ element })) }, SetPageSize: vi.fn() };
}

beforeEach(() => {
  const parameters = Object.assign(Array(17).fill('0'), { 15: '1056', 16: '816' }).join();
  document.body.innerHTML = `<input id="EASMD" value="${parameters}_#XWRep#_H">`;
  Object.assign(page, { bLoading: 1, bEditionMode: '0', IsReport: true, RepIndicator: 4 });
  dialogs = watchDialogs();
  commands = watchCommands();
});

test('people set the size of pages in inches, of the report or of a section', () => {
  setProperties('PageSize0');
  expect(answer('11.69\n8.27')[4]).toBe('8.5,11');
  setProperties('PageSize0');
  answer('0\n11');
  setProperties('PageSize3');
  expect(commands).toEqual([
    ['PageSize', '1122_XWSep_793'],
    ['PageSize', '3'],
  ]);
  const own = section('Section1');
  reportLayout.GetPageSizeValues(8.5, 11, true, own as never);
  answer('8.5\n11');
  expect(own.SetPageSize).toHaveBeenCalledWith('816_XWSep_1056');
});

test('a gap between pivot columns is never less than none', () => {
  setProperties('setPivSep');
  expect(answer('-4')[4]).toBe('30');
  const own = section('Section1');
  reportLayout.setPivSep(own as never);
  expect(answer('20')[4]).toBe('12');
  expect(own.divSection.nPivSep).toBe(20);
  own.divSection.nPivSep = -1; // it has none of its own
  reportLayout.setPivSep(own as never);
  expect(dialogs.at(-1)?.given[4]).toBe('30');
  expect(commands).toEqual([['setPivSep', '0']]);
});

test('sections come in the chosen order, and the others behind them', () => {
  Object.assign(page, { arrSections: [section('A'), null, section('B'), section('C')] });
  setProperties('setOrderSections');
  expect(answer('C')[1]).toEqual(['A_XWName_The A', 'B_XWName_The B', 'C_XWName_The C']);
  expect(commands).toEqual([]);
  setProperties('setOrderSections');
  answer('C_XWSep_B');
  expect(page.arrSections?.map((each) => each?.divSection.id)).toEqual(['C', 'B', 'A']);
  expect(commands).toEqual([['', '']]);
});

test('sections that are edited show at once in their new order, between what stands around them', () => {
  document.body.innerHTML = '<header></header><section id="A"></section><section id="B"></section><footer></footer>';
  page.arrSections = [...document.querySelectorAll('section')].map((divSection) => ({ divSection }) as never);
  reportLayout.setOrderSections('B_XWSep_A');
  expect([...document.body.children].map((node) => node.id || node.localName)).toEqual(['header', 'B', 'A', 'footer']);
});

test('in a report that is edited, the rows of a section show by one element, as the dialog says', () => {
  const element = { Rep_type: 4 };
  const other = { Rep_type: 4, Rep_nVisibility: 5 };
  const own = section('Section1', [element, other]);
  Object.assign(page, { bEditionMode: '1', arrSections: [own], arrSectionsIds: { Section1: 0 } });
  Object.assign(page, { oSectionMenu: own, oElementMenu: { element } });
  VisCol(4, 'VDynProp_3');
  expect(dialogs[0]?.address).toContain('filter_page.php');
  expect(dialogs[0]?.given.at(-1)).toBe(false); // columns of pivots aren't in the query
  Object.assign(page, { oElementMenu: { element: other } }); // another menu opens before the answer
  dialogs[0]?.answer('5@100_xwarroba_2@@1@@0');
  Object.assign(page, { oElementMenu: { element } });
  expect(element).toMatchObject({
    Rep_nVisibility: 3,
    Rep_PersonalizedFilterType: 5,
    Rep_PersonalizedFilterValue: '100@2',
    Rep_PersonalizedFilterUseAverage: true,
    Rep_PersonalizedFilterInQuery: false,
  });
  expect(other.Rep_nVisibility).toBe(0);
  VisCol(4, 'VDynProp_6,12');
  expect(element).toMatchObject({ Rep_nVisibility: 6, Rep_nAlarm: 12, Rep_PersonalizedFilterType: 0 });
  expect(commands).toEqual([]);
});
