import { expect, test } from 'vitest';
import { page } from '../../../page';
import { hiddenFrame } from '../../common/requests/hiddenFrames';
import { getFrmTable } from './filterDataFrame';

test('a filter reads from a table that has its data, else from the first kind of component that has', () => {
  document.body.innerHTML = '';
  page.aBISyncTo = { DIM1: 'CELL1,GAU2,CELLP3,TD1' };
  const cells = { CELL1: 'GC1', GAU2_Needle1: 'GC2', CELLP3: 'GC3' };
  Object.assign(window, {
    oEASJovrelTable: { TD1: { _getFrmTableId: () => 'GC4' } },
    aCells: Object.values(cells).map((compID) => ({ compID })),
    aCellsIdsIndex: Object.fromEntries(Object.keys(cells).map((id, place) => [id, place])),
  });
  const found = () => getFrmTable(1)?.frameElement?.id;
  hiddenFrame('frameAppCacheGC1');
  expect(found()).toBeUndefined();
  for (const group of ['GC2', 'GC3', 'GC4']) {
    hiddenFrame(`frameAppCache${group}`);
    expect(found()).toBe(`frameAppCache${group}`);
  }
});
