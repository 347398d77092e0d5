/** What the designer is told of each component: a list of properties, whose places depend on the type. */
import { sales } from '../business/cube';
import { MONTHLY, today } from '../business/periods';
import { stored } from '../dashboards/storedColour';
import { divisors, operands } from '../pages/analysis/properties';
import { type Language, translated } from '../server/language';
import type { Finished } from '../server/markup';
import { call, html, lines, script } from '../server/markup';
import { numberOf, shownId, typeOf } from './componentIds';
import { colourOfLine, componentWith, type Design, type DesignedBox } from './design';
import { describedGauge } from './gauges';
import { firstNumber } from './indicatorCommands';
import { hasIndicators, indicatorsOf } from './indicators';
import { dimensionsOfFilter } from './memberFilters';
import { allChosenIn } from './menuChoices';
import { reachOfAll } from './reach';
import { slideOf } from './slideShows';
import { chartOfValue } from './values';

/** The client looks for the names of values in two places. */
interface Places {
  /** Where its left, top, width and height stand, in this order. */
  box: number;
  names?: readonly number[];
  border?: number;
  /** They are texts, and empty here. */
  texts?: readonly number[];
  cube?: number;
  link?: { kind: number; target: number };
}

const PLACES: Partial<Record<number, Places>> = {
  10: { box: 24, names: [2], border: 5 },
  82: { box: 29, names: [2] },
  100: { box: 19, names: [9, 11], border: 3 },
  104: { box: 10, names: [9], border: 7 },
  120: { box: 16, border: 1 },
  140: { box: 18, border: 2, cube: 5 },
  20: { box: 4, texts: [2] },
  110: { box: 24, names: [2], border: 5, link: { kind: 0, target: 1 } },
  115: { box: 33, names: [2, 16], border: 4, cube: 9, link: { kind: 8, target: 12 } },
  155: { box: 29, names: [2], cube: 8 },
  170: { box: 0 },
  175: { box: 2, names: [1] },
  180: { box: 8, names: [1], texts: [5, 6] },
  335: { box: 0 },
};

export function metadataOf(design: Design, language: Language): Finished {
  const { name, width, height, grid, filters = '', settings, components, ...others } = design;
  const { colour = '-1', cache, periods, isPreloaded } = others;
  const look = [`${width}x${height}`, 0, colour, cache, periods, isPreloaded ? 1 : 0];
  const dashboard = [...look, '', 0, sales.key, 0, grid, 0, '', 0, 0, name, 0, filters, 0, 1];
  const INFO = { Stage: Object.assign(dashboard, settings), OffLine: today };
  const info = components.map((component) => {
    return [component.id, propertiesOf(component, language, components)];
  });
  const inBanners = components
    .filter(({ id }) => typeOf(id) === 104)
    .flatMap((banner) => indicatorsIn(banner, language));
  const inSlideShows = components.filter((component) => component.slides || slideOf(component, components));
  const isDeleted = ({ id, isHidden }: DesignedBox) => typeOf(id) === 115 && isHidden; // only formulas still know it
  return script`aCompsStg = ${components.filter((each) => !isDeleted(each)).map(({ id }) => id)};
aCompsInfo = {
  INFO: ${{ ...INFO, ...Object.fromEntries([...info, ...inBanners]) }},
  SYNC: ${{ Variables: variablesOf(components), ...numbersOffered(language), ...reachOfAll(components), ...linkedWith(components), ...othersInCharts(components), ...offeredIn(components, language) }},
  FILTER: ${filtersOf(components)},
  BLOCKED: ${Object.fromEntries(components.map(({ id, isLocked }) => [id, isLocked ? 1 : 0]))}
};
${lines(inSlideShows.map(boxInRecord))}`;
}

/** Each has properties of its own, behind the banner's id: the second one is its name. */
function indicatorsIn(banner: DesignedBox, language: Language): [id: string, properties: unknown[]][] {
  return indicatorsOf(banner).map(({ name }, place) => [`${banner.id}_${place}`, ['', translated(name, language)]]);
}

/** The components that buttons act on, and the addresses that they lead to, with the caption. */
export function linkedWith(components: readonly DesignedBox[]): Record<string, string> {
  return Object.fromEntries(components.flatMap(({ id, link }) => (link?.on ? [[id, link.on]] : [])));
}

/** What buttons can do with the numbers of other components. The client adds that they can do nothing. */
function numbersOffered(language: Language) {
  const offered = (all: readonly { key: number; name: string }[]) => all.filter(({ name }) => name !== 'None');
  const changes = offered(operands);
  const parts = offered(divisors);
  return {
    OPEKeys: changes.map(({ key }) => key),
    OPENames: changes.map(({ name }) => translated(name, language)),
    DIVKeys: parts.map(({ key }) => key),
    DIVNames: parts.map(({ name }) => translated(name, language)),
  };
}

/** Formulas know each value by its name. */
function variablesOf(components: readonly DesignedBox[]): string[] {
  return components.filter(({ id }) => typeOf(id) === 115).map((value) => `[${nameOf(value)}]`);
}

/** By the value whose chart shows them. */
function othersInCharts(components: readonly DesignedBox[]): Record<string, string> {
  return Object.fromEntries(components.flatMap(({ id, charted }) => (charted ? [[`${id}_G`, charted.join()]] : [])));
}

