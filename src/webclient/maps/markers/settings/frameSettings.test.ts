/*
 * Checks how `settingsFrom` turns the fields of a map into the settings of a frame, with real
 * switches, with switches written as text, and with no map. Importing `frameSettings` also
 * prepares the switches on `page`, which the second test relies on.
 */
import { expect, test } from 'vitest';
import { page } from '../../../../page';
import { clsMapRegion } from '../../model/map';
import { settingsFrom } from './frameSettings';

test('a map hands over its settings, and its markers have a height in any case', () => {
  const map = Object.assign(new clsMapRegion(), { index: 3, effect: 'Bubbles', iMarkerWidth: 0, bSyncTables: true });
  expect(settingsFrom(map, true)).toMatchObject({
    oMap: map,
    iMapIndex: 3,
    sEffect: 'Bubbles',
    iMarkerWidth: 0,
    iMarkerHeight: 50,
    bFilter: 1,
    bDrawTool: true,
  });
  // A height of "0" falls back to 50, whereas the width above stays 0, since only a missing width
  // gets the default. The text "false" counts as off, so `bFilter` becomes 0.
  const texts = { iMarkerHeight: '0', iMarkerWidth: '40', sync: 'false', bRadioEnabled: '0', bDrilldown: '1' };
  expect(settingsFrom({ ...map, bSyncTables: false, ...texts } as never, '0')).toMatchObject({
    iMarkerHeight: 50,
    iMarkerWidth: 40,
    bFilter: 0,
    bRadioEnabled: 0,
    bDrilldown: 1,
    bDrawTool: false,
  });
});

test('what the page switches off stays off, also as a text', () => {
  Object.assign(page, { bAutoLocate: '0', bManualLocation: '1' });
  expect([page.bAutoLocate, page.bManualLocation]).toEqual([0, 1]);
});

/**
 * False marks a map that has geofences switched off, even if it names a dimension. Without a map
 * the values are [-1] and empty texts instead.
 */
const none = { aCercaDimKey: false, cercaAnalisisKey: false, cercaFilter: false };
test.each([
  ['a map without them', { bCercasEnabled: false, sCercasKeyDim: '7' }, none],
  [
    'a map with two kinds',
    { bCercasEnabled: true, sCercasKeyDim: '7|9', sCercasKeyAna: '12' },
    { aCercaDimKey: ['7', '9'], cercaAnalisisKey: '12', cercaFilter: '' },
  ],
  ['no map', undefined, { aCercaDimKey: [-1], cercaAnalisisKey: '', cercaFilter: '' }],
])('the geofences of %s', (_, values, settings) => {
  expect(settingsFrom(values && Object.assign(new clsMapRegion(), values))).toMatchObject(settings);
});
