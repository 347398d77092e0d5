/*
 * Selects two elements by hand, opens the menu for one of them and sends keys for looks and
 * alignment through `setMenuComp`, then expects the same values on both nodes. The last part
 * checks which address the colour dialog is opened with.
 */
import { expect, test, vi } from 'vitest';
import { page } from '../../../page';
import type { ReportElement } from '../../../surroundings/reportLayout/elements/reportElement';
import { MovingObject } from '../../designer/layout/selectionFrame/movingObject';
import { selectionKey } from '../../designer/layout/selectionState';
import { openTestReport } from '../testReport';
import { setMenuComp } from './choosing';

test('Choices for an element reach it and what is selected with it', () => {
  const { body } = openTestReport();
  const [product, amount] = body.arrElements as [ReportElement, ReportElement];
  Object.assign(page, { oElementMenu: product, oSubSectionMenu: body, bCtrlPressed: false });
  page.aMovingObject = Object.fromEntries(
    [amount, product].map(({ element }) => [selectionKey(element), new MovingObject(element)]),
  );
  // Both elements are expected to end at 30, the left edge of the one that the menu isn't open
  // for.
  amount.element.Rep_left = 30;
  // What follows the beginning of a key is its value: 'FONT_W20' gives the number 20, 'FONT_TTimes
  // New Roman' the name with its spaces.
  for (const key of ['FONT_TTimes New Roman', 'FONT_W20', 'FONT_SB', 'BORDER_T2', 'BORDER_W4', 'ALIGN_1', 'SHOWHIDE'])
    setMenuComp(key);
  setMenuComp('alignm_left');
  const chosen = { Rep_FontName: 'Times New Roman', Rep_FontSize: 20, Rep_FontBold: true, Rep_BorderType: 2 };
  for (const { element } of [product, amount])
    expect(element).toMatchObject({
      ...chosen,
      Rep_BorderWidth: 4,
      Rep_Alignment: 1,
      Rep_visible: false,
      Rep_left: 30,
    });

  // The window is replaced by a stub, so just its address is seen, where the "#" of the colour is
  // written as %23.
  const open = vi.spyOn(window, 'open').mockReturnValue(null);
  setMenuComp('FONT_COLOR');
  expect(open.mock.lastCall?.[0]).toMatch(/color_dialog\.php\?%231D2939&FONT_COLOR$/);
  open.mockRestore();
});
