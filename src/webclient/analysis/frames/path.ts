/** The path of the analyses that this window has shown. A click on one leads back to it. */
import { page } from '../../../page';
import { GetIFrameWithId } from '../../common/elements';
import { isInApp } from '../../common/pageContext';
import '../../common/texts/table';
import { analysisWith } from './frames';

declare module '../../../page' {
  interface PageState {
    /** The path, in parallel: the names that entries are found by, their definitions, and what people read. */
    aOrigNavs: string[];
    aNavs: string[];
    aNamesNavs: string[];
    aTooltipsNavs: string[];
    /** The word that made each of them, its value and the table's look, joined by "_XWOption_". */
    aEASOptionNavs: string[];
  }
}
page.aOrigNavs ??= [];
page.aNavs ??= [];
page.aNamesNavs ??= [];
page.aTooltipsNavs ??= [];
page.aEASOptionNavs ??= [];

const LISTS = ['aOrigNavs', 'aNavs', 'aNamesNavs', 'aTooltipsNavs', 'aEASOptionNavs'] as const;

/** The name that the server gives to the first analysis of a window. */
const FIRST = '_XWHome_';

export interface Stop {
  name: string;
  definition: string;
  option: string;
}

/** The analysis that shows, with the path to it: both outlive a request that fails. */
let shown: { stop: Stop; path: string[][] } | undefined;

/** An analysis announces itself when its page loads, and again whenever it changes. */
export function AddNav(name: string, definition = '', option = ''): void {
  const known = page.aOrigNavs.indexOf(name);
  const place = known < 0 ? page.aOrigNavs.length : known;
  if (known < 0) for (const list of ['aOrigNavs', 'aNamesNavs', 'aTooltipsNavs'] as const) page[list].push(name);
  page.aNavs[place] = definition;
  page.aEASOptionNavs[place] = option;
  shown = { stop: { name, definition, option }, path: LISTS.map((list) => [...page[list]]) };
}

/** Paints the path into the analysis' page. */
export function setNavs(): void {
  const owner = GetIFrameWithId('framebody');
  const path = owner?.getElementById('backtool');
  if (!owner || !path) return;
  const waiting = owner.createElement('span');
  waiting.id = 'fNavLoadging';
  waiting.hidden = true;
  waiting.textContent = page.sFrameToolbar === 'xylartoolbarN2' ? '' : '\u00a0'.repeat(5);
  path.replaceChildren(waiting);
  for (const [place, name] of page.aNamesNavs.entries()) {
    if (place > 0) path.append(separator(owner));
    path.append(wayBack(owner, name === FIRST ? page.ML[213] : name, place));
  }
}

/** Leads back to an analysis of the path. What came after it is gone, and it announces itself anew. */
export function ExecuteNav(place: number): void {
  window.event?.stopPropagation();
  analysisWith('renewPathEntry')?.renewPathEntry(); // people may click on its own entry
  const name = page.aOrigNavs[place];
  const definition = page.aNavs[place];
  const option = page.aEASOptionNavs[place];
  if (name === undefined || definition === undefined || option === undefined) return;
  for (const list of LISTS) page[list].length = place;
  analysisWith('GoNav')?.GoNav(definition, option, name);
}

/** The analysis that was there last. */
export function lastStop(): Stop | undefined {
  return shown?.stop;
}

/** An earlier one has been asked for, which cuts the path off. */
export function isOnWayBack(): boolean {
  return shown !== undefined && !page.aOrigNavs.includes(shown.stop.name);
}

/** It is to stay or to come back: so does the path to it. */
export function restorePath(): void {
  for (const [index, list] of LISTS.entries()) page[list] = [...(shown?.path[index] ?? [])];
}

function separator(owner: Document): HTMLElement {
  const element = owner.createElement('span');
  element.className = 'NavSeparator';
  element.textContent = '\\';
  return element;
}

function wayBack(owner: Document, name: string, place: number): HTMLElement {
  const element = owner.createElement('button');
  element.type = 'button';
  element.className = `Navstyle${isInApp() ? 'AppDash' : ''}`;
  element.title = name;
  element.textContent = name;
  element.addEventListener('click', () => ExecuteNav(place));
  return element;
}
