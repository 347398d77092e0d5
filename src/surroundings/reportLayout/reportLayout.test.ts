import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../page';
import { GetReportSection, GetSection, getSecPart } from './parts';
import { reportLayout } from './published';
import type { Section } from './sections/section';

const LOOK = '10,5,160,18,FFFFFF,1D2939,0,0,0,12,Arial,,1,0,000000,0,1,1';
const AMOUNT = `Element2,11,Amount,#_#XWComa#_##0,,,,,,1,0,0,0,0,0,3,,0,0,0_#XWProps#_${LOOK}`;
const REPORT = [
  ',,4,2024-03-01,2024-03-01',
  ',20,FFFFFF,,1,1',
  `,40,FFFFFF,,1,1_#XWElem#_0_#XWElemT#_Label1,Title,Sales_#XWProps#_${LOOK}`,
  ',20,FFFFFF,,1,1',
  ',20,FFFFFF,,1,1',
  [
    '{"id":"Section7","section_name":"Sales","cubekey":3,"nIdOrder":"Cut2_XWSepSSS_Element2_XWSepSSS_1_XWSepSSS_0"}',
    ',26,FFFFFF,,1,1',
    `,26,FFFFFF,,1,1_#XWElem#_1_#XWElemT#_Element1,Product,2_#XWProps#_${LOOK}_#XWElem#_2_#XWElemT#_${AMOUNT}`,
    ',30,FFFFFF,,1,0',
  ].join('_#XWSub#_'),
].join('_#XWRep#_');

let section: Section;
const registerMovingObject = vi.fn();

beforeEach(() => {
  document.body.innerHTML = '<div id="DivReport" style="width:800px"></div><input id="EASMD">';
  (document.getElementById('EASMD') as HTMLInputElement).value = REPORT;
  const getDimensionName = (key: string) => ({ 1: 'Region', 3: 'Group' })[key];
  Object.assign(window, { registerMovingObject, getDimensionName });
  registerMovingObject.mockClear();
  reportLayout.openReport();
  section = GetSection('Section7') as Section;
});

function saved(): string {
  const parts = [page.oReportHeader, page.oReportTitle, page.oReportSummary, page.oReportFooter];
  const sections = page.arrSections?.flatMap((each) => each?.save() ?? []) ?? [];
  return [page.arrParamRep, ...parts.map((part) => part?.oPart.save(true, ',')), ...sections].join('_#XWRep#_');
}

const groupBy = (dimension: number) => {
  const band = `,30,FFFFFF,,1,1_#XWElem#_0_#XWElemT#_Element1,Name,Total_#XWProps#_${LOOK}`;
  section.addCut(['', dimension, `CutHeader${band}`, `CutSummary${band}`].join('_#XWCut#_'));
};
const titles = () => [...document.querySelectorAll('.reportBand')].map((band) => band.ariaLabel);

test('A report that was opened and not changed is saved as it was', () => {
  expect(saved()).toBe(REPORT);
  expect(registerMovingObject).toHaveBeenCalledTimes(3);
  expect(document.getElementById('ReportTitle')?.textContent).toBe('Sales');
});

test('One that nobody can read stays as it is, and the page goes on', () => {
  const report = vi.spyOn(window, 'reportError').mockImplementation(() => {});
  Object.assign(window, { arrSections: undefined });
  (document.getElementById('EASMD') as HTMLInputElement).value = `${REPORT}_#XWRep#_{`;
  reportLayout.openReport();
  expect(report).toHaveBeenCalledOnce();
  expect(page.arrSections).toBeUndefined();
});

test('Groups lie in each other around the rows, and bring back what they were saved with', () => {
  groupBy(3);
  groupBy(1);
  const around = ['Report Header', 'Report Title', 'Header', '▼ Group', '▼ Region', 'Body'];
  const all = [...around, '▲ Region', '▲ Group', 'Footer', 'Report Summary', 'Report Footer'];
  expect(titles()).toEqual(all);
  expect([section.getCutLevels(), section.getSectionLevels(), section.getTotCuts()]).toEqual(['3,1', '2', 2]);
  const inner = section.getCut('Cut2')?.oCutAfter;
  expect(getSecPart('after', inner?.arrElements[0]?.element as Element)).toBe(inner);

  section.removeCut('Cut1');
  const text = saved();
  (document.getElementById('EASMD') as HTMLInputElement).value = text;
  reportLayout.openReport();
  section = GetSection('Section7') as Section;
  expect([saved(), section.getCutLevels(), section.getCut('Cut2')?.oCut.cubename]).toEqual([text, '1', 'Region']);
  section.removeCut('Cut2');
  expect(section.divSection.nIdOrder).toBe(''); // the next group isn't sorted like the one that went
});

