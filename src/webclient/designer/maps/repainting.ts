/** Maps are drawn for a place and a size: they are painted again where these change. */
import { type DesignerPage, page } from '../../../page';
import { isMultiDimensionChart } from '../../cells/multiDimensionViews';
import { FT_MAP } from '../../common/components/componentTypes';
import { GetElementWithId } from '../../common/elements';
import { logFailure } from '../../common/log';
import '../../maps/model/map';
import type { clsMapRegion } from '../../maps/model/map';
import { numberIn, typeIn } from '../layout/components';

/** What happened to a map. */
type Step = 'Moving' | 'Redim';
/** The page paints the map by a function of its own, as when it starts. */
const BY_PAGE = 'Execute_doMap';

type DesignedMap = clsMapRegion & Record<'valLeft' | 'valTop' | 'valWidth' | 'valHeight', number>;

/** Whether a map's effect puts markers on a street map, which a frame draws. A part of a name counts too. */
export function isGoogleMap(effect = ''): boolean {
  return 'Markers_Bar,Markers_Pin,Markers_BarCil,Bubbles'.includes(effect);
}

/** Moves the maps among several components, whose places are joined in the same order. False when there are none. */
export function moveMaps(components: string, places: string): boolean {
  const values = places.split('_XWSep_');
  const moved = components.split('_XWSep_').map((component, index) => {
    const isMap = typeIn(component) === FT_MAP;
    if (isMap) mapMove(component, values[index] ?? '');
    return isMap;
  });
  return moved.includes(true);
}

/** `place`: "20,80,460,240". With only its settings changed, a view needs not be drawn again. */
export function mapMove(component: string, place: string, hasOnlySettings = false): void {
  try {
    const key = `MapReg${numberIn(component)}`;
    const map = page.oXylarMaps[key] as DesignedMap | undefined;
    if (!map) return;
    const [left = 0, top = 0, width = 0, height = 0] = place.split(',').map(Number);
    const isResized = width !== Number(map.width) || height !== Number(map.height);
    Object.assign(map, { valLeft: left, valTop: top, valWidth: width, valHeight: height });
    if (isResized) {
      Object.assign(map, { width, height });
      const ids = [`MAP${numberIn(component)}`, ...['', '_img', '_paint', '_Frame'].map((end) => key + end)];
      for (const id of ids) resize(id, map);
    }
    mapRePaint(map, key, isResized ? 'Redim' : 'Moving', hasOnlySettings);
  } catch (error) {
    logFailure('moveMap', error);
  }
}

/** `mode`: the key of a map that was moved. */
export function mapRePaint(
  map: object | null | undefined,
  mode?: string,
  numberOrStep?: number | Step,
  hasOnlySettings = false,
): void {
  try {
    if (map) repaint(map as DesignedMap, mode, numberOrStep, hasOnlySettings);
    else drawByPage(`doMap${numberOrStep}_D3`);
  } catch (error) {
    logFailure('mapRePaint', error);
  }
}

function repaint(map: DesignedMap, mode: string | undefined, given: number | Step | undefined, quietly: boolean): void {
  const isInFrame = isGoogleMap(map.effect);
  if (isInFrame && given === 'Moving') return; // what a frame shows moves with it
  const number = map.index ?? given;
  const frames = document.querySelectorAll<HTMLElement>(`.MapReg${number}Frame`);
  const isByPage = mode === BY_PAGE;
  if (isInFrame) drawByPage(`googleMaps_MapReg${number}`);
  else if (isByPage) drawByPage(`doMap${number}_D3`);
  show(GetElementWithId(`MAP${number}`), !isInFrame);
  if (isInFrame || !isByPage) for (const frame of frames) show(frame, isInFrame);
  if (!isInFrame && !isByPage && !quietly) draw(map, mode);
  if (mode !== undefined && !isByPage) place(map, number);
}

function draw(map: DesignedMap, mode: string | undefined): void {
  const { MakeMultiDimensionCharts, plotMapChart } = window as unknown as DesignerPage;
  if (isMultiDimensionChart(map.effect ?? '')) MakeMultiDimensionCharts?.(map.TableData ?? '', true, true);
  else plotMapChart?.(map, mode ?? `MapReg${map.index}`);
}

function place(map: DesignedMap, number: number | Step | undefined): void {
  const element = GetElementWithId(`MAP${number}`);
  resize(`MAP${number}`, map);
  const around = element?.parentElement;
  const component = around?.id === 'DivDash' ? element : around; // the component's own element may have this name
  if (component) {
    setSize(component, map);
    Object.assign(component.style, { left: `${map.valLeft}px`, top: `${map.valTop}px` });
  }
  resize(`MapReg${number}_Frame`, map);
  (window as unknown as DesignerPage).selComponentUpdated?.();
}

/** The dashboard's page has a function for each of its maps. */
function drawByPage(name: string): void {
  const draw: unknown = Reflect.get(window, name);
  if (typeof draw === 'function') draw();
}

function resize(id: string, map: DesignedMap): void {
  const element = GetElementWithId(id);
  if (element) setSize(element, map);
}

function setSize(element: HTMLElement, { valWidth, valHeight }: DesignedMap): void {
  Object.assign(element.style, { width: `${valWidth}px`, height: `${valHeight}px` });
}

function show(element: HTMLElement | null, isShown: boolean): void {
  if (element) element.style.display = isShown ? '' : 'none';
}
