/**
 * Paints the list of a dimension filter's members: for each a label and the box that it ticks. The page around the
 * filter handles the clicks and reads the boxes, by their ids and values.
 */
import { descriptionMarkup, escapeMarkup } from '../../common/markup';
import { NO_FILTER } from '../../data/filterText/terms';

/** Several members can be ticked, or one; or there are labels alone, and a click on one applies it at once. */
export const SEVERAL = 0;
export const ONE = 1;
export const ONE_CLICK = 2;
export type ListMode = typeof SEVERAL | typeof ONE | typeof ONE_CLICK;

export interface ListedMember {
  /** How filter texts name it. */
  term: string;
  /** May have line breaks, written "<br>". */
  description: string;
  isTicked: boolean;
}

export interface MemberList {
  /** The filter's number. */
  filter: number;
  mode: ListMode;
  /** The first row stands for all members. Where just one is ticked, there is none. */
  all: { text: string; isTicked: boolean; style?: string };
  members: readonly ListedMember[];
  /** Of one line. */
  rowHeight: number;
  /** The font of all rows, and their colours as `--plain` and `--striped`. */
  style?: string;
}

interface Row {
  /** What follows "Data" in the box's id, and "DataF" in the label's. */
  id: string;
  text: string;
  value: string;
  isTicked: boolean;
  isStriped: boolean;
  style?: string | undefined;
  /** The click of the box or, where one click chooses, of the label. */
  action: string;
}

export function memberListMarkup(list: MemberList): string {
  const { mode, rowHeight, style = '' } = list;
  let top = 0;
  let markup = '';
  for (const row of rowsOf(list)) {
    const height = linesOf(row.text).length * rowHeight;
    markup += rowMarkup(row, top, height === rowHeight ? '' : `height:${height}px;`, mode === ONE_CLICK);
    top += height;
  }
  const kind = mode === ONE_CLICK ? 'memberRows oneClick' : 'memberRows';
  return `<div class="${kind}" style="--row:${rowHeight}px;height:${top}px;${escapeMarkup(style)}">${markup}</div>`;
}

function rowsOf({ filter, mode, all, members }: MemberList): Row[] {
  const click = { [SEVERAL]: 'UCDA', [ONE]: 'UCDAOne', [ONE_CLICK]: 'UCDANM' }[mode];
  const rows = members.map(({ term, description, isTicked }, index) => ({
    id: `${filter}_${index + 1}`,
    text: description,
    value: term,
    isTicked,
    isStriped: index % 2 === 1,
    action: mode === SEVERAL ? `${click}(${filter})` : `${click}(${filter},${index + 1})`,
  }));
  if (mode === ONE) return rows;
  const action = mode === SEVERAL ? `DataAllClick(${filter})` : `${click}(${filter},0)`;
  return [{ ...all, id: `All${filter}`, value: NO_FILTER, isStriped: true, action }, ...rows];
}

function rowMarkup(
  { id, text, value, isTicked, isStriped, style = '', action }: Row,
  top: number,
  height: string,
  isLabel: boolean,
): string {
  const [labelLook, boxLook] = isStriped ? ['ListFontP', 'ListInputP'] : ['ListFont', 'ListInputN'];
  const title = escapeMarkup(linesOf(text).join('\n'));
  const click = ` data-onclick="${action}"`;
  const labelStyle = `top:${top}px;${height}${escapeMarkup(style)}`;
  return `<label id="DataF${id}" for="Data${id}" class="${labelLook}" title="${title}" style="${labelStyle}"${isLabel ? click : ''}>${descriptionMarkup(text)}</label>\
<input type="checkbox" id="Data${id}" name="Data${id}" class="${boxLook}" value="${escapeMarkup(value)}" style="top:${top}px"${isTicked ? ' checked' : ''}${isLabel ? ' hidden' : click}>`;
}

export function linesOf(description: string): string[] {
  return description.split(/<br *\/?>/i);
}
