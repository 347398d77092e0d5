import { expect, test } from 'vitest';
import { amount, region } from '../../business/cube';
import { languages } from '../../server/language';
import { defined } from './asked';
import { shownAnalysis } from './rows';
import { changedBy } from './words';

test('where years make columns, a saved calculated column keeps its name and its formula', () => {
  const calculated = changedBy(
    defined([region], [amount]),
    'CalcCol',
    '0_XWSep_1_XWSep_With tax_XWSep_{(2) Amount} * 1.21',
  );
  const pivoted = changedBy(calculated, 'PivPer', '_XWSep_5_XWSep_2023-01-01_XWSep_2024-01-01');
  const { extra } = shownAnalysis(pivoted.replaceAll(' ', '_XWSP_'), languages[0]);
  expect(extra.match(/With tax@[^@]*@\d@\d@\{\(2\) Amount\} \* 1\.21@/g)).toHaveLength(2);
});
