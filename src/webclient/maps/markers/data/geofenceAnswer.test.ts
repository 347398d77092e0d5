import { beforeEach, expect, test } from 'vitest';
import { page } from '../../../../page';
import type { MapPath } from '../../../../surroundings/mapping/engine';
import { checkUpdatePending } from './geofenceAnswer';

const around = parent as unknown as { sGoogleMapUpdate: string };
const first = {} as MapPath;
const second = {} as MapPath;
const before = { anaKey: 1, dimKey: 7, dimElemKey: '', cercaName: 'Old town', visible: true };

beforeEach(() => {
  Object.assign(page, {
    polysArray: [first, second],
    selectedShape: second,
    cercaAnalisisKey: 1,
    aCercaDimKey: [7, 8],
  });
  page.geometricFigureArrayData = [{ ...before }, { ...before }];
});

test('the selected geofence takes the answer over, and the next one begins with it', () => {
  around.sGoogleMapUpdate = '12_XWSepVal_x_XWSep_9_XWSep_33_XWSep_';
  checkUpdatePending();
  const changed = { ...before, anaKey: '12', dimKey: '9', dimElemKey: '33' };
  expect(page.geometricFigureArrayData).toEqual([before, changed]);
  expect(page).toMatchObject({ cercaAnalisisKey: '12', aCercaDimKey: ['9', 8] });
  expect(around.sGoogleMapUpdate).toBe('');
});

test.each(['!', '*', ''])('"%s" changes nothing', (answer) => {
  around.sGoogleMapUpdate = answer;
  checkUpdatePending();
  expect(page.geometricFigureArrayData).toEqual([before, before]);
  expect(around.sGoogleMapUpdate).toBe(answer);
});
