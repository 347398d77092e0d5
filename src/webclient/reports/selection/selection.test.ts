import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import type { Band } from '../../../surroundings/reportLayout/bands/band';
import type { ReportElement } from '../../../surroundings/reportLayout/elements/reportElement';
import { watchDialogs } from '../../common/dialogs/testDialogs';
import { MovingObject } from '../../designer/layout/selectionFrame/movingObject';
import { selectionKey } from '../../designer/layout/selectionState';
import { openTestReport } from '../testReport';
import { selection } from './published';

const LOOK = '10,5,101,18,FFFFFF,1D2939,0,0,0,12,Arial,,1,0,000000,0,1,1';
let body: Band;
let product: ReportElement;
let amount: ReportElement;
let chart: ReportElement;

beforeEach(() => {
  body = openTestReport().body;
  [product, amount] = body.arrElements as [ReportElement, ReportElement];
  chart = body.addElement(9, `Chart1,Chart_#XWProps#_${LOOK}`);
  Object.assign(page, { oSubSectionMenu: body, oElementMenu: product, bCtrlPressed: false });
  select(product, amount, chart);
});

function select(...elements: ReportElement[]): void {
  page.aMovingObject = Object.fromEntries(
    elements.map(({ element }) => [selectionKey(element), new MovingObject(element)]),
  );
}

test('A look reaches all selected texts, and shows; charts have none', () => {
  const before = chart.saveProps();
  const looks = { FONT_T: 'Times New Roman', FONT_W: 20, FONT_SB: true, FONT_COLOR: '00FF00', ALIGN: 2 };
  for (const [option, value] of Object.entries({ ...looks, BORDER_T: 1, BORDER_W: 3, BCKGCOLOR: '-1' }))
    selection.SetOptionMultiple(value, option);
  expect(amount.saveProps()).toBe('10,5,160,18,-1,00FF00,1,0,0,20,Times New Roman,,1,2,000000,1,3,1');
  const { fontFamily, fontSize, fontWeight, color, textAlign, border, backgroundColor } = amount.element.style;
  expect([fontFamily, fontSize, fontWeight, color, textAlign, border, backgroundColor]).toEqual([
    '"Times New Roman"',
    '20px',
    'bold',
    'rgb(0, 255, 0)',
    'right',
    '3px solid rgb(0, 0, 0)',
    'transparent',
  ]);
  expect(chart.saveProps()).toBe(before);
});

test('Shown or hidden, all end like the element of the menu', () => {
  amount.UpdateVisible();
  product.UpdateVisible(); // as its menu does before
  selection.SetOptionMultiple(!product.element.Rep_visible, 'SHOWHIDE');
  expect([product, amount, chart].map(({ element }) => element.Rep_visible)).toEqual([false, false, false]);
});

test.each([
  ['alignm_vert', [20.5, 60, 80, 30]],
  ['alignm_right', [31, 60, 80, 30]],
  ['alignm_down', [200, -7, 80, 30]],
  ['adjustmentsize', [200, 60, 101, 18]],
])('"%s" follows the element selected first, and the frame its element', (option, expected) => {
  const { element } = amount;
  Object.assign(element, { Rep_left: 200, Rep_top: 60, Rep_width: 80, Rep_height: 30 });
  select(chart, amount);
  selection.SetOptionMultiple(null, option);
  expect([element.Rep_left, element.Rep_top, element.Rep_width, element.Rep_height]).toEqual(expected);
  expect(chart.element).toMatchObject({ Rep_left: 10, Rep_top: 5, Rep_width: 101, Rep_height: 18 });
  expect(page.aMovingObject[selectionKey(element)]?.divBack?.offsetTop).toBe(element.offsetTop - 7);
});

test('A colour goes to what it was chosen for, though another menu has opened since', () => {
  const closed = vi.fn();
  const open = vi.spyOn(window, 'open').mockReturnValue({ close: closed, closed: false } as unknown as Window);
  selection.fnShowChooseColorDlg('#1D2939', 'FONT_COLOR', '');
  selection.fnShowChooseColorDlg('-1', 'RP_BCKGCOLOR', '');
  expect(open.mock.calls[0]?.[0]).toMatch(/color_dialog\.php\?%231D2939&FONT_COLOR$/);
  select(chart);
  Object.assign(page, { oElementMenu: chart, oSubSectionMenu: null });
  selection.OnChangeColor('', 'FONT_COLOR');
  selection.OnChangeColor('#FF8000', 'FONT_COLOR');
  selection.OnChangeColor(-1, 'RP_BCKGCOLOR');
  const colours = [product, amount, chart].map(({ element }) => element.Rep_ForeColor);
  expect([...colours, body.divPart.Rep_backgroundColor]).toEqual(['FF8000', 'FF8000', '1D2939', -1]);

  selection.fnShowChooseColorDlg('#1D2939', 'FONT_COLOR', '');
  expect(closed).toHaveBeenCalledOnce(); // the answer of the first window would be taken for that of the second
  open.mockRestore();
});

test('A picture lies behind all selected texts, but an image takes it alone', () => {
  const dialogs = watchDialogs();
  selection.SelImage('Component');
  page.oElementMenu = null;
  dialogs[0]?.answer('images/a.png');
  expect([product, amount, chart].map(({ element }) => element.Rep_Picture)).toEqual([
    'images/a.png',
    'images/a.png',
    '',
  ]);

  const image = body.addElement(7, `Image1,Logo_#XWProps#_${LOOK}`);
  page.oElementMenu = image;
  select(image, product);
  selection.SelImage('Component');
  dialogs[1]?.answer('images/b.png');
  expect(image.element.querySelector('img')?.src).toContain('images/b.png');
  expect(product.element.Rep_Picture).toBe('images/a.png');
});

test('Once people have agreed, the elements of a band go, with the frames around them', () => {
  page.oElementMenu = null;
  page.oMovingObject = Object.values(page.aMovingObject)[0] ?? null;
  for (const [answer, left] of [
    ['No', 4],
    ['Yes', 0],
  ] as const) {
    selection.DelCompsRep('ALL');
    expect(document.querySelector('dialog')?.textContent).toContain(
      'Are you sure you want to delete: All the components ?',
    );
    const buttons = [...document.querySelectorAll<HTMLButtonElement>('dialog button')];
    buttons.find(({ textContent }) => textContent === answer)?.click();
    expect(body.arrElements.length).toBe(left);
  }
  expect(body.divPart.childElementCount).toBe(0);
  expect(page.oMovingObject).toBeNull();
});
