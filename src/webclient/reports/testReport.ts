/** For tests: a report that is edited, drawn by the real layout editor. One section shows product, amount and units. */

import { page } from '../../page';
import { reportLayout } from '../../surroundings/reportLayout/published';
import type { Section } from '../../surroundings/reportLayout/sections/section';

const LOOK = '10,5,160,18,FFFFFF,1D2939,0,0,0,12,Arial,,1,0,000000,0,1,1';
const REPORT = [
  ',,4,2024-03-01,2024-03-01,,,,,,,,,,,1056,816,,30,0,,,5',
  ',20,FFFFFF,,1,1',
  `,40,FFFFFF,,1,1_#XWElem#_0_#XWElemT#_Label1,Title,Monthly sales_#XWProps#_${LOOK}`,
  ',20,FFFFFF,,1,1',
  ',20,FFFFFF,,1,1',
  [
    '{"id":"Section1","section_name":"Sales","subtype":0,"cubekey":3}',
    ',100,FFFFFF,,1,1',
    [
      ',26,FFFFFF,,1,1',
      `1_#XWElemT#_Element1,Product,2_#XWProps#_${LOOK}`,
      `2_#XWElemT#_Element2,11,Amount_#XWComa#_ net,#_#XWComa#_##0,,,,,,1,0,0,0,0,0,3,,0,0,0_#XWProps#_${LOOK}`,
      `4_#XWElemT#_Element3,Price,{(Element2) Amount},0.00,,1_#XWProps#_${LOOK}`,
    ].join('_#XWElem#_'),
    ',30,FFFFFF,,1,0',
  ].join('_#XWSub#_'),
].join('_#XWRep#_');

export function openTestReport(): Section {
  document.body.innerHTML =
    '<div id="DivReport" style="width:800px"></div><input id="EASMD"><input id="ckid" value="7">';
  (document.getElementById('EASMD') as HTMLInputElement).value = REPORT;
  Object.assign(window, reportLayout, { sFontDefault: 'Arial', oMovingObject: null, aMovingObject: {} });
  reportLayout.openReport();
  const section = reportLayout.GetSection('Section1') as Section;
  page.oSectionMenu = section;
  return section;
}
