/** What the server writes of a designed component: a list, in which each type has places of its own for its settings. */
import { isSet } from '../values/flags';

/** On or off, written as a number, a text or a truth value. */
const flag = <Place extends number>(place: Place) => ({ flag: place }) as const;

export const PLACES = {
  stage: {
    size: 0,
    /** 1: tiles. */
    picturePlace: 1,
    background: 2,
    cache: 3,
    periods: 4,
    isPreloaded: flag(5),
    picture: 6,
    synchronisesComponents: flag(9),
    grid: 10,
    cumulatesFilters: flag(11),
    palette: 12,
    inheritsFilters: flag(13),
    refreshMinutes: 14,
    name: 15,
    filters: 17,
    ignoresHierarchy: flag(18),
    opacity: 19,
  },
  table: { drawsChart: flag(0), template: 1, name: 2, hiddenColumns: 3, hiddenRows: 4, cube: 8 },
  value: {
    showsAlarms: flag(0),
    formula: 1,
    name: 2,
    font: 3,
    border: 4,
    format: 5,
    isCalculated: flag(6),
    usesDueDate: flag(7),
    link: 8,
    cube: 9,
    showsChart: flag(10),
    linkTarget: 12,
    picture: 13,
    panelTitle: 16,
  },
  /** Texts and link buttons. */
  text: {
    link: 0,
    target: 1,
    text: 2,
    font: 3,
    picturePlace: 4,
    border: 5,
    isTransparent: flag(6),
    usualOperand: 7,
    reportFilters: 8,
  },
  /** Above 0, the picture fills its place. */
  image: { fit: 0, photo: 2 },
  progressBar: {
    showsText: flag(0),
    showsDecimals: flag(1),
    isProgress: flag(2),
    border: 3,
    isHorizontal: flag(4),
    colour1: 5,
    colour2: 6,
    indicator1: 7,
    indicator2: 8,
    name: 9,
    panelTitle: 11,
  },
  banner: {
    showsAlarms: flag(0),
    showsPeriod: flag(1),
    speed: 2,
    direction: 3,
    text: 4,
    font: 6,
    border: 7,
    indicators: 8,
    name: 9,
  },
  /** One indicator of a banner, whose entry is the banner's id and its number. */
  bannerIndicator: { name: 1 },
  gauge: { needles: 0, name: 1 },
  dimensionFilter: {
    searchesNames: flag(0),
    offersAll: flag(1),
    border: 2,
    shownAs: 3,
    hierarchy: 4,
    cube: 5,
    dimension: 6,
    restored: 7,
  },
  periodFilter: { periodType: 0, border: 1, showsRange: flag(4), shownAs: 5, showsTitle: flag(6) },
  operand: { allowed: 4 },
  map: { table: 5, contents: 6 },
  report: { key: 0 },
  webPage: { address: 0, border: 1, isTransparent: 2, canScroll: 3 },
  panel: { border: 14 },
} as const;

type Place = number | { readonly flag: number };
export type Places = Readonly<Record<string, Place>>;
type Settings<Known extends Places> = {
  readonly [Name in keyof Known]: Known[Name] extends number ? unknown : boolean | undefined;
};

/** The settings by name. What the list lacks is undefined. */
export function settingsIn<Known extends Places>(list: readonly unknown[] | undefined, places: Known): Settings<Known> {
  const named = Object.entries(places).map(([name, place]) => {
    const setting = list?.[placeOf(place)];
    return [name, typeof place === 'number' || setting === undefined ? setting : isSet(setting)];
  });
  return Object.fromEntries(named);
}

export function placeOf(place: Place): number {
  return typeof place === 'number' ? place : place.flag;
}
