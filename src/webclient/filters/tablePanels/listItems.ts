/** The items of a panel: lists that open and close, with boxes to tick. */
import { page } from '../../../page';
import { addActions } from '../../common/actions/allowedCalls';
import { quoted } from '../../common/actions/callText';
import { actionAttributes } from '../../common/actions/painted';
import { GetElementWithId } from '../../common/elements';
import { escapeMarkup } from '../../common/markup';

interface ItemList {
  owner: string;
  /** In the ids of its elements: that of a dimension, of the rules or of the columns. */
  id: string;
  title: string;
  isClosed?: boolean;
  /** Of the title. */
  colour?: string;
  /** A search leaves the title alone. */
  isSearched?: boolean;
  items: readonly string[];
}

const CLOSED = 'img_arrowclose.gif';
const OPEN = 'img_arrowopen.gif';

export function itemList({
  owner,
  id,
  title,
  isClosed = false,
  colour = '',
  isSearched = false,
  items,
}: ItemList): string {
  const name = escapeMarkup(`${owner}_${id}`);
  const stays = isSearched ? ' sdimd="_xwshow_"' : '';
  const style = colour && ` style="color:${escapeMarkup(colour)}"`;
  const toggle = actionAttributes(`SHLiTF(${quoted(owner)},${quoted(id)},this)`);
  return `<li class="description-tag" id="lidesctf_${name}"${stays}${style}>\
<button type="button" aria-expanded="${!isClosed}"${toggle}>${escapeMarkup(title)}\
<img class="img_tf_tag" alt="" src="${pictureOf(isClosed)}"></button></li>
<li id="litf_${name}"${stays}${isClosed ? ' style="display:none"' : ''}>\
<ul class="list-filter-tag">${items.join('\n')}</ul></li>`;
}

interface TickBox {
  id: string;
  /** The list that it stands in. */
  list: string;
  kind?: 'checkbox' | 'radio';
  isTicked: boolean;
  /** A click does something, and leaves the box unticked: it looks like a link. */
  isCommand?: boolean;
  action: string;
  /** The member that it stands for. */
  member?: string | undefined;
  /** Markup. */
  label: string;
}

export function tickBox({ id, list, kind = 'checkbox', isTicked, isCommand, action, member, label }: TickBox): string {
  const value = member === undefined ? '' : ` data-dimvalue="${escapeMarkup(member)}"`;
  const group = kind === 'radio' ? ` name="${escapeMarkup(list)}"` : '';
  return `<label${isCommand ? ' class="panelCommand"' : ''}><input type="${kind}" id="${escapeMarkup(id)}" data-filterid="${escapeMarkup(list)}"${value}${group}\
${isTicked ? ' checked' : ''}${actionAttributes(action)}><span>${label}</span></label>`;
}

/** Opens or closes a list. What was clicked has the arrow, or is it. */
export function SHLiTF(owner: string, id: string, clicked: HTMLElement): void {
  const list = GetElementWithId(`litf_${owner}_${id}`);
  const arrow = clicked instanceof HTMLImageElement ? clicked : clicked.querySelector('img');
  if (!list || !arrow) return;
  const isClosed = !arrow.src.includes(CLOSED);
  list.style.display = isClosed ? 'none' : 'block';
  arrow.src = pictureOf(isClosed);
  clicked.ariaExpanded = String(!isClosed);
}

function pictureOf(isClosed: boolean): string {
  return `${page.jsDir}images/${isClosed ? CLOSED : OPEN}`;
}

/** The last item of a list of members, "...", shows those that it left out. */
export function SHTFShowZ(dimension: string, item: HTMLElement, tableId: string): void {
  for (const each of GetElementWithId(`litf_${tableId}_${dimension}`)?.querySelectorAll('li') ?? []) {
    each.style.display = 'block';
  }
  item.style.display = 'none';
}

addActions({ SHLiTF, SHTFShowZ });