/** All members of the filters' own dimensions, and those that people can choose. */
function offeredIn(components: readonly DesignedBox[], language: Language): Record<string, unknown> {
  const filters = components.filter(({ id }) => typeOf(id) === 140);
  return Object.fromEntries(
    filters.flatMap(({ id, dimension, offered }) => {
      const [{ members }] = dimensionsOfFilter({ dimension });
      const all = members.map(({ key, name }) => [String(key), translated(name, language)]);
      return [
        [`${id}_All`, all],
        [`${id}_G`, (offered ?? all.map(([key]) => key)).join()],
      ];
    }),
  );
}

/** Progress bars, banners and gauges: each of their indicators has a filter of its own. */
const WITH_SEVERAL = [100, 104, 175];

/** What components show only, and how values look while conditions hold. */
function filtersOf(components: readonly DesignedBox[]): Record<string, string> {
  const values = components.filter(({ id }) => typeOf(id) === 115);
  const tables = components.filter(({ id }) => typeOf(id) === 155);
  const withSeveral = components.filter((each) => WITH_SEVERAL.includes(typeOf(each.id)) && hasIndicators(each));
  return Object.fromEntries([
    ...withSeveral.flatMap((each) =>
      indicatorsOf(each).map(({ filter = '' }, at) => [`${each.id}_${at + firstNumber(each)}`, `|||${filter}`]),
    ),
    ...values.flatMap(({ id, formula, filter = '', looks = '' }) => [
      [`${id}_DP`, looks],
      ...(formula ? [] : [[id, `|||${filter}`]]),
    ]),
    ...tables.map(({ id }) => [id, '']), // the table's own settings have it
  ]);
}

/** What can be grouped has its box in a record besides. */
function boxInRecord({ id, left, top, width, height }: DesignedBox): Finished {
  return script`aCompsInfo.INFO[${id}].objectdata = ${{ left, top, width, height, sGroup: '' }};`;
}

export function propertiesOf(component: DesignedBox, language: Language, all: readonly DesignedBox[]): unknown {
  const { id, left, top, width, height } = component;
  const places = PLACES[typeOf(id)];
  if (component.frame) return component.frame;
  if (!places) {
    const colour = stored(colourOfLine(component).slice(1));
    return [left, top, width, height, colour, 0, 'line', 1, 0, 1].join('_'); // of lines and panels
  }
  const properties: unknown[] = Array(places.box + 8).fill(0);
  const chart = typeOf(id) === 155 ? id.replace('155_', '170_') : chartOfValue(id);
  const hasChart = chart !== id && all.some((other) => other.id === chart);
  if (typeOf(id) === 155) {
    properties[0] = Number(hasChart);
    properties[1] = Number(component.template !== undefined);
  }
  properties.splice(places.box, 4, left, top, width, height);
  for (const place of places.texts ?? []) properties[place] = '';
  for (const place of places.names ?? []) properties[place] = shownName(component, language);
  if (places.border !== undefined) properties[places.border] = component.border ?? 0;
  const { link } = component;
  if (places.link && link)
    Object.assign(properties, { [places.link.kind]: link.kind, [places.link.target]: link.target });
  if (typeOf(id) === 104) properties[8] = indicatorsOf(component).length;
  for (const [place, value] of allChosenIn(component)) properties[place] = value;
  if (typeOf(id) === 115) {
    const { formula = '', format = '' } = component;
    Object.assign(properties, { 1: formula, 5: format, 6: formula ? 1 : 0, 10: hasChart ? 1 : 0 });
  }
  if (typeOf(id) === 100)
    for (const [at, { name }] of indicatorsOf(component).entries()) properties[7 + at] = translated(name, language);
  if (typeOf(id) === 120) properties[0] = component.periodKey ?? MONTHLY;
  if (typeOf(id) === 140) {
    const [own, ...others] = dimensionsOfFilter(component);
    Object.assign(properties, { 4: others.map(({ key }) => key).join(), 6: own.key });
  }
  if (typeOf(id) === 175) properties[0] = describedGauge(component, language);
  if (places.cube !== undefined) properties[places.cube] = sales.key;
  return properties;
}

/** Without a name, what shows values is called by what they show. */
const WITH_INDICATOR = [100, 104, 115, 175, 180];

/** By what people know it. */
export function nameOf(component: DesignedBox): string {
  const { id, text, feeder } = component;
  const type = typeOf(id);
  if (text !== undefined) return text;
  if (type === 170) return ''; // what stands over it
  const shown = (feeder && componentWith(feeder)) || component; // a view shows what its table does
  return WITH_INDICATOR.includes(type) ? indicatorsOf(shown)[0].name : String(numberOf(component));
}

/** In the person's language. A table without a name is called by what it is. */
function shownName(component: DesignedBox, language: Language): string {
  const isTable = [82, 155].includes(typeOf(component.id));
  if (isTable && component.text === undefined) return `${language.texts.Table} ${numberOf(component)}`;
  return translated(nameOf(component), language);
}

/** The page knows the name in these places, and shows it in that element. */
export function renamed(component: DesignedBox): Finished {
  const { id } = component;
  const name = nameOf(component);
  const places = PLACES[typeOf(id)]?.names ?? [];
  return lines([
    ...places.map((place) => script`parent.aCompsInfo.INFO[${id}][${place}] = ${name};`),
    script`delete parent.aHtml[${`${id}_name`}];`, // it may have been markup
    call('parent.UpdateHtml', `${shownId(id) ?? id}_name`, html`${name}`.text),
  ]);
}
