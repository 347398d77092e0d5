/** The explorer as people see it: a greeting, and below it the favourites and the trees, of which one is open. */
import { page } from '../../../../page';
import { Accordion, type SectionOptions } from '../../../../surroundings/ui/accordion';
import type { Layout } from '../../../../surroundings/ui/layout';
import { ui } from '../../../../surroundings/ui/ui';
import { isInPhoneApp } from '../../../common/pageContext';
import { isInWorkspace } from '../../../common/pageKind';
import { favouritesList } from '../favourites/list';
import { mainPage } from '../neighbours';
import { fillScorecards } from '../scorecards/filling';
import '../settings';
import { TREES } from '../treePlaces';
import { workspaceList } from './workspace';

declare module '../../../../page' {
  interface PageState {
    /** The greeting in cell "a" and the sections in cell "b". */
    objTreeLayout: Layout | undefined;
    objAccordionMenu: Accordion | undefined;
  }
}

const GREETING_HEIGHT = 80;

/** The trees that have a section, by its id. The pictures are there for each template. */
const TREE_SECTIONS = [
  { id: 'dashboards', title: 59, icon: 'dashs_icon20x20', element: 'treeView', tree: TREES.dashboards },
  { id: 'consultas', title: 167, icon: 'eas_icon20x20', element: 'treeViewEAS', tree: TREES.analyses },
  { id: 'reports', title: 667, icon: 'ars_icon20x20', element: 'treeViewARS', tree: TREES.reports },
  { id: 'scorecards', title: 971, icon: 'scorecard20x20', element: 'treeViewSCA', tree: TREES.scorecards },
] as const;

let isAttached = false;

/**
 * Makes this view, once. The designer has a list of its workspace instead, and the phone app has menus of its own. Whoever
 * opens the explorer before its page has come gets this view as it starts.
 */
export function attachGroupsDashCell(): void {
  if (isInPhoneApp() || isAttached || document.readyState === 'loading') return;
  isAttached = true;
  const base = document.createElement('div');
  base.className = 'explorerSections';
  useTemplateColours(base);
  document.body.append(base);
  if (isInWorkspace()) {
    base.append(workspaceList());
    fillScorecards(); // no section opens that would ask for them
  } else showSections(base);
  const main = mainPage();
  if (main) main.bAttachGroupsDashCell = true;
}

function showSections(base: HTMLElement): void {
  const layout = ui.layout(base, { col: ['a', 'b'] }, { a: { size: GREETING_HEIGHT, fixed: true } });
  layout.forEachCell((cell) => Object.assign(cell, { border: false, separator: false }));
  const greeting = document.getElementById('objInfoUser');
  if (greeting) layout.cells('a').mount(greeting);
  document.getElementById('treeViewEXP')?.setAttribute('inert', ''); // it lies below them until somebody asks for it
  const sections = new Accordion(sectionOptions());
  sections.element.id = 'divGroupsDashCell';
  sections.on('open', showSelection);
  sections.on('open', (id) => {
    if (id === 'scorecards') fillScorecards();
  });
  layout.cells('b').mount(sections.element);
  page.objTreeLayout = layout;
  page.objAccordionMenu = sections;
  sections.cells('favoritos')?.open();
}

/** The cubes get a section when people want to change a table or a chart by them. */
export function showCubes(): void {
  const sections = page.objAccordionMenu;
  const content = document.getElementById('treeViewEXP');
  if (!sections || !content) return;
  if (!sections.cells('cubes')) {
    content.removeAttribute('inert');
    sections.add({ id: 'cubes', title: page.ML[102] ?? '', ...icons('eas_icon20x20'), content });
  }
  sections.cells('cubes')?.open();
}

/** Everything inside takes its colours from these values. */
function useTemplateColours({ style }: HTMLElement): void {
  const { backgroundColorExplorer: ground, colorNodeTree: text } = page;
  const { backgroundColorNodeSel: activeGround, colorNodeSel: activeText } = page;
  if (!ground || !text || !activeGround || !activeText) return;
  const colours = {
    ground,
    text,
    hover: activeGround,
    selected: activeGround,
    'line-soft': activeGround,
    'accent-dark': activeText,
  };
  for (const [name, colour] of Object.entries(colours)) style.setProperty(`--${name}`, colour);
}

function sectionOptions(): SectionOptions[] {
  return [
    { id: 'favoritos', title: page.ML[52] ?? '', ...icons('starempty20x20'), content: favouritesList() },
    ...TREE_SECTIONS.flatMap(({ id, title, icon, element }) => {
      const content = document.getElementById(element);
      return content ? { id, title: page.ML[title] ?? '', ...icons(icon), content } : [];
    }),
  ];
}

function icons(name: string): Pick<SectionOptions, 'icon' | 'openIcon'> {
  const icon = `images/${name}${page.nTempt}.png`;
  return { icon, openIcon: page.nTempt ? icon.replace('.png', '2.png') : icon };
}

/** While its section was closed, a tree could not scroll to the name that the page has marked. */
function showSelection(id: string): void {
  const section = TREE_SECTIONS.find((section) => section.id === id);
  if (section) page.jovrelTrees[section.tree]?.selectedElement?.scrollIntoView({ block: 'nearest' });
}
