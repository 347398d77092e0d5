import { expect, test } from 'vitest';
import type { ReportElement } from '../../../surroundings/reportLayout/elements/reportElement';
import { dcb_editElementsGaugeMenuComp } from './gauges';

test('A gauge has a needle for each chosen element, and those that stay keep their look', () => {
  const element = { Rep_Gauge: 'Units_#ID#_Element3@255@12@4°Cost_#ID#_Element4@1@8@8_#needles#_270@', Rep_sElems: '' };
  const choose = (answer: string) => dcb_editElementsGaugeMenuComp(answer, [{ element } as ReportElement]);
  choose('body.Element2_XWSepName_Body.A@B_XWElem_Element3_XWSepName_Units');
  expect(element).toEqual({
    Rep_Gauge: 'Body.A_#arroba#_B_#ID#_body.Element2@7770368@8@8°Units_#ID#_Element3@255@12@4_#needles#_270@',
    Rep_sElems: 'body.Element2_XWElem_Element3',
  });
  choose('');
  expect(element).toEqual({ Rep_Gauge: '_#needles#_270@', Rep_sElems: '' });
});
