/** A page of the main menu: it covers the dashboard like a sheet of paper. */
import { page } from '../../../../page';
import { holdBehind } from '../../../../surroundings/ui/behindModal';
import { GetElementWithId } from '../../../common/elements';
import { escapeMarkup } from '../../../common/markup';
import '../../../common/texts/table';

/** How much further than the dashboard the sheet reaches. */
const BEYOND_DASHBOARD = 23;

/** The sections are rows of a table. */
export function makeSheet(title: string, sections: readonly string[], hide: () => void): HTMLElement {
  const close = () => {
    hide();
    GetElementWithId('mainmenu')?.focus(); // who came by keyboard goes on there
  };
  const container = document.createElement('div');
  Object.assign(container, { id: 'config-main-menu-container', className: 'subpage-sheet-container' });
  const width = Number.parseFloat(GetElementWithId('stage_size')?.style.left ?? '');
  if (width > 0) container.style.width = `${width + BEYOND_DASHBOARD}px`;
  const name = escapeMarkup(title);
  container.innerHTML = `<div id="config-main-menu-sheet" class="subpage-sheet" role="dialog" aria-label="${name}">
<h2>${name}</h2>
<button type="button" class="raw-button close-subpage custom-appearance" title="${escapeMarkup(page.ML[67])}"></button>
<div class="subpage-sheet-contents"><div id="content-settings-page" class="page">
<table class="displaytable">${sections.join('')}</table></div></div></div>`;
  container.querySelector('.close-subpage')?.addEventListener('click', close);
  document.addEventListener('keydown', (event) => answerKey(event, container, close), true);
  document.body.append(container);
  return container;
}

/** Nothing behind it answers until it closes. */
export function showSheet(sheet: HTMLElement): void {
  sheet.style.display = 'none';
  sheet.style.setProperty('--covered', widthToCover());
  sheet.style.display = '';
  holdBehind(sheet);
  sheet.querySelector<HTMLElement>('.close-subpage')?.focus();
}

/** A dashboard may have adapted to the window: that needn't scroll for the sheet alone, whatever width it gets. */
function widthToCover(): string {
  const { scrollWidth, clientWidth } = document.documentElement;
  return scrollWidth > clientWidth ? `${scrollWidth}px` : '100%';
}

/** Keys go to the body once the button that was pressed last is hidden. */
function answerKey(event: KeyboardEvent, sheet: HTMLElement, close: () => void): void {
  const pressed = event.target as HTMLElement;
  const isForSheet = sheet.contains(pressed) || pressed === document.body;
  if (event.key !== 'Escape' || event.defaultPrevented || !isForSheet) return;
  if (!sheet.checkVisibility() || sheet.inert || page.jovrelRootMenu?.isOpen || pressed.closest('[popover]')) return;
  event.preventDefault();
  close();
}
