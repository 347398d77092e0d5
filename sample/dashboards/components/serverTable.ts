/*
 * Paints a table of one dimension and one indicator as finished HTML, with its numbers already in
 * it. Both markup and refill go through painted, which queries the rows for the view and writes
 * them out. When exchanges are given, the page also lists a key for each pairing of their
 * dimensions and indicators. The client sends such a key back, and answer takes it apart and
 * paints that variant as a table of its own.
 */
import * as codes from '../../../src/webclient/table/model/codes';
import { type Dimension, dimensionWith, type Indicator, indicatorWith, sales } from '../../business/cube';
import { ask, type Result } from '../../business/query';
import { picturesName } from '../../pages/cellPictures';
import { numberText, translated } from '../../server/language';
import { call, type Finished, html, lines, script } from '../../server/markup';
import { type Box, type Component, sizeOf, styleOf } from '../dashboard';
import { tableDefinition } from '../tableDefinition';
import type { View } from '../view';
import { commonSettings } from './tableComponent';

/**
 * Values of nType, by which a table definition tells its kinds of column apart.
 */
const DIMENSION = 4;
const INDICATOR = 1;

interface Description extends Box {
  number: number;
  dimension: Dimension;
  indicator: Indicator;
  /**
   * Every dimension here is paired with every indicator. Without it, neither the page nor the
   * inputs carry the table's definition.
   */
  exchanges?: { dimensions: readonly Dimension[]; indicators: readonly Indicator[] };
  /** Columns behind the indicator that show in small how it went. */
  pictures?: readonly PictureKind[];
}

/** What the client goes by: what the values of a column are seen as, and the place that says that there are such columns. */
const PICTURES = {
  trend: { seenAs: codes.NFM_GraphTrend, place: 63, name: 'Last year', height: 39 },
  gauge: { seenAs: codes.NFM_Gauge, place: 67, name: 'Of the target', height: 36 },
  bullet: { seenAs: codes.NFM_Bullet, place: 70, name: 'Amount and target', height: 20 },
} as const;
export type PictureKind = keyof typeof PICTURES;
/** Behind the columns for the members and the indicator. */
const FIRST_PICTURE = 3;

/** A table that the server paints: what else it can show is painted once somebody asks for it. */
export function serverTable({
  number,
  dimension,
  indicator,
  exchanges,
  pictures = [],
  ...box
}: Description): Component {
  const id = `TD${number}`;
  const { dimensions = [], indicators = [] } = exchanges ?? {};
  // Two dimensions and three indicators make six keys; without exchanges the list is empty.
  const variants = dimensions.flatMap((one) => indicators.map((other) => variantOf(one, other)));
  /** The client makes a table object of it, which it needs to exchange what the table shows. */
  const definition = (view: View) =>
    tableDefinition(commonSettings(view, box), [
      { nId: 1, nType: DIMENSION, nKey: dimension.key, sName: dimension.name },
      { nId: 2, nType: INDICATOR, nKey: indicator.key, sName: indicator.name, sFormat: indicator.format },
    ]);
  // With trend and bullet as pictures, trend becomes column 3 and bullet column 4.
  const kinds = pictures.map((kind, at) => ({ ...PICTURES[kind], column: FIRST_PICTURE + at }));
  // For those two, 37 holds 1, 2, 3 and 4, places 63 and 70 are set to 1, and C3 and C4 say what
  // their values are seen as.
  const metadata = {
    37: [1, 2, ...kinds.map(({ column }) => column)],
    68: variants.join(),
    ...Object.fromEntries(
      kinds.flatMap(({ place, column, seenAs }) => [
        [place, 1],
        [`C${column}`, { 5: seenAs }],
      ]),
    ),
  };
  return {
    id,
    isPainted: true,
    declare: () => script`aMetaTD[${id}] = Object.assign([], ${metadata});`,
    markup: (view) => html`
${exchanges && html`<div id="${id}" hidden>2,${sales.key},${definition(view)}</div>`}<span id="${id}_CDI" hidden>${variants.join()}</span>
<div id="D${id}" style="${styleOf(box)};overflow:auto">${painted(view, id, dimension, indicator, pictures)}</div>`,
    inputs: (view) => ({
      [`${id}Option`]: '',
      [`${id}Value`]: '',
      ...(exchanges && { [`${id}Solo_${view.dashboard.key}`]: definition(view) }),
    }),
    // The new HTML brings new image elements, so the trend pictures are started only after it has
    // been put in.
    refill: (view) =>
      lines([
        call('UpdateHtml', `D${id}`, painted(view, id, dimension, indicator, pictures).text),
        call('initializeGraphTrend'),
      ]),
    answer(view, word, variant) {
      // The key 1_3_0_7 gives dimension 3 and indicator 7; the cube and the zero are skipped. A
      // part that is missing counts as 0.
      const [, chosen, , other] = variant.split('_').map(Number);
      const newDimension = dimensionWith(chosen ?? 0);
      const newIndicator = indicatorWith(other ?? 0);
      // Another word, or a key that belongs to no known dimension or indicator, gets no answer.
      if (word !== 'ChangeDimInd' || !newDimension || !newIndicator) return undefined;
      // A variant has ids of its own, such as TD1_1_3_0_7, so that it can stand in the page beside
      // the first table. It is painted without picture columns.
      const copy = `${id}_${variant}`;
      return lines([
        call('checkTableCreated', `D${copy}`, `D${id}`),
        call('UpdateHtml', `D${copy}`, painted(view, copy, newDimension, newIndicator).text),
        call('UpdateW_Div', `D${copy}`, sizeOf(box, 'width'), sizeOf(box, 'height'), 'auto', 'auto', ''),
        call('initializeTableFilterMD', id),
      ]);
    },
  };
}

