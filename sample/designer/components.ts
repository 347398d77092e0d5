/** What stands on a designed dashboard, for its readers and for the designer. */
import { type Dimension, dimensionWith, memberTerm, product, region } from '../business/cube';
import { chartDefinition } from '../dashboards/chartLook';
import { chronologicalTable } from '../dashboards/components/chronologicalTable';
import { embeddedReport } from '../dashboards/components/embeddedReport';
import { headOf, mapView } from '../dashboards/components/mapView';
import { table } from '../dashboards/components/table';
import { chartPlace } from '../dashboards/components/tableComponent';
import { type Box, type Component, type Dashboard, styleOf } from '../dashboards/dashboard';
import { withChart, withTable } from '../dashboards/tableDefinition';
import { tableLook } from '../dashboards/tableLook';
import { translated } from '../server/language';
import { type Finished, html, lines } from '../server/markup';
import { describedChart, seriesOfTable } from './chartLooks';
import { numberOf, typeOf } from './componentIds';
import type { Design, DesignedBox } from './design';
import { chartOfTable } from './drawnTables';
import { designedPeriodFilter, showsRange } from './filterForms';
import { fittingGauge, fittingMap } from './fittingPictures';
import { fittingBanner, fittingBar } from './fittingValues';
import { asPart } from './hiddenParts';
import { indicatorsOf } from './indicators';
import { linkButton, panelOf } from './linkButtons';
import { buttonsFor, COLUMN_LIST, DIMENSIONS, ROW_LIST } from './links';
import { hasTags, writeMarkup } from './markupTexts';
import { designedMemberFilters, dimensionsOfFilter } from './memberFilters';
import { chosenIn } from './menuChoices';
import { withOperands } from './operands';
import { pictureStyle } from './placedPictures';
import { withReach } from './reach';
import { areApart, type ShownSlides, slideAttributes, slideOf, slideShow } from './slideShows';
import { chartOfValue, chartPlaceOfValue, designedValue } from './values';

/** Makes one from its record. `others`: all of the dashboard, as a table and its chart are two components. */
type Maker = (
  component: DesignedBox,
  place: Box,
  others: readonly DesignedBox[],
  isInDesigner: boolean,
) => Component | Component[];

const makers: Partial<Record<number, Maker>> = {
  10(component, place) {
    const { id, text = '' } = component;
    const ground = chosenIn(component, 'TRANSPARENT') === 1 ? '' : ';background:var(--surface)';
    const style = `${styleOf(place)}${ground};${pictureStyle(component)};box-sizing:border-box`;
    const name = `${id}_name`;
    const inside = (shown?: string): Finished => html`<h1 style="${style}"><span id="${name}">${shown}</span></h1>`;
    if (hasTags(text)) return { id, markup: () => inside(), afterMarkup: () => writeMarkup(name, text) };
    return { id, markup: ({ language }) => inside(translated(text, language)) };
  },
  20(component, place) {
    const { id, picture } = component;
    const fit = chosenIn(component, 'IMAGE_POS') === 1 ? 'fill' : 'scale-down';
    return {
      id,
      markup: () =>
        picture
          ? html`<img src="../../${picture}" alt="" style="${styleOf(place)};object-fit:${fit}">`
          : html`<div class="panel" style="${styleOf(place)}"></div>`,
    };
  },
  100: (component, place) => fittingBar(component, shownIn(component, place)),
  104: (component, place) => fittingBanner(component, shownIn(component, place)),
  110: (component, place, _, isInDesigner) => linkButton(component, place, isInDesigner),
  115(component, place, others, isInDesigner) {
    const chart = others.find(({ id }) => id === chartOfValue(component.id));
    return designedValue(component, place, indicatorsOf(component)[0], { chart, isInDesigner });
  },
  120: (component, place) => designedPeriodFilter(component, place, numberOf(component)),
  140: designedMemberFilters,
  82: (component, place, _, isInDesigner) => monthsOf(component, place, isInDesigner),
  155: tableOf,
  170: (component, place, _, isInDesigner) => ({
    id: component.id,
    markup: () => chartPlace(`TD${numberOf(component)}`, styleOf(place), Number(isInDesigner)),
  }),
  171: chartPlaceOfValue,
  176: ({ id, line }, place) => ({
    id,
    markup: () =>
      html`<div style="${styleOf(place)};box-sizing:border-box;border-top:${line?.thickness ?? 2}px solid ${line?.colour ?? 'var(--line)'}"></div>`,
  }),
  175: (component, place) => fittingGauge(component, place),
  180(component, place, others) {
    const [indicator] = indicatorsOf(others.find(({ id }) => id === component.feeder) ?? component);
    const { text: name = indicator.name, kind } = component;
    const members = { indicator, dimension: dimensionOf(component, region) };
    if (component.feeder && kind) {
      const table = Number(component.feeder.split('_')[1]);
      return mapView({ ...place, number: numberOf(component), name, effect: kind, table });
    }
    return fittingMap({ ...place, number: numberOf(component), name, kind, members });
  },
  310: (component, place) => {
    const [report] = component.frame ?? []; // it stands where a web page has its address
    return embeddedReport({ ...place, number: numberOf(component), report: Number(report) });
  },
  320({ id, frame = [''] }, place, _, isInDesigner) {
    const [address, border, isTransparent, scrolls] = frame;
    const edge = border === '1' ? '1px solid var(--line)' : '0';
    const look = `box-sizing:border-box;border:${edge};background:${isTransparent === '1' ? 'none' : 'var(--ground)'}`;
    const reach = isInDesigner ? 'pointer-events:none' : ''; // there, a press selects it
    return {
      id,
      markup: () =>
        html`<iframe src="${address}" title="${address}" scrolling="${scrolls === '1' ? 'auto' : 'no'}" style="${styleOf(place)};${look};${reach}"></iframe>`,
    };
  },
  335: ({ id }, place) => ({
    id,
    markup: () => html`<div class="slides" style="${styleOf(place)}"></div>`,
  }),
  331: ({ id }, place) => ({
    id,
    markup: () => html`<div class="panel" style="${styleOf(place)}"></div>`,
  }),
};

