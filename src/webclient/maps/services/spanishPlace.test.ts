import '../../common/texts/ES'; // before the masks: they read the page's language while they load
import { expect, test } from 'vitest';
import { page } from '../../../page';
import { AddCellCol } from '../../cells/declaration/elementOptions';
import { ExecWhatIf } from '../../stage/typedValues/whatIf';
import { setMapCellInfo } from './namedCells';

test('formulas get the latitude that a map writes, also when people confirm it, and what they type in their language', () => {
  Object.assign(page, { nAuxStage: 12, bOffline: true, aVariables: { '[latitude]': 0 } });
  document.body.innerHTML = '<span id="CELL1"></span><input id="CELL1_12">';
  AddCellCol('CELL1', true, true, false, 0, false, '', '', '', '', 0, 'Latitude');
  Object.assign(page.aCellCol.CELL1 ?? {}, { componentName: 'MAP2_CenterLat' });
  const field = setMapCellInfo(40.416, 'MAP2_CenterLat') as HTMLInputElement;
  const confirmed = (typed?: string) => {
    field.value = typed ?? field.value;
    ExecWhatIf(Object.defineProperty(new KeyboardEvent('keydown', { keyCode: 13 }), 'target', { value: field }));
    return page.aVariables['[latitude]'];
  };
  ExecWhatIf(null, field);
  expect([page.aVariables['[latitude]'], confirmed(), confirmed('41.500')]).toEqual([40.416, 40.416, 41500]);
});
