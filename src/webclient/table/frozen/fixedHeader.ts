import { page } from '../../../page';
import { create } from '../../../surroundings/ui/create';
import { getFT_Component } from '../../common/components/designedIds';
import { GetElementWithId } from '../../common/elements';
import { isInApp } from '../../common/pageContext';
import { isAnalysis } from '../../common/pageKind';

declare module '../../../page' {
  interface PageState {
    /** The heads that stay over scrolled tables, by the id of their table or of the copy of its frozen columns. */
    jovrelTables: Record<string, JovrelTable | undefined>;
  }
}
page.jovrelTables ??= {};

/**
 * A copy of a painted table's head, laid over the top of the table's box. What follows the scrolling shows it, and
 * moves it sideways with the table. It copies the head as it was painted last: whoever changes the table destroys it.
 */
export class JovrelTable {
  /** What it is placed in, where that isn't the page. */
  parentTable: Element | null = null;
  jovrelTableDiv: HTMLElement | null = null; // as large as the box
  headerTable: HTMLElement | null = null; // in it, moved sideways

  /** Place and size of the table's box, in pixels. */
  constructor(
    readonly name: string,
    readonly x: number,
    readonly y: number,
    readonly width: number,
    readonly height: number,
  ) {
    page.jovrelTables[name] = this;
  }

  build(): void {
    const { name, x, y, width, height } = this;
    const table = create('table', '', create('tbody', '', create('tr', '')));
    table.id = `jovrelTable_${name}_headerTable`;
    const strip = create('div', 'divStyle', table);
    strip.id = `headerTableDiv${name}`;
    const painted = paintedTable(name);
    if (painted) copyHead(painted, table);
    Object.assign(strip.style, { position: 'absolute', top: '0', left: '0', width: 'max-content' });

    // It is hidden, but for the table in it once that is made visible; so it never catches a click.
    const layer = create('div', 'fixedHeader', strip);
    layer.id = `jovrelTable_${name}_mainDiv`;
    const size = {
      left: `${x}px`,
      top: `${y}px`,
      width: `${width}px`,
      height: isAnalysis() ? `calc(100% - ${y}px)` : `${height}px`, // the page must not grow by it
    };
    Object.assign(layer.style, size, { position: 'absolute', visibility: 'hidden', overflow: 'hidden' });
    (this.parentTable ?? document.body).append(layer);
    this.jovrelTableDiv = layer;
    this.headerTable = strip;
  }

  destroyHeader(): void {
    this.jovrelTableDiv?.remove();
    delete page.jovrelTables[this.name];
  }
}

/** The table is in its box; the analysis page names the box itself. */
function paintedTable(name: string): HTMLTableElement | null {
  return tableBox(name)?.querySelector('table') ?? null;
}

/** Where the designer's page has none, the component stands for it. */
export function tableBox(name: string): HTMLElement | null {
  if (isAnalysis()) return GetElementWithId(name);
  return GetElementWithId(`D${name}`) ?? GetElementWithId(getFT_Component(`D${name}`));
}

function copyHead(painted: HTMLTableElement, copy: HTMLTableElement): void {
  const columns = painted.querySelector(':scope > colgroup')?.cloneNode(true) as HTMLElement | undefined;
  copy.prepend(...[columns, painted.tHead?.cloneNode(true)].filter((part) => part !== undefined));
  copy.className = painted.className;
  copy.cellSpacing = painted.cellSpacing;
  copy.cellPadding = painted.cellPadding;
  Object.assign(copy.style, { borderBottom: 'none', marginTop: '0', boxShadow: 'none', tableLayout: 'fixed' });
  whileShown(painted, () => {
    copy.style.width = `${widthOf(painted)}px`;
    const cells = shownRow(painted)?.cells ?? [];
    Array.from(cells, widthOf).forEach((width, place) => {
      columns?.children[place]?.setAttribute('width', `${width}px`);
    });
  });
}

/** Of rows that share cells, the first has them all. */
function shownRow({ tBodies }: HTMLTableElement): HTMLTableRowElement | undefined {
  for (const row of tBodies[0]?.rows ?? []) if (row.offsetHeight > 0) return row;
  return undefined;
}

/** The app shows dashboards reduced, which only the layout doesn't know of. */
function widthOf(element: HTMLElement): number {
  return isInApp() ? element.offsetWidth : element.getBoundingClientRect().width;
}

/** What isn't displayed has no widths. */
function whileShown(painted: HTMLTableElement, measure: () => void): void {
  const hidden = painted.parentElement?.parentElement;
  const display = hidden?.style.display;
  if (hidden && display === 'none') hidden.style.display = '';
  measure();
  if (hidden && display) hidden.style.display = display;
}