test('A copy keeps all that its original has, but not the id, and stands beside it inside its band', () => {
  const { body } = section;
  const [, amount] = body.arrElements;
  Object.assign(amount?.element ?? {}, { Rep_sLinker: 'report,5', Rep_FontBold: true, Rep_nVisibility: 4 });
  body.Paste(2, amount?.save() ?? '', 790, 3.6);
  const copy = body.arrElements[2]?.element;
  expect(copy).toMatchObject({ Rep_id: 'Element3', Rep_sLinker: 'report,5', Rep_FontBold: true, Rep_format: '#,##0' });
  expect([copy?.Rep_left, copy?.Rep_top, copy?.style.left]).toEqual([656, 5, '656px']);
  expect(copy?.Rep_nVisibility).toBe(0); // one element decides which rows show

  body.delElement(copy?.id ?? '');
  expect(body.addElement(2, AMOUNT).element.Rep_id).toBe('Element4'); // others may still name the one that went
  expect(section.header.Paste(2, AMOUNT, 0, 0).element.Rep_id).toBe('Element5'); // an Element2 may have gone there
});

test('What a saved report still names, though it was deleted, is nothing new', () => {
  const definition = REPORT.replace('Cut2_XWSepSSS_Element2', 'body_XWSepSSS_Element7').replace('Sales', 'To Section9');
  (document.getElementById('EASMD') as HTMLInputElement).value = definition;
  reportLayout.openReport();
  expect(GetSection('Section7')?.body.addElement(0, `,,Cost_#XWProps#_${LOOK}`).element.Rep_id).toBe('Element8');
  Object.assign(window, { aCubeNames: { 5: 'Stock' } });
  reportLayout.mayAddSection('0');
  answer('Ok');
  expect(GetSection('Section10')).not.toBeNull();
});

test('A text for which people choose no colour can still be read', () => {
  const [, amount] = section.body.arrElements;
  Object.assign(amount?.element ?? {}, { Rep_ForeColor: -1 });
  amount?.setForeColor();
  expect(getComputedStyle(amount?.element as Element).color).toBe(getComputedStyle(section.body.divPart).color);
});

test('A total is worked out from totals, but members have none', () => {
  const formula = '{(Element2) Amount} / {(Element1) Product} + {(Element2)(+) Total Amount}';
  const calculated = section.body.addElement(4, `,Share,${formula},0%,,0_#XWProps#_${LOOK}`);
  expect(calculated.getFormulaTotal()).toBe(
    '{(body.Element2)(+) Total Amount} / {(body.Element1) Product} + {(body.Element2)(+) Total Amount}',
  );
  const items = 'body.Element2_XWSepName_Body.Amount_XWSepElement_body.Element3_XWSepName_Body.Share';
  expect(section.body.getElementsWithWork(true, 'body.', 'Body.')).toBe(items);
  expect(section.body.getElementsWithWork(false, '', '', [0, 1])).toBe('Element1_XWSepName_Product');
});

test('A template replaces what an earlier one has brought, and leaves what people have added', () => {
  const band = GetReportSection('ReportTitle')?.oPart;
  const template = (name: string) => `,60,EEEEEE,,1,1_#XWElem#_0_#XWElemT#_Label1,,${name}_#XWProps#_${LOOK}`;
  band?.applyTemplate(template('Old'));
  band?.applyTemplate(template('New'));
  expect(band?.divPart.textContent).toBe('SalesNew');
  expect(band?.divPart.style.height).toBe('60px');
  band?.delComps(false);
  expect(band?.divPart.textContent).toBe('Sales');
});

test('What a template works out and draws shows its own values, also where others have their ids', () => {
  const band = GetReportSection('ReportTitle')?.oPart;
  const gauge = JSON.stringify({ Rep_sElems: 'Label1_XWElem_Other', Rep_Gauge: 'Amount_#ID#_Label1@5@8@8_#needles#_' });
  const elements = [
    `3_#XWElemT#_Label1,11,Amount_#XWProps#_${LOOK}`,
    `4_#XWElemT#_Twice,Twice,2*({(Label1) Amount})_#XWProps#_${LOOK}`,
    `10_#XWElemT#_Dial,Dial_#XWProps#_${LOOK}_#XWMore#_${gauge}`,
  ];
  band?.applyTemplate([',60,EEEEEE,,1,1', ...elements].join('_#XWElem#_'));
  const [title, amount, twice, dial] = band?.arrElements.map(({ element }) => element) ?? [];
  expect([title?.Rep_id, amount?.Rep_id]).toEqual(['Label1', 'Element3']);
  expect(twice?.Rep_formula).toBe('2*({(Element3) Amount})');
  expect(dial?.Rep_sElems).toBe('Element3_XWElem_Other');
  expect(dial?.Rep_Gauge).toBe('Amount_#ID#_Element3@5@8@8_#needles#_');
});

