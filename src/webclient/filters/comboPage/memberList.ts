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
  value: string;
  /** May have line breaks, written "<br>". */
  text: string;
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

interface Row extends ListedMember {
  /** What follows "Data" in the box's id, and "DataF" in the label's. */
  id: string;
  isStriped: boolean;
  style?: string | undefined;
  /** The click of the box or, where one click chooses, of the label. */
  action: string;
}

/** Rows come in groups, so that the browser lays out only those that are seen. */
const GROUP = 50;

export function memberListMarkup(list: MemberList): string {
  const { mode, rowHeight, style = '' } = list;
  const rows = rowsOf(list);
  let groups = '';
  for (let first = 0; first < rows.length; first += GROUP) {
    const group = rows.slice(first, first + GROUP);
    const markup = group.map((row) => rowMarkup(row, mode === ONE_CLICK, row === rows[0])).join('');
    groups += `<div style="height:${countLines(group) * rowHeight}px">${markup}</div>`;
  }
  const kind = mode === ONE_CLICK ? 'memberRows oneClick' : 'memberRows';
  return `<div class="${kind}" style="--row:${rowHeight}px;${escapeMarkup(style)}">${groups}</div>`;
}

/** How many lines the texts have together. */
export function countLines(rows: readonly { text: string }[]): number {
  return rows.reduce((lines, { text }) => lines + linesOf(text), 0);
}

function linesOf(text: string): number {
  return text.includes('<') ? text.split(/<br *\/?>/i).length : 1;
}

function rowsOf({ filter, mode, all, members }: MemberList): Row[] {
  const click = { [SEVERAL]: 'UCDA', [ONE]: 'UCDAOne', [ONE_CLICK]: 'UCDANM' }[mode];
  const rows = members.map((member, index) => ({
    ...member,
    id: `${filter}_${index + 1}`,
    isStriped: index % 2 === 1,
    action: mode === SEVERAL ? `${click}(${filter})` : `${click}(${filter},${index + 1})`,
  }));
  if (mode === ONE) return rows;
  const action = mode === SEVERAL ? `DataAllClick(${filter})` : `${click}(${filter},0)`;
  return [{ ...all, id: `All${filter}`, value: NO_FILTER, isStriped: true, action }, ...rows];
}

/** The Tab key leads to the first row, arrows lead on from there. */
function rowMarkup(row: Row, isLabel: boolean, isFirst: boolean): string {
  const { id, value, isTicked, isStriped, action } = row;
  const [labelLook, boxLook] = isStriped ? ['ListFontP', 'ListInputP'] : ['ListFont', 'ListInputN'];
  const text = descriptionMarkup(row.text);
  const title = text.replaceAll('<br>', '\n');
  const lines = linesOf(row.text);
  const height = lines > 1 ? `--lines:${lines};` : '';
  const styled = (style: string) => style && ` style="${escapeMarkup(style)}"`;
  const click = ` data-onclick="${action}" tabindex="${isFirst ? 0 : -1}"`;
  const label = `<label id="DataF${id}" for="Data${id}" class="${labelLook}" title="${title}"${styled(height + (row.style ?? ''))}`;
  const box = `<input type="checkbox" id="Data${id}" name="Data${id}" class="${boxLook}" value="${escapeMarkup(value)}"`;
  const state = `${isTicked ? ' checked' : ''}${isLabel ? ' hidden' : click}`;
  return `${label}${isLabel ? `${click} role="button"` : ''}>${text}</label>${box}${styled(height)}${state}>`; // the row's colours would cover the tick
}