function shownIn(component: DesignedBox, place: Box) {
  return { ...place, number: numberOf(component), indicators: indicatorsOf(component) };
}

function tableOf(component: DesignedBox, place: Box, others: readonly DesignedBox[], isInDesigner: boolean): Component {
  const number = numberOf(component);
  const { left, top, width, height } = place;
  const bCellDrillDown = !isInDesigner; // there, a press selects the table
  const view = others.find(({ feeder }) => feeder === component.id);
  const sMAP_ID = view ? `MapReg${numberOf(view)}` : '';
  const changes = { bCellDrillDown, sMAP_ID, nLeft: left, nTop: top, nWidth: width, nHeight: height };
  const chart = others.find(({ id }) => id === `170_${number}`);
  const [slides = { left: 0, top: 0 }] = (!isInDesigner && chart && slideOf(chart, others)) || [];
  const look =
    chart &&
    describedChart(
      { ...chart, left: chart.left - slides.left, top: chart.top - slides.top },
      seriesOfTable(component).length,
    );
  const definition = component.definition && withTable(component.definition, changes);
  return table({
    ...place,
    number,
    isHidden: component.isHidden ?? false,
    filtersOthers: Boolean(component.reaches?.length),
    ...(!isInDesigner && { exchanges: exchangesOf(component, others), panels: panelsOf(component, others) }),
    definition: definition && look ? withChart(definition, chartDefinition(look)) : definition,
    dimensions: [dimensionOf(component, product)],
    indicators: indicatorsOf(component),
    settings: { ...tableLook, ...component.look, bCellDrillDown, sMAP_ID },
    ...(view && (isInDesigner ? { view: sMAP_ID } : { headOfView: headOf(boxOf(view)) })),
    ...(look && { chart: look, chartStandsAlone: isInDesigner, chartIsApart: isChartApart(chart, others) }),
  });
}

/** Half a year of each indicator. */
function monthsOf(component: DesignedBox, place: Box, isInDesigner: boolean): Component {
  const { left, top, width, height } = place;
  const changes = { nLeft: left, nTop: top, nWidth: width, nHeight: height };
  return chronologicalTable({
    ...place,
    number: numberOf(component),
    months: 6,
    indicators: indicatorsOf(component),
    definition: component.definition && withTable(component.definition, changes),
    settings: { ...tableLook, bCellDrillDown: !isInDesigner },
  });
}

/** What others show in the place of its first indicator or dimension: values that go together with it, and buttons. */
function exchangesOf(table: DesignedBox, others: readonly DesignedBox[]) {
  const values = others.filter(({ id, reaches }) => typeOf(id) === 115 && reaches?.includes(table.id));
  const keys = buttonsFor(table.id, [DIMENSIONS], others).flatMap(({ link }) => link?.target.split(',') ?? []);
  const dimensions = [...new Set(keys)].flatMap((key) => dimensionWith(Number(key.split('_')[1])) ?? []);
  return { dimensions, indicators: values.map((value) => indicatorsOf(value)[0]) };
}

/** The lists of its rows and columns, which open at buttons. */
function panelsOf(table: DesignedBox, others: readonly DesignedBox[]) {
  const panel = (kind: number) => {
    const [button] = buttonsFor(table.id, [kind], others);
    return button && { id: panelOf(button), ...boxOf(button) };
  };
  const rows = panel(ROW_LIST);
  const columns = panel(COLUMN_LIST);
  return { ...(rows && { rows }), ...(columns && { columns }) };
}

function dimensionOf({ dimension = 0 }: DesignedBox, otherwise: Dimension): Dimension {
  return dimensionWith(dimension) ?? otherwise;
}

