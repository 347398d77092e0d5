/** The main menu as a bar of icons, which slides out of a button at the top of the dashboard. */
import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import '../../common/menus/settings';
import { ExpCol } from '../../common/looks/slidingToolbar';
import { isInApp } from '../../common/pageContext';
import { parentPage } from '../../common/windows/parentPage';
import '../../stage/lifeCycle/thisStage';
import { HideNewMainMenu, isIconMenuOpen } from '../../stage/menusInView/hidingIconMenu';
import { StageScroll } from '../../stage/menusInView/scrolling';
import { MainMenu } from '../mainMenu/commands';
import { groupsOfIcons, type Icon } from './icons';
import { MainMenu2 } from './quickMenus';

/** In pixels: where the first icon stands, how far the next one is from it, and what a separator needs. */
const FIRST = 10;
const STEP = 36;
const BEFORE_SEPARATOR = 10;
const SEPARATOR_STEP = 14;
const SEPARATOR_WIDTH = 18;
const END = 17;
const TOP = 3;
const NO_OPTION = -1;

/** Of the bar with all its icons. */
let widthOfIcons = 0;

/** Builds the bar when it is asked for the first time. Then it opens or shuts with each call. */
export function ShowEscMenu2(event?: Event): void {
  const bar = GetElementWithId('divmainmenu');
  if (!bar || !page.bLoading || isInApp()) return;
  if (bar.getAttribute('bGenMenu') === '0') build(bar);
  if (!isIconMenuOpen()) fitToWindow(bar);
  ExpCol('divmainmenu', '', 'mainmenu');
  const isByKeyboard = event?.type === 'click' && (event as MouseEvent).detail === 0;
  if (isByKeyboard && isIconMenuOpen()) bar.querySelector<HTMLElement>('[role=button]')?.focus();
}

/** An icon that runs an option of the main menu. With -1 it runs nothing yet, and stands nowhere. */
export function createOptNMM(
  type: string,
  id: string,
  left: number | string,
  top: number | string,
  image: string,
  tooltip: string,
  option: string | number,
  bar: HTMLElement,
): HTMLElement {
  const known = GetElementWithId(id);
  if (known) return known;
  const icon = document.createElement(type);
  const isSeparator = id.includes('nmm_sep');
  Object.assign(icon, { id, title: tooltip });
  for (const [name, value] of Object.entries({ src: image, alt: tooltip })) icon.setAttribute(name, value);
  Object.assign(icon.style, {
    position: 'absolute',
    left: `${left}px`,
    top: `${Number(top) + 2}px`,
    width: '28px',
    height: '28px',
  });
  if (!isSeparator) {
    icon.style.cursor = 'pointer';
    icon.role = 'button';
    icon.tabIndex = 0;
  }
  if (Number(option) === NO_OPTION) return icon;
  icon.addEventListener('click', () => MainMenu(option));
  bar.append(icon);
  return icon;
}

function build(bar: HTMLElement): void {
  let left = FIRST;
  let width = Number(bar.getAttribute('nWFrm')) || 0;
  for (const [position, { icons, separator }] of groupsOfIcons().entries()) {
    for (const icon of icons) {
      addIcon(bar, icon, left);
      left += STEP;
      if (left > FIRST + STEP) width += STEP;
    }
    const isSeparated = separator && (position === 0 || icons.length > 0);
    if (!isSeparated) continue;
    bar.append(createOptNMM('img', separator, left - BEFORE_SEPARATOR, TOP, picture('mm_bar.png'), '', NO_OPTION, bar));
    left += SEPARATOR_STEP;
    width += SEPARATOR_WIDTH;
  }
  widthOfIcons = width + END;
  useTemplate(bar);
  bar.setAttribute('bGenMenu', '1');
  closeFromOutside(bar);
  window.addEventListener('resize', () => {
    if (!isIconMenuOpen()) return;
    fitToWindow(bar);
    bar.style.width = `${bar.getAttribute('nWFrm')}px`;
    StageScroll(); // the button follows
  });
}

/** In a narrow window the bar leaves room for its button, and scrolls in itself. */
function fitToWindow(bar: HTMLElement): void {
  const button = GetElementWithId('mainmenu');
  const room = document.documentElement.clientWidth - (button?.offsetWidth ?? 0);
  const width = String(Math.min(widthOfIcons, room));
  bar.style.overflowX = room < widthOfIcons ? 'auto' : '';
  bar.setAttribute('nWFrm', width);
  button?.setAttribute('nLeftMaxPos', width);
}

function addIcon(bar: HTMLElement, { id, image, tooltip, runs, opens }: Icon, left: number): void {
  const icon = createOptNMM('img', id, left, TOP, picture(image), tooltip, runs ?? NO_OPTION, bar);
  if (opens === undefined) return;
  icon.addEventListener('click', (event) => MainMenu2(event, opens));
  bar.append(icon);
}

/** The pictures of a dashboard's own style have its ending in their names. */
function picture(name: string): string {
  const [, base, extension] = /^(.*)(\.\w+)$/.exec(name) ?? [];
  return `${page.jsDir}images/${base}${page.nTemplate}${extension}`;
}

function useTemplate(bar: HTMLElement): void {
  const background = getComputedStyle(bar).backgroundImage;
  if (!page.nTemplate || background === 'none' || background.includes(`${page.nTemplate}.`)) return;
  bar.style.backgroundImage = background.replace(/(\.\w+)(["']?\))$/, `${page.nTemplate}$1$2`);
}

/** It closes by Escape and by a press beside it. */
function closeFromOutside(bar: HTMLElement): void {
  document.addEventListener('keydown', ({ key }) => {
    if (key !== 'Escape' || !isIconMenuOpen()) return;
    const hadFocus = bar.contains(document.activeElement);
    HideNewMainMenu();
    if (hadFocus) GetElementWithId('mainmenu')?.focus();
  });
  const closeByPress = ({ target }: Event) => {
    if (!(target instanceof Element && target.closest('#divmainmenu, #mainmenu'))) HideNewMainMenu();
  };
  document.addEventListener('pointerdown', closeByPress, true);
  // Other frames don't tell of presses there.
  window.addEventListener('blur', () => setTimeout(() => parentPage()?.document.hasFocus() && HideNewMainMenu()));
}
