/*
 * Draws buttons that each call ChangeInd on the client for one table. Dimensions and indicators
 * become the same pair of request and name, so the markup treats them alike, dimensions first.
 */
import { type Dimension, type Indicator, sales } from '../../business/cube';
import { translated } from '../../server/language';
import { call, html } from '../../server/markup';
import { type Component, type Place, styleOf } from '../dashboard';

interface ExchangeDescription extends Place {
  /** The number of the table. */
  table: number;
  dimensions: readonly Dimension[];
  indicators: readonly Indicator[];
}

/** Buttons that show another dimension or indicator in a table. */
export function exchange({ table, dimensions, indicators, ...place }: ExchangeDescription): Component {
  // A dimension is requested by a text: cube 5 and dimension 12 would give "5_12_0". An indicator
  // is requested by its bare key.
  const choices = [
    ...dimensions.map(({ key, name }) => ({ request: `${sales.key}_${key}_0`, name })),
    ...indicators.map(({ key, name }) => ({ request: key, name })),
  ];
  return {
    id: `exchange${table}`,
    markup: ({ language }) => html`
<div class="choices" style="${styleOf(place)}">${choices.map(
      ({ request, name }) =>
        html`<button type="button" onclick="${call('ChangeInd', request, [`TD${table}`]).text}">${translated(name, language)}</button>`,
    )}</div>`,
  };
}
