import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { reportLayout } from '../../../surroundings/reportLayout/published';
import type { Section } from '../../../surroundings/reportLayout/sections/section';
import { requestFailed } from '../../analysis/requests/sameWindow';
import { watchCommands } from '../../analysis/requests/testCommands';
import { isPosting } from '../../common/requests/framePosts';
import { hiddenFrame } from '../../common/requests/hiddenFrames';
import { openTestReport } from '../testReport';
import { pivots } from './published';

let section: Section;
beforeEach(() => {
  section = openTestReport();
});

test('Dimensions join the columns and leave them, and the report comes anew each time', () => {
  const { divSection } = section;
  const commands = watchCommands();
  Object.assign(page, { bLoading: 1, IsReport: true });
  const choose = (dimension: string | number) => {
    pivots.SetPivotDim(dimension);
    return [divSection.sPivots, divSection.sPivOrderKeys, divSection.bAlone];
  };
  expect(choose('3')).toEqual(['3', '', true]);
  pivots.SetOrdPivDim('2_XWSep_1');
  expect(choose('13')).toEqual(['3,13', '2_XWSep_1', true]);
  expect(choose('3')).toEqual(['13', '', true]);
  expect(choose(13)).toEqual(['', '', false]);
  choose('3');
  expect(choose('-1')).toEqual(['', '', false]);
  expect(commands).toEqual(Array(6).fill(['', '']));

  choose('3');
  requestFailed(); // or the next try would take it away
  expect(choose('3')).toEqual(['3', '', true]);
});

test('The members of each section are asked for in turn, also after one that fails', async () => {
  const names = ['pd_pCube', 'pd_Dim', 'pd_Period', 'pd_FunctionTree', 'pIdNode'];
  const fields = names.map((name) => `<input id="${name}" name="${name}">`);
  document.body.insertAdjacentHTML('beforeend', `<form id="FDim_pivot" target="answers">${fields.join('')}</form>`);
  const frame = hiddenFrame('answers');
  const posted: string[][] = [];
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
    posted.push(Array.from(new FormData(this).values(), String));
    frame.srcdoc = 'The database is not available';
  });
  Object.assign(page, { aDimKeys: { 3: [1, 2] }, aDimNames: { 3: ['Region', 'Product'] } });
  section.divSection.sPivots = '2,1';
  const other = { divSection: { id: 'Section2', cubekey: 3, sPivots: '1' } } as Section;
  page.aSectionsStarPivot = [section, other];

  pivots.SetPivotInfoStart();
  expect(page.nomPivotsSections.Section1).toEqual(['Product', 'Region']);
  await expect
    .poll(() => posted)
    .toEqual([
      ['3', '2,1', '4,2024-03-01,2024-03-01', 'FillPivotDims', 'Section1'],
      ['3', '1', '4,2024-03-01,2024-03-01', 'FillPivotDims', 'Section2'],
    ]);
  pivots.FillPivotDims([['7']], [['North']], 'Section2');
  expect([page.aDimsPivsNSections, page.bSetPivotSectionStart]).toEqual([
    { Section1: [], Section2: [['North']] },
    false,
  ]);

  await expect.poll(() => isPosting('answers')).toBe(false); // or a needless post would only wait
  Object.assign(section.divSection, { sPivots: undefined });
  pivots.SetPivotInfo(section);
  expect([page.sPivotsSections.Section1, posted.length]).toEqual([[], 2]);
});

test('Each section is offered its own pivots, whatever the answers call: one without any, none', () => {
  Object.assign(page, { sPivotsSections: {}, aCubeNames: { 3: 'Sales' } });
  Object.assign(window, pivots);
  const definition = document.getElementById('EASMD') as HTMLInputElement;
  const sections = ['{"id":"Section2","sPivots":"2"}', '{"id":"Section3","sPivots":"1,2"}'];
  definition.value = [definition.value, ...sections].join('_#XWRep#_');
  reportLayout.openReport();
  reportLayout.mayAddSection('0');
  document.querySelector<HTMLButtonElement>('dialog .ui-answers button')?.click();
  expect(page.sPivotsSections).toEqual({ Section1: [], Section2: ['2'], Section3: ['1', '2'], Section4: [] });
});
