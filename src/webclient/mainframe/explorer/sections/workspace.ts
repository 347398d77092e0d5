/** What the designer's explorer leads to: dashboards, models, people and settings. */

import type { MainPage } from '../../../../page';
import { page } from '../../../../page';
import { call } from '../../../common/attempt';
import '../../../common/pageContext';
import { isSet } from '../../../common/values/flags';
import { mainPage } from '../neighbours';

declare module '../../../../page' {
  interface PageState {
    /** The list; the main page marks in it where people are. */
    treeList: { select(place: string): void; unselect(): void } | null;
  }
}
page.treeList ??= null;

interface Place {
  id: string;
  picture: string;
  /** The number or the name of its text. */
  title: number | string;
  open(main: MainPage): void;
  isOffered?(main: MainPage): boolean;
}

/** Models and people belong to the kinds of connection that have them. */
const CONNECTIONS_WITH_MODELS = [1, 25];
const isManaged = (main: MainPage): boolean => CONNECTIONS_WITH_MODELS.includes(Number(main.connType));
const isAdministrated = (main: MainPage): boolean => isManaged(main) && isSet(main.userxylaradmin);
const manager = (subject: string) => (main: MainPage) => call(main, { showModelManager: [subject] });

const PLACES: readonly Place[] = [
  { id: '2', picture: 'escenarios.png', title: 59, open: (main) => call(main, { showGroupsStages: [] }) },
  { id: '3', picture: 'models.png', title: 'enter_models', open: manager('Models'), isOffered: isAdministrated },
  {
    id: '4',
    picture: 'datamashup.png',
    title: 'per_models',
    open: manager('Pardix'),
    isOffered: (main) => isManaged(main) && page.gbQTM_WMode,
  },
  { id: '5', picture: 'users64.png', title: 146, open: manager('Users'), isOffered: isAdministrated },
  { id: '6', picture: 'usergroups.png', title: 307, open: manager('User Groups'), isOffered: isAdministrated },
  { id: '10', picture: 'settings32.png', title: 840, open: manager('Settings'), isOffered: isAdministrated },
];

export function workspaceList(): HTMLElement {
  const list = document.createElement('div');
  list.className = 'explorerWorkspace';
  const main = mainPage();
  const mark = (id?: string) => {
    for (const each of list.children) each.ariaCurrent = String((each as HTMLButtonElement).value === id);
  };
  page.treeList = { select: mark, unselect: mark };
  for (const { id, picture, title, open, isOffered } of PLACES) {
    if (!main || isOffered?.(main) === false) continue;
    const button = document.createElement('button');
    Object.assign(button, { value: id, type: 'button' });
    const image = new Image();
    Object.assign(image, { src: `images/${picture}`, alt: '' });
    button.append(image, page.ML[title] ?? '');
    button.addEventListener('click', () => {
      mark(id);
      open(main);
    });
    list.append(button);
  }
  return list;
}
