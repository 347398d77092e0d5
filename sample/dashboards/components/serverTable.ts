import { type Dimension, dimensionWith, type Indicator, indicatorWith, sales } from '../../business/cube';
import { ask } from '../../business/query';
import { numberText, translated } from '../../server/language';
import { call, type Finished, html, lines, script } from '../../server/markup';
import { type Box, type Component, styleOf } from '../dashboard';
import { tableDefinition } from '../tableDefinition';
import type { View } from '../view';
import { commonSettings } from './tableComponent';

const [DIMENSION, INDICATOR] = [4, 1];

interface Description extends Box {
  number: number;
  dimension: Dimension;
  indicator: Indicator;
  exchanges: { dimensions: readonly Dimension[]; indicators: readonly Indicator[] };
}

/** A table that the server paints: what else it can show is painted once somebody asks for it. */
export function serverTable({ number, dimension, indicator, exchanges, ...box }: Description): Component {
  const id = `TD${number}`;
  const variants = exchanges.dimensions.flatMap((one) => exchanges.indicators.map((other) => variantOf(one, other)));
  const definition = (view: View) =>
    tableDefinition(commonSettings(view, box), [
      { nId: 1, nType: DIMENSION, nKey: dimension.key, sName: dimension.name },
      { nId: 2, nType: INDICATOR, nKey: indicator.key, sName: indicator.name, sFormat: indicator.format },
    ]);
  return {
    id,
    declare: () => script`aMetaTD[${id}] = Object.assign([], ${{ 37: [1, 2], 68: variants.join() }});`,
    markup: (view) => html`
<div id="${id}" hidden>2,${sales.key},${definition(view)}</div><span id="${id}_CDI" hidden>${variants.join()}</span>
<div id="D${id}" style="${styleOf(box)};overflow:auto">${painted(view, id, dimension, indicator)}</div>`,
    inputs: (view) => ({
      [`${id}Option`]: '',
      [`${id}Value`]: '',
      [`${id}Solo_${view.dashboard.key}`]: definition(view),
    }),
    answer(view, word, variant) {
      const [, chosen, , other] = variant.split('_').map(Number);
      const [newDimension, newIndicator] = [dimensionWith(chosen ?? 0), indicatorWith(other ?? 0)];
      if (word !== 'ChangeDimInd' || !newDimension || !newIndicator) return undefined;
      const copy = `${id}_${variant}`;
      return lines([
        call('checkTableCreated', `D${copy}`, `D${id}`),
        call('UpdateHtml', `D${copy}`, painted(view, copy, newDimension, newIndicator).text),
        call('UpdateW_Div', `D${copy}`, `${box.width}px`, `${box.height}px`, 'auto', 'auto', ''),
        call('initializeTableFilterMD', id),
      ]);
    },
  };
}

function variantOf(dimension: Dimension, indicator: Indicator): string {
  return [sales.key, dimension.key, 0, indicator.key].join('_');
}

function painted({ filter, period, language }: View, id: string, dimension: Dimension, indicator: Indicator): Finished {
  const rows = ask({ dimensions: [dimension], filter, periods: [period] });
  return html`<div id="DivScrollH${id}"><table id="Table${id}" class="painted">
<thead id="H${id}"><tr><th colid="1">${translated(dimension.name, language)}</th><th colid="2">${translated(indicator.name, language)}</th></tr></thead>
<tbody id="BT${id}">${rows.map(
    ({ members, totals }) => html`<tr><td colid="1">${members[0]?.name}</td>\
<td colid="2">${numberText(totals[indicator.measure], language)}</td></tr>`,
  )}</tbody></table></div>`;
}