/** What its filters of periods offer. */
export function periodsAtFirst({ components }: Design): Pick<Dashboard, 'periodKey' | 'showsRange'> {
  const filters = components.filter(({ id }) => typeOf(id) === 120);
  const [{ periodKey } = {}] = filters;
  return { ...(periodKey && { periodKey }), showsRange: filters.some(showsRange) };
}

/** The first or the last member, where a filter of one dimension opens with that. */
export function filtersAtFirst({ components }: Design): Readonly<Record<number, string>> {
  const filters = components.flatMap((component) => {
    const [dimension] = dimensionsOfFilter(component);
    const members = dimension.members.toSorted((one, other) => one.name.localeCompare(other.name));
    const member = [undefined, members[0], members.at(-1)][Number(chosenIn(component, 'FLElem'))];
    return member ? [[dimension.key, memberTerm(dimension, member.key)]] : [];
  });
  return Object.fromEntries(filters);
}

/** For readers, a chart stands with its table unless they are on different slides. */
export function componentsForReaders({ components }: Design): Component[] {
  const all = components
    .filter((each) => typeOf(each.id) !== 170 || isChartApart(each, components))
    .map((each) => withTablesOfCharts(each, components));
  const parts = new Map(
    all.map((each) => {
      const [show = { left: 0, top: 0 }] = slideOf(each, all) ?? [];
      const place = { ...boxOf(each), left: each.left - show.left, top: each.top - show.top };
      return [each.id, made(each, place, components, false)];
    }),
  );
  return all.flatMap((each) => {
    if (each.slides) return slideShow(each, all, parts);
    const own = parts.get(each.id) ?? [];
    return slideOf(each, all) ? own.map((part) => ({ ...part, markup: () => html`` })) : own;
  });
}

function isChartApart(chart: DesignedBox, all: readonly DesignedBox[]): boolean {
  const table = all.find(({ id }) => chartOfTable(id) === chart.id && id !== chart.id);
  return table !== undefined && !table.isHidden && areApart(chart, table, all);
}

/** A chart on a slide comes with its table, where that doesn't show. */
function withTablesOfCharts(component: DesignedBox, all: readonly DesignedBox[]): DesignedBox {
  const tables = all.filter(
    ({ id, isHidden }) => isHidden && all.some((each) => each.id !== id && each.id === chartOfTable(id)),
  );
  const shown = (id: string) => {
    if (tables.some((table) => table.id === id)) return [];
    return tables.find((table) => chartOfTable(table.id) === id)?.id ?? id;
  };
  const { slides } = component;
  return slides ? { ...component, slides: slides.map((slide) => slide.flatMap(shown)) } : component;
}

/** Lines, panels and slide shows lie behind what stands on them. */
export const BACKGROUND_TYPES = [176, 331, 335];

/** For the designer, each stands in a box of its own that can be moved. */
export function componentsInBoxes({ components }: Design, shown: ShownSlides): Component[] {
  return components.flatMap((each) => inBox(each, components, shown));
}

export function inBox(component: DesignedBox, all: readonly DesignedBox[], shown: ShownSlides): Component[] {
  const [show, slide] = slideOf(component, all) ?? [];
  const isHidden = (show && slide !== shown(show.id)) || component.isHidden ? ';visibility:hidden' : ''; // else it would take the presses of others
  const level = BACKGROUND_TYPES.includes(typeOf(component.id)) ? 1 : 3; // selected, the lower ones come forward by one
  return insideBox(component, all).map((inside) => ({
    ...inside,
    markup: (view) =>
      html`<div id="${component.id}" sGoPar="0" style="${styleOf(boxOf(component))};z-index:${level}${isHidden}"${slideAttributes(component, all)}>${inside.markup(view)}</div>`,
  }));
}

/** What fills the box of a component, as one. */
export function insideBox(component: DesignedBox, all: readonly DesignedBox[]): Component[] {
  const parts = made(component, { ...boxOf(component), left: 0, top: 0 }, all, true);
  const [first] = parts;
  if (!first || parts.length === 1) return parts;
  return [
    {
      ...first,
      declare: (view) => lines(parts.map((part) => part.declare?.(view))),
      markup: (view) => html`${parts.map((part) => part.markup(view))}`,
      inputs: (view) => Object.assign({}, ...parts.map((part) => part.inputs?.(view))),
    },
  ];
}

function made(component: DesignedBox, place: Box, all: readonly DesignedBox[], isInDesigner: boolean): Component[] {
  const maker = makers[typeOf(component.id)];
  if (!maker) return [];
  const inside = { ...boxOf(place), border: component.border };
  const parts = [maker(component, inside, all, isInDesigner)].flat().map((part) => withReach(part, component, all));
  return isInDesigner ? parts : parts.map((part) => asPart(withOperands(part, component, all), component, all));
}

function boxOf({ left, top, width, height, column }: Box): Box {
  return { left, top, width, height, ...(column && { column }) };
}
