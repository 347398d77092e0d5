import { beforeEach, expect, test } from 'vitest';
import { page } from '../../../page';
import type { Section } from '../../../surroundings/reportLayout/sections/section';
import { type TestDialog, watchDialogs } from '../../common/dialogs/testDialogs';
import { AdvOrder } from '../../menus/columnDialogs/order';
import { openTestReport } from '../testReport';
import { sectionSettings } from './published';

let section: Section;
let dialogs: TestDialog[];
beforeEach(() => {
  dialogs = watchDialogs();
  section = openTestReport();
  Object.assign(window, sectionSettings, { IsEAS: 1, IsReport: true, bLoading: 1 });
});

/** Answers the dialog once another menu has opened, and tells what it was given. */
function answer(text: string): readonly unknown[] {
  page.oSectionMenu = null;
  dialogs[0]?.answer(text);
  return dialogs[0]?.given ?? [];
}

test('A name of several lines stands on one, and is no longer than 80 characters', () => {
  sectionSettings.SetName(section);
  expect(answer(`Shops\r\nand ${'x'.repeat(80)}`)[1]).toBe('Sales');
  expect(section.divSection.section_name).toBe(`Shops and ${'x'.repeat(70)}`);
  expect(section.divSection.querySelector('h2')?.textContent).toBe(section.divSection.section_name);
});

test('People see heights in inches', () => {
  section.divSection.nBodyMinH = 144;
  sectionSettings.SetMinHeight(section);
  expect(answer('0.3').slice(2, 5)).toEqual(['Minimum size &nbsp;&nbsp;(inches)', 'INP', '1.5']);
  expect(section.divSection.nBodyMinH).toBe(28);
});

test('The title of totals may have commas, which part the fields of the dialog', () => {
  section.divSection.sTotalTitle = 'Total, net';
  sectionSettings.SetTotalTitle(section);
  expect(answer('Sum, gross')[4]).toBe('Total_XWSCOMA_ net');
  expect(section.divSection.sTotalTitle).toBe('Sum, gross');
});

test('A sort goes to the section that it was asked for', () => {
  AdvOrder(section);
  answer('Element2,1');
  expect(section.divSection.sAdvancedOrder).toBe('Element2,1');
});
