/*
 * Checks which way DrillDown takes: through the map object, or through the functions the server
 * gives the dashboard. Mocks of both hang on the page and the parent window, and each test changes
 * the values that decide between them.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../../page';
import { clsMapRegion } from '../../model/map';
import { Marker } from '../settings/marker';
import { DrillDown } from './filterByMarker';
import '../settings/sharedValues/markers';

const around = parent as unknown as Record<string, unknown>;
const filterOnMap = vi.fn();
const filter = vi.fn();
const removeFilter = vi.fn();
const seville = Marker(0, 'Sevilla°March', '-5.99', '37.39', '1,200*7', '', '', '11', '1', '');

beforeEach(() => {
  vi.clearAllMocks();
  const oMap = Object.assign(new clsMapRegion(), { ExecuteClickOnGoogleMap: filterOnMap });
  Object.assign(page, { oMap, iMapIndex: 2, bRadioEnabled: 0, bMapKit: false, aMarkersInf: [seville] });
  // Both names carry the map's number, 2 as in iMapIndex, because DrillDown builds them from it.
  Object.assign(around, { aCellsIdsIndex: { MAP2: 0 }, fMapRegEAS2: filter, MapReg2_Marker_: removeFilter });
});

test('a marker filters by the map of the dashboard, which also takes the filter back', () => {
  DrillDown(0);
  DrillDown('_');
  expect(filterOnMap.mock.calls).toEqual([[seville], ['XWSREMOVE']]);
});

// An empty cell index is the first reason to ask the server, bRadioEnabled the second. Only the
// second call passes keys, joined as "1_XWAndSep_4", since it needs the map kit and more than one
// key.
test('the server answers where it filled the map, and where the map shows what lies near a place', () => {
  around.aCellsIdsIndex = {};
  DrillDown(0);
  Object.assign(around, { aCellsIdsIndex: { MAP2: 0 } });
  Object.assign(page, { bRadioEnabled: 1, bMapKit: true, aKeyElemsInside: ['1', '4'] });
  DrillDown(0);
  DrillDown('_');
  expect(filter.mock.calls).toEqual([[0], [0, '1_XWAndSep_4']]);
  expect(removeFilter).toHaveBeenCalledOnce();
  expect(filterOnMap).not.toHaveBeenCalled();
});
