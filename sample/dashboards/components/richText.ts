import type { Dimension, Indicator } from '../../business/cube';
import { translated } from '../../server/language';
import { html, lines } from '../../server/markup';
import { type Box, type Component, styleOf } from '../dashboard';
import type { View } from '../view';
import { cellToFill } from './cellToFill';

interface Description extends Box {
  number: number;
  title: string;
  dimension: Dimension;
  indicators: readonly [Indicator, ...Indicator[]];
  /** Markup with places for the values of each member, by the names of its columns: "@[(11) Amount]@". */
  text(view: View): string;
}

/** A text that is written for each member of a dimension. Every indicator in it has a cell of its own. */
export function richText({ number, title, dimension, indicators, text, ...place }: Description): Component {
  const id = `ENL${number}`;
  const columns = [`${dimension.key}_${dimension.name}`, ...indicators.map(({ key }) => key)].join();
  const cells = (view: View) =>
    lines(
      indicators.map((indicator, index) => {
        const isWhole = index === 0;
        const formula = isWhole ? [columns, text(view), '1', '0'].join('_XWSep_') : columns;
        return cellToFill(view, {
          id: isWhole ? id : `${id}_${indicator.key}`,
          indicator,
          rows: [dimension],
          formula,
        });
      }),
    );
  return {
    id,
    showsData: true,
    declare: cells,
    markup: ({ language }) => html`
<div id="${id}" class="text" style="${styleOf(place)}"><h2>${translated(title, language)}</h2><div id="${id}_td"></div></div>`,
    refill: cells,
  };
}