test.each([
  ['4', { nPageSize: 4, nPageW: 793, nPageH: 1122 }],
  ['500_XWSep_700', { nPageSize: 0, nPageW: 500, nPageH: 700 }],
  ['9', { nPageSize: 1, nPageW: 816, nPageH: 1056 }],
])('The pages of a section get the size %s', (size, expected) => {
  section.SetPageSize(size);
  expect(section.divSection).toMatchObject(expected);
});

test('A gap of 0 between the columns of a pivot is kept: without one, a section has that of the report', () => {
  expect(section.save()).not.toContain('nPivSep');
  section.divSection.nPivSep = 0;
  expect(section.save()).toContain(`"nPivSep":0`);
});

test('The arrow keys move what is selected, but not while people type', () => {
  const [, amount] = section.body.arrElements;
  const MoveElement = vi.fn();
  const oMovingObject = { divOrig: amount?.element };
  Object.assign(window, { MoveElement, oMovingObject });
  const press = (target: Element | null) =>
    target?.dispatchEvent(new KeyboardEvent('keydown', { key: 'ArrowUp', bubbles: true, cancelable: true }));
  press(document.getElementById('EASMD'));
  expect(MoveElement).not.toHaveBeenCalled();
  press(document.body);
  expect(MoveElement).toHaveBeenCalledExactlyOnceWith(amount, oMovingObject, 38);
  Object.assign(window, { oMovingObject: null });
});

const answer = (button: string) => {
  const buttons = [...document.querySelectorAll<HTMLButtonElement>('dialog .ui-answers button')];
  buttons.find(({ textContent }) => textContent === button)?.click();
};

test('A total that is added to a group is for what people choose, and looks like what stands beside it', () => {
  groupBy(3);
  const aInds = { 11: { ind_key: 11, ind_name: 'Amount', ind_format: '#,##0', cube_key: 3 }, 12: { cube_key: 4 } };
  const after = section.getCut('Cut1')?.oCutAfter;
  Object.assign(window, { oSubSectionMenu: after });
  Object.assign(parent, { aInds });
  const onDark = { Rep_ForeColor: 'FFFFFF', Rep_BackColor: '1D2939' };
  Object.assign(after?.arrElements[0]?.element ?? {}, onDark);
  reportLayout.mayAddElement('Section7', 'after', 'TTL,ADD', 20, 4);
  expect(document.querySelectorAll('dialog option').length).toBe(1); // the other cube's isn't offered
  expect(after?.arrElements.length).toBe(1);
  answer('Ok');
  const total = { Rep_type: 3, Rep_key: '11', Rep_format: '#,##0', Rep_left: 20, Rep_cubekey: '3' };
  const likeItsNeighbour = { Rep_top: 5, Rep_height: 18, Rep_FontName: 'Arial', ...onDark };
  expect(after?.arrElements[1]?.element).toMatchObject({ ...total, ...likeItsNeighbour });
});

test('A chart has its place at once, and makes room for it; then people choose what it shows', () => {
  const EditElements = vi.fn();
  Object.assign(window, { AddCutMenu: vi.fn(), EditElements });
  reportLayout.mayAddElement('ReportSummary', 'ReportSummary', 'GRP,ADD', 5, 15);
  const summary = GetReportSection('ReportSummary')?.oPart;
  expect(EditElements).toHaveBeenCalledExactlyOnceWith(summary?.arrElements[0], summary, null, expect.any(Function));
  expect([summary?.arrElements[0]?.element.Rep_top, summary?.divPart.style.height]).toEqual([0, '200px']);
  // who chooses nothing leaves nothing behind
  EditElements.mock.lastCall?.at(-1)();
  expect(summary?.arrElements).toEqual([]);

  const { arrElements, divPart } = section.body;
  Object.assign(arrElements[0]?.element ?? {}, { Rep_top: 20 }); // it stands out below
  reportLayout.mayAddElement('Section7', 'body', 'GRP,ADD', 5, 15);
  expect(divPart.style.height).toBe('200px');
  EditElements.mock.lastCall?.at(-1)();
  expect([arrElements.length, divPart.style.height]).toEqual([2, '26px']);
});

test('Sections are added for a model, and deleted once people have agreed', () => {
  Object.assign(window, { aCubeNames: { 5: 'Stock' } });
  reportLayout.mayAddSection('0');
  answer('Ok');
  const added = GetSection('Section8');
  expect(added?.divSection).toMatchObject({ section_name: 'Stock', cubekey: 5, subtype: 0 });
  expect(added?.divSection.nextElementSibling?.id).toBe('ReportSummary');

  for (const reply of ['No', 'Yes']) {
    expect(reportLayout.GetNumberSections()).toBe(2);
    reportLayout.DelSection('Section7');
    answer(reply);
  }
  expect([reportLayout.GetNumberSections(), GetSection('Section7'), GetSection('Section8')]).toEqual([1, null, added]);
});
