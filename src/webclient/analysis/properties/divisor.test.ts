import { expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { fieldWithId } from '../../common/elements';
import { formWithFields } from '../../common/requests/forms';
import { NFT_Indicator } from '../../table/model/codes';
import { cJovrelTable } from '../../table/model/table';
import { columnOf, tableOf } from '../../table/model/testTable';
import { setDivisor } from './divisor';

test('what people have typed is sent in the new units, and stays as it is on the page that they look at', () => {
  const amount = { nType: NFT_Indicator, nKey: 11, is_divisor: true, PersonalizedFilterValue: '20000' };
  const table = Object.assign(tableOf(amount), { aColsIdsOriginal: [1] });
  const form = formWithFields(['EASMD', 'EASOption', 'EASNewValue'].map((name) => [name, '']));
  for (const field of form.querySelectorAll('input')) field.id = field.name;
  form.id = 'ScenForm';
  form.insertAdjacentHTML('beforeend', '<input id="EASMDBack" value="as it is">');
  document.body.replaceChildren(form);
  Object.assign(page, { oEASJovrelTable: table, bLoading: 1, IsReport: false });
  const sent = new cJovrelTable();
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(() =>
    sent._restore(fieldWithId('EASMD')?.value ?? ''),
  );
  setDivisor('1000');
  const seen = [sent, table].map((one) => [one.nDivisor, columnOf(one, 1).PersonalizedFilterValue]);
  expect(seen).toEqual([
    [1000, '20'],
    [1, '20000'],
  ]);
  expect(fieldWithId('EASMDBack')?.value).toBe('as it is');
});
