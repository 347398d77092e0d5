import { GetElementWithId } from '../../common/elements';
import type { cJovrelTable } from '../model/table';
import { columnsWithImages } from '../model/table/columns';
import { CARD_FOR_EACH_INDICATOR, showsCards } from './cards/cards';
import { formatStyle } from './formatStyle';
import { FRAMED_SHEET, hasGridLines, isSheet } from './sheet';

const SHADOW = 'box-shadow:2px 2px 10px rgba(0,0,0,.6);margin:5px 5px 10px 10px';
/** Behind the texts of cards. */
const TEXT_SHADOW = 'text-shadow:black 0.1em 0.1em 0.2em';

type Rule = [selector: string, ...declarations: (string | false)[]];

export const linesAndPadding = {
  /**
   * Writes the lines, padding and colours that all cells of the table share into a style element of its own: the painted
   * markup only names the classes. Without it the table is painted all the same.
   */
  _paintCSSTable(this: cJovrelTable): void {
    const id = `idStyleGrid_${this.EscId}`;
    const anchor = GetElementWithId(this.bEAS ? 'backtool' : this.EscId);
    if (!anchor) return;
    const element = GetElementWithId(id) ?? document.createElement('style');
    element.id = id;
    element.textContent = rulesOf(this)
      .map(([selector, ...declarations]) => `${selector}{${declarations.filter(Boolean).join(';')}}`)
      .join('\n');
    anchor.after(element);
  },
};

function rulesOf(table: cJovrelTable): Rule[] {
  const rules = [...outerRules(table), ...cellRules(table)];
  if (table.bEAS) rules.push(...analysisRules(table));
  if (table.bSyncToCompsWithJS) rules.push([`.stTable_${table.EscId} TR`, 'cursor:pointer']);
  if (table.sTooltipRenglon) rules.push(...tooltipRules(table));
  return rules;
}

function outerRules(table: cJovrelTable): Rule[] {
  const { EscId, bIndRows, bShowGrid, bShowBorder, bShowShadow, nKeyTableTemplate } = table;
  const selector = `.stTable_${EscId}`;
  const line = `solid #${table.ColorGrid}`;
  const shadow = bShowShadow && SHADOW;
  if (!isSheet(table)) {
    // The cells of a grid have lines at their top and right.
    const border = bShowGrid ? `border-bottom:1px ${line};border-left:1px ${line}` : `border:1px ${line}`;
    return [[selector, (bIndRows ? bShowBorder : bShowGrid) && border, shadow]];
  }
  const isFramed = nKeyTableTemplate === FRAMED_SHEET;
  const border = `border:1px ${line};border-bottom-width:2px;border-right-width:2px`;
  const ground = `background-color:${colour(table.Table.Body.BackColor)}`;
  const sheet: Rule = [selector, border, !isFramed && 'padding:5px', shadow, ground];
  const images = table.bEAS ? 'images/' : '../../images/';
  return isFramed ? [sheet, [`${selector} TH`, `background-image:url(${images}tb_tmpl_707bb4l_39426d.gif)`]] : [sheet];
}

function cellRules(table: cJovrelTable): Rule[] {
  const { EscId, paddingCell, nRowHeight, bEAS } = table;
  const content = [
    hasImageRows(table) && `height:${table.imageSize}px`,
    `padding-left:${paddingCell}px;padding-right:${paddingCell}px`,
    Number(table.nTableVC) === CARD_FOR_EACH_INDICATOR && TEXT_SHADOW,
  ];
  const padding = `padding:${paddingCell}px`;
  if (hasGridLines(table)) {
    const lines = `border-top:1px solid #${table.ColorGrid};border-right:1px solid #${table.ColorGrid}`;
    return [
      [`.stTableGrid_${EscId} TD`, lines, ...content],
      [`.stTableGrid_${EscId} TH`, lines, bEAS && `height:${nRowHeight}px`, padding],
    ];
  }
  return bEAS
    ? []
    : [
        [`.stTable_${EscId} TD`, ...content],
        [`.stTable_${EscId} TH`, padding],
      ];
}

function analysisRules(table: cJovrelTable): Rule[] {
  const { EscId, paddingCell, nRowHeight } = table;
  const hasLines = hasGridLines(table);
  const height = hasImageRows(table) ? table.imageSize : nRowHeight;
  const body = formatStyle(table, table.Table.Body, { withAlignment: false });
  const rowNumber = `text-align:center;${body}`;
  return [
    [
      `.stTable_${EscId} TD`,
      `height:${height}px;padding-left:${paddingCell}px;padding-right:${paddingCell}px`,
      !hasLines && !isSheet(table) && 'border-bottom:1px solid #C1CDD8',
    ],
    ...(hasLines ? [] : [[`.stTable_${EscId} TH`, `height:${nRowHeight}px;padding:${paddingCell}px`] satisfies Rule]),
    ['.cbEAS', rowNumber],
    ['.cbREAS', rowNumber, 'cursor:pointer;background-position:right bottom;background-repeat:no-repeat'],
  ];
}

/** Rows are as high as the images in them; cards have a size of their own. */
function hasImageRows(table: cJovrelTable): boolean {
  return !showsCards(table) && columnsWithImages(table).length > 0;
}

function tooltipRules(table: cJovrelTable): Rule[] {
  const { sTooltipBackColor, sTooltipBorderColor, bTooltipUseBorderColor } = table;
  const tooltip = `body > .tooltip.tabletooltip${table.EscId}`;
  return [
    [
      `${tooltip} > .tooltip-inner`,
      `background-color:${sTooltipBackColor}`,
      bTooltipUseBorderColor ? `border-color:${sTooltipBorderColor}` : 'border-width:0',
    ],
    [`${tooltip} > .tooltip-arrow`, bTooltipUseBorderColor ? `border-top-color:${sTooltipBorderColor}` : 'opacity:0'],
  ];
}

function colour(digits: string): string {
  return digits === 'transparent' ? digits : `#${digits}`;
}