/**
 * The order of the parts is fixed: answer reads the dimension from the second and the indicator
 * from the fourth.
 */
function variantOf(dimension: Dimension, indicator: Indicator): string {
  return [sales.key, dimension.key, 0, indicator.key].join('_');
}

/**
 * All ids inside derive from the one passed in, so each table in a page needs a different one.
 * Rows and columns count from 1: the picture in the first row's third column is TD1_R1_C3.
 */
function painted(
  view: View,
  id: string,
  dimension: Dimension,
  indicator: Indicator,
  pictures: readonly PictureKind[] = [],
): Finished {
  const { filter, period, language } = view;
  const rows = ask({ dimensions: [dimension], filter, periods: [period] });
  // Dimension, indicator and picture kinds all have a name, which is all that a head needs.
  const heads = [dimension, indicator, ...pictures.map((kind) => PICTURES[kind])];
  const source = html`<span id="CHART_${id}" filename="${picturesName(dimension, view)}" hidden></span>`;
  return html`${pictures.length > 0 ? source : undefined}\
<div id="DivScrollH${id}" style="overflow:auto"><table id="Table${id}" class="painted">
<thead id="H${id}"><tr>${heads.map(({ name }, at) => html`<th colid="${at + 1}">${translated(name, language)}</th>`)}</tr></thead>
<tbody id="BT${id}">${rows.map(
    (row, at) => html`<tr trNoF="${at + 1}"><td colid="1">${row.members[0]?.name}</td>\
<td colid="2">${numberText(row.totals[indicator.measure], language)}</td>\
${pictures.map((kind, place) => pictureCell(`${id}_R${at + 1}_C${FIRST_PICTURE + place}`, kind, row))}</tr>`,
  )}</tbody></table></div>`;
}

/** The client brings the picture. It has its room already, so that nothing moves then. */
function pictureCell(id: string, kind: PictureKind, { totals }: Result): Finished {
  // An amount of 45 against a target of 60 reads "75 %". The other kinds get an empty text.
  const share = kind === 'gauge' ? `${Math.round((totals.amount / totals.target) * 100)} %` : '';
  return html`<td style="height:${PICTURES[kind].height}px"><img id="${id}" alt="${share}" title="${share}"></td>`;
}
