/** Opens the panel at one of its sections. A page that still loads reads from this page what it is to open. */
import { page } from '../../../../page';
import '../../page/singlePageValues';
import { choose, openSection, type PropertiesPage, pageIn, tickBox } from './hostedPage';
import { showEasPropsLayout, shownWindow } from './showing';
import { TABLE } from './subjects';

interface Section {
  name: string;
  /** The section inside it. */
  inner?: string;
  /** Without these controls, the page has no such section, or not yet. */
  needs?: readonly string[];
  /** What to do once it is open; a page that still loads does so itself, by this number. */
  followUp?: readonly [action: number, run: (hosted: PropertiesPage) => void];
  /** It is one of the table's. */
  ofTable?: boolean;
}

const FIRST: Section = { name: 'accShow' };
const ADVANCED = 'accAdvanced';
const CUSTOMISED_VISIBILITY = 3;

/** By the numbers that menus call them by. */
const SECTIONS: Readonly<Record<number, Section>> = {
  1: { name: 'MainFilter' },
  2: { ...FIRST, needs: ['cmbVis', 'cmbVisCust'], followUp: [1, chooseRows] },
  3: { name: 'accColors', needs: ['frmColors'], followUp: [2, useOwnColours] },
  4: { name: 'accDyn', needs: ['tbDyn'] },
  5: { name: 'accPer', needs: ['frmPer'] },
  6: { name: 'accBUp', needs: ['frmBUp'] },
  7: { name: ADVANCED, inner: 'accCorte' },
  8: { name: ADVANCED, inner: 'accOrdC', ofTable: true },
  9: { name: ADVANCED, inner: 'accOrd', ofTable: true },
  10: { name: ADVANCED, inner: 'accPiv', ofTable: true },
  11: { name: 'AccFilter' },
};
const TABLE_FILTER = 1;

export function expandPropsLayout(option: number | string = 0): void {
  const section = SECTIONS[Number(option)] ?? FIRST;
  if (section.ofTable) showEasPropsLayout();
  page.cellEasProps?.expand();
  const hosted = pageIn(shownWindow());
  if (!hosted) return;
  const isTableFilter = Number(option) === TABLE_FILTER && page.lastWinViewId === TABLE;
  openIn(hosted, isTableFilter ? { name: 'AccFilter' } : section);
}

function openIn(
  hosted: PropertiesPage,
  { name, inner, needs = [], followUp: [action, run] = [0, () => {}] }: Section,
): void {
  page.sOpstionOnPropsLoaded = [];
  page.lastAccordionNameOpened = name;
  const isThere = needs.every((id) => hosted.document.getElementById(id)) && openSection(hosted, name);
  if (!isThere) {
    if (inner) page.lastSubAccordionNameOpened = inner;
    if (action) page.sOpstionOnPropsLoaded.push(action);
    return;
  }
  if (inner) openSection(hosted, inner);
  if (/Filter$/.test(name)) hosted.openAccordion?.(name);
  run(hosted);
}

function chooseRows(hosted: PropertiesPage): void {
  choose(hosted, 'cmbVis', CUSTOMISED_VISIBILITY);
  hosted.document.getElementById('cmbVisCust')?.focus();
}

function useOwnColours(hosted: PropertiesPage): void {
  tickBox(hosted, 'ckColor', true);
  hosted.ckColorClick?.();
}
