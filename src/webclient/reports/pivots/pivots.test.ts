import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import type { Section } from '../../../surroundings/reportLayout/sections/section';
import { EASParams } from '../../analysis/requests/sameWindow';
import { postIntoFrame } from '../../common/requests/framePosts';
import { openTestReport } from '../testReport';
import { pivots } from './published';

vi.mock('../../analysis/requests/sameWindow');
vi.mock('../../common/requests/framePosts');

let section: Section;
beforeEach(() => {
  vi.mocked(EASParams).mockReset().mockReturnValue();
  vi.mocked(postIntoFrame).mockReset().mockReturnValue();
  section = openTestReport();
});

test('Dimensions join the columns and leave them, and the report comes anew each time', () => {
  const { divSection } = section;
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
  expect(vi.mocked(EASParams).mock.calls).toEqual(Array(6).fill(['', '']));
});

test('The members of each section are asked for in turn, also after one that fails', () => {
  const names = ['pd_pCube', 'pd_Dim', 'pd_Period', 'pd_FunctionTree', 'pIdNode'];
  const fields = names.map((name) => `<input id="${name}" name="${name}">`);
  document.body.insertAdjacentHTML('beforeend', `<form id="FDim_pivot" target="frameReport">${fields.join('')}</form>`);
  Object.assign(page, { aDimKeys: { 3: [1, 2] }, aDimNames: { 3: ['Region', 'Product'] } });
  section.divSection.sPivots = '2,1';
  const other = { divSection: { id: 'Section2', cubekey: 3, sPivots: '1' } } as Section;
  page.aSectionsStarPivot = [section, other];
  const asked = vi.mocked(postIntoFrame).mockImplementation((form) => {
    posted.push(Array.from(new FormData(form).values(), String));
  }).mock.calls;
  const posted: string[][] = [];

  pivots.SetPivotInfoStart();
  expect(page.nomPivotsSections.Section1).toEqual(['Product', 'Region']);
  asked[0]?.[3]?.failed?.('No answer', 'nothing');
  expect(posted).toEqual([
    ['3', '2,1', '4,2024-03-01,2024-03-01', 'FillPivotDims', 'Section1'],
    ['3', '1', '4,2024-03-01,2024-03-01', 'FillPivotDims', 'Section2'],
  ]);
  pivots.FillPivotDims([['7']], [['North']], 'Section2');
  expect([page.aDimsPivsNSections, page.bSetPivotSectionStart]).toEqual([
    { Section1: [], Section2: [['North']] },
    false,
  ]);

  Object.assign(section.divSection, { sPivots: undefined });
  pivots.SetPivotInfo(section);
  expect([page.sPivotsSections.Section1, posted.length]).toEqual([[], 2]);
});
