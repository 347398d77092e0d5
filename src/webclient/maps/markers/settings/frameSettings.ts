/** What the frame takes over from its map on the dashboard, once, when its page loads. */
import { page } from '../../../../page';
import { isSet, takeSwitchesAsTexts } from '../../../common/values/flags';
import type { Key } from '../../../data/catalogue/cubes';
import type { clsMapRegion } from '../../model/map';
import { stage } from './stagePage';

type Switch = boolean | 0 | 1;

export interface FrameSettings {
  oMap: clsMapRegion | undefined;
  sMarkerInf: string;
  /** The names of the indicators: as the map joined them, and split once the markers were read. */
  sDataDesc: string | string[];
  /** Size of the markers' pictures in pixels. */
  iMarkerWidth: number;
  iMarkerHeight: number;
  /** The map's number n: the dashboard knows it as "MAP" + n and "MapReg" + n. */
  iMapIndex: number;
  /** "Bubbles", "Bars", or a name with "Markers_" in it. */
  sEffect: string;
  iCube: Key;
  /** The dimension whose members the markers are, and the one above it that colours pins; 0 for none. */
  iDim: Key;
  iDimAgr: Key;
  /** The dashboard that markers without one of their own lead to, "group|dashboard|1", the 1 for a floating window. */
  sScsKeyDefault: string | 0;
  /** The table that shows beside a marker. */
  idTable: string;
  /** Whether people may draw, change and delete geofences. Missing where the dashboard knows of no such right. */
  bDrawTool: boolean | undefined;
  /** The map shows what lies near a place. */
  bRadioEnabled: Switch;
  /** With nothing near that place, its tables show everything. */
  bRI_LoadFullTable: Switch;
  bCercasEnabled: Switch;
  /** Of geofences: their dimensions, the first for new ones, the analysis of new ones, and which ones to load. */
  aCercaDimKey: Key[] | false;
  cercaAnalisisKey: Key | false;
  cercaFilter: string | false;
  /** A click on a marker filters at once. */
  bFilter: 0 | 1;
  bShowMapControls: 0 | 1;
  /** A click on a marker opens a window with its values. */
  bDrilldown: 0 | 1;
  /** Markers show `idTable` in place of a title. */
  bToolTipTable: 0 | 1;
}

declare module '../../../../page' {
  interface PageState extends FrameSettings {
    /** What a frame's page can switch on. A field to search for places, which needs the service's places. */
    bSearchAutoComplete: boolean;
    /** The map asks for the device's position when it starts. */
    bAutoLocation: boolean;
    /** A click on the map draws a circle there. */
    bManualLocation: boolean;
    /** Buttons and clicks that look for a place, and zoom to what is near it. */
    bAutoLocate: boolean;
    /** The map kit's frame logs its steps. */
    bLogInfo: boolean;
    /** This frame shows the map kit instead of the web map. */
    bMapKit: boolean;
    /** What stands between the fields of a marker, and between markers. */
    sep: string;
    sepMarker: string;
  }
}
page.bSearchAutoComplete ??= false;
page.bAutoLocation ??= false;
page.bManualLocation ??= false;
page.bAutoLocate ??= false;
page.bLogInfo ??= false;
page.bMapKit ??= false;
takeSwitchesAsTexts('bSearchAutoComplete', 'bAutoLocation', 'bManualLocation', 'bAutoLocate', 'bLogInfo');
page.sep ??= '_XWSep_';
page.sepMarker ??= '_XWSepMkr_';

/** The frame's own map. The dashboard has it under the name of the frame. */
export function mapOfFrame(): clsMapRegion | undefined {
  return stage.oXylarMaps?.[window.name];
}

/** Pages also write "0" and "false". */
const oneIf = (value: unknown): 0 | 1 => (isSet(value) ? 1 : 0);
const switchOf = (value: Switch = 0): Switch => (isSet(value) ? value : 0);

/** @param map none where the dashboard doesn't know the frame: it then shows a map without markers */
export function settingsFrom(map: clsMapRegion | undefined, mayEditGeofences?: boolean | string): FrameSettings {
  const lacksGeofences = map !== undefined && !oneIf(map.bCercasEnabled);
  return {
    oMap: map,
    sMarkerInf: map?.sMarkerInf ?? '',
    sDataDesc: map?.sDataDesc ?? '',
    iMarkerWidth: Number(map?.iMarkerWidth ?? 50),
    iMarkerHeight: Number(map?.iMarkerHeight) || 50,
    iMapIndex: map?.index ?? 1,
    sEffect: map?.effect ?? '',
    iCube: map?.cube ?? 0,
    iDim: map?.dimension ?? 0,
    iDimAgr: map?.dimensionAgr ?? 0,
    sScsKeyDefault: map?.sScsKey ?? 0,
    idTable: map?.sToolTipTable ?? '',
    bDrawTool: mayEditGeofences === undefined ? undefined : isSet(mayEditGeofences),
    bRadioEnabled: switchOf(map?.bRadioEnabled),
    bRI_LoadFullTable: switchOf(map?.bRI_LoadFullTable),
    bCercasEnabled: switchOf(map?.bCercasEnabled),
    aCercaDimKey: !lacksGeofences && (map ? String(map.sCercasKeyDim).split('|') : [-1]),
    cercaAnalisisKey: !lacksGeofences && (map?.sCercasKeyAna ?? ''),
    cercaFilter: !lacksGeofences && (map?.sCercasFilter ?? ''),
    bFilter: oneIf(oneIf(map?.sync) || oneIf(map?.bSyncTables)),
    bShowMapControls: oneIf(map?.bShowMapControls),
    bDrilldown: oneIf(map?.bDrilldown),
    bToolTipTable: oneIf(map?.bToolTipTable),
  };
}

Object.assign(page, settingsFrom(mapOfFrame(), stage.ucfCERCAS_EDITION));
