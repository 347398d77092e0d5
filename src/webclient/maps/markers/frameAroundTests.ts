/** A marker map's frame for tests: its dashboard is the page around the tests, its engine the outlines. */
import 'leaflet/dist/leaflet.css';
import '../../../look/styles/outlineMap.css';
import { page } from '../../../page';
import { outlines } from '../../../surroundings/mapping/outlines/outlines';
import { clsMapRegion } from '../model/map';

/** What the dashboard offers to its frames. */
export const dashboard = parent as unknown as Record<string, unknown>;
export let map: clsMapRegion;

export interface TestMarker {
  name: string;
  at?: readonly [lat: number, lng: number];
  indicator?: number;
  link?: string;
  style?: string;
}

/** @param settings values of the frame's page that differ from usual */
export function openFrame(markers: readonly TestMarker[], settings: object = {}): void {
  window.name = 'MAP2';
  map = new clsMapRegion();
  page.map = undefined;
  page.outlineEngine = outlines;
  document.body.innerHTML = '<div id="map_canvas" style="width:600px;height:400px"></div>';
  Object.assign(dashboard, {
    oXylarMaps: { MAP2: map, MapReg2: map },
    aGoogleMapConfig: {},
    aMapsBubblesMarkers: {},
    bOffline: false,
    aComponentList: { MAP2: false },
    formatNumber: String,
    myLogD: () => {},
    bExecutingIndChangeOnMap: false,
    getScsName: (key: unknown) => (key === '12' ? 'Shops &amp; stock' : ''),
    iGoogleMapMaxMarkers: 1000,
  });
  Object.assign(page, {
    iMapIndex: 2,
    sEffect: 'Markers_Bar',
    iMarkerWidth: 50,
    iMarkerHeight: 50,
    iCube: 3,
    iDim: 1,
    bFilter: 0,
    bDrilldown: 0,
    bToolTipTable: 0,
    sScsKeyDefault: 0,
    bRadioEnabled: 0,
    bCercasEnabled: 0,
    aMarkersInf: [],
    markersArray: [],
    annotationsArray: [],
    annotationsArrayVisible: [],
    bMapKit: false,
    bInternetEnabled: true,
    buttonsCmds: [],
    buttonsImgs: [],
    buttonsTitles: [],
    bShowMapControls: 0,
    oMap: undefined,
    ...settings,
  });
  fillMap(markers);
}

/** As the dashboard does it, before it starts the map. */
export function fillMap(markers: readonly TestMarker[]): void {
  map.sDataDesc = 'Amount_XWSep_Units';
  map.sMarkerInf = markers
    .map(({ name, at: [lat, lng] = [40, -3], indicator = 11, link = '', style = '' }, index) =>
      [`${name}\nMarch`, lng, lat, `${index + 1},000`, 'images/a.png', 40, style, indicator, `key${index}`, link].join(
        '_XWSep_',
      ),
    )
    .join('_XWSepMkr_');
}
