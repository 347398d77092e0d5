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

test('No two needles get the same colour while there are others', () => {
  const element = { Rep_Gauge: '', Rep_sElems: '' };
  const choose = (...ids: string[]) => {
    const answer = ids.map((id) => `${id}_XWSepName_${id}`).join('_XWElem_');
    dcb_editElementsGaugeMenuComp(answer, [{ element } as ReportElement]);
    return element.Rep_Gauge.split('_#needles#_')[0]
      ?.split('°')
      .map((needle) => needle.split('@')[1]);
  };
  expect(choose('A', 'B')).toEqual(['7770368', '2830038']);
  expect(choose('B', 'C', 'D')).toEqual(['2830038', '7327737', '12497049']); // the place of C has the colour of B
  const many = choose(...Array.from({ length: 56 }, (_, at) => `E${at}`));
  expect([new Set(many).size, many?.[55]]).toEqual([55, '7770368']);
});
