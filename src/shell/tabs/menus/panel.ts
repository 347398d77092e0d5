import { create } from '../../../surroundings/ui/create';
import { appWord, type Word } from '../../messages/words';
import { type AppPage, showPage } from '../../pages';

export interface MenuSection {
  /** The ids of its list, and of what stands around that. */
  id: string;
  around?: string;
  title: string;
  rows: readonly MenuRow[];
}

export interface MenuRow {
  label: string;
  /** What else there is to know about the entry. */
  detail: Word | '';
  /** What choosing it does, where that needs a word. */
  action?: Word;
  choose(): void;
}

/** Fills one of the app's pages with a menu and brings it to the front. The button above it leads back. */
export function showMenu(page: AppPage, [back, goBack]: [Word, () => void], sections: readonly MenuSection[]): void {
  const leave = create('button', 'menuBack', appWord(back));
  leave.addEventListener('click', goBack);
  const menu = document.getElementById(page);
  menu?.replaceChildren(leave, ...sections.filter(({ rows }) => rows.length > 0).map(paintSection));
  menu?.scrollTo(0, 0);
  showPage(page);
}

function paintSection({ id, around, title, rows }: MenuSection): HTMLElement {
  const list = create('ul', '', ...rows.map(paintRow));
  list.id = id;
  const section = create('section', '', create('h2', '', title), list);
  if (around) section.id = around;
  return section;
}

function paintRow({ label, detail, action, choose }: MenuRow): HTMLElement {
  const button = create(
    'button',
    '',
    create('span', 'menuLabel', label),
    create('small', '', detail && appWord(detail)),
  );
  if (action) button.append(create('span', 'menuAction', appWord(action)));
  button.addEventListener('click', choose);
  return create('li', '', button);
}
