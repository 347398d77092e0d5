/** The kinds of components that the tab object knows, by how their ids begin: how each is hidden and moved. */
import { boxOfBanner } from '../../common/components/componentIds';
import { GetElementWithId } from '../../common/elements';
import {
  ShowHideEnlFilterDimension,
  ShowHideEnlFilterPeriod,
  ShowHideEnlGAU,
  ShowHideEnlGIF,
  ShowHideEnlPGB,
} from '../linkButtons/otherComponents';
import { periodSliderOf, ShowHideEnlAllCharts, ShowHideEnlAllTables } from '../linkButtons/tablesAndCharts';
import { setVisibility, type Visibility } from '../linkButtons/visibility';
import { moveElement, moveElements } from './moving';
import {
  moveAllTables,
  moveChart,
  moveFilterDimension,
  moveFilterPeriod,
  moveGAU,
  moveGIF,
  moveMAP,
  movePGB,
} from './partsToMove';

interface Kind {
  show(id: string, visibility: Visibility): void;
  move(id: string): void;
}

/** Components that are one element. */
const plain: Kind = { show: (id, visibility) => setVisibility(visibility, [id]), move: moveWhole };

const KINDS: Readonly<Record<string, Kind>> = {
  DFI_: { show: ShowHideEnlFilterPeriod, move: moveFilterPeriod },
  DIM: { show: ShowHideEnlFilterDimension, move: moveFilterDimension },
  DTD: { show: showTable, move: moveAllTables },
  PGB: { show: ShowHideEnlPGB, move: movePGB },
  PGI: { show: ShowHideEnlPGB, move: movePGB },
  GIF: { show: ShowHideEnlGIF, move: moveGIF },
  MAP: { ...plain, move: moveMAP },
  MapReg: { ...plain, move: moveMAP },
  gauge_: { show: ShowHideEnlGAU, move: moveGAU },
  GAU: { show: showGauge, move: (id) => moveGAU(gaugeOf(id)) },
  CHART: { ...plain, move: moveChartWithLabels },
  BAN: { show: (id, visibility) => setVisibility(visibility, [bannerOf(id)]), move: (id) => moveWhole(bannerOf(id)) },
  ENL: { show: (id, visibility) => setVisibility(visibility, partsOfLink(id)), move: moveLink },
  IMA: { ...plain, move: moveImage },
};

export function kindOf(id: string): Kind {
  const beginning = Object.keys(KINDS).find((each) => id.startsWith(each));
  return (beginning && KINDS[beginning]) || plain;
}

function moveWhole(id: string): void {
  const element = GetElementWithId(id);
  if (element) moveElement(element);
}

function showTable(id: string, visibility: Visibility): void {
  ShowHideEnlAllTables(id, visibility);
  if (id.includes('CHART')) ShowHideEnlAllCharts(id, visibility);
}

/** "GAU1" is the component; the gauge in it is "gauge_1", or "175_1" by the number of its kind. */
function showGauge(id: string, visibility: Visibility): void {
  ShowHideEnlGAU(gaugeOf(id), visibility);
  setVisibility(visibility, [`175_${id.slice(3)}`]);
}

function gaugeOf(id: string): string {
  return `gauge_${id.slice(3)}`;
}

function bannerOf(id: string): string {
  return GetElementWithId(id) ? id : boxOfBanner(id);
}

/** Also the charts that the server has drawn for other indicators. */
function moveChartWithLabels(id: string): void {
  const chart = GetElementWithId(id);
  if (!chart) {
    moveChart(id.slice('CHART'.length));
    return;
  }
  moveElement(chart, document.querySelectorAll<HTMLElement>(`:is(div, span)[id^="${CSS.escape(id)}_"]`));
  moveElements([periodSliderOf(id)]);
}

/** A link's text, "ENL1_T", the link itself and its picture. */
function partsOfLink(id: string): string[] {
  return [id, id.replace('_T', ''), id.replace('_T', '_IMG')];
}

function moveLink(id: string): void {
  const text = GetElementWithId(id);
  if (!text) {
    moveElements(partsOfLink(id));
    return;
  }
  const others = partsOfLink(id).flatMap((part) => GetElementWithId(part) ?? []);
  moveElement(text, new Set(others.filter((part) => part !== text && part.parentElement !== text)));
}

/** An image stands in a box. */
function moveImage(id: string): void {
  let box = GetElementWithId(id);
  while (box && getComputedStyle(box).position !== 'absolute') box = box.parentElement;
  if (box && box !== document.body) moveElement(box);
}
