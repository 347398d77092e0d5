import { create } from './create';
import { Pane } from './pane';
import { partAlong, setLeastSize, setSize } from './sizes';

export interface CellOptions {
  /** Pixels along its row or column. Cells without a size share the rest. */
  size?: number;
  /** The user can't change the size. */
  fixed?: boolean;
  title?: string;
  /** What the bar says that is left of the collapsed cell: its title, unless given. */
  collapsedText?: string;
  collapsed?: boolean;
}

interface CellEvents {
  contentLoaded(): void;
  expand(): void;
  collapse(): void;
}

/** One place of a layout. */
export class Cell extends Pane<CellEvents> {
  readonly element: HTMLElement;
  private barText: string;
  private readonly titleText = create('span', 'ui-title-text');
  private readonly arrowButton = create('button', 'ui-arrow');
  private readonly busy = create('div', 'ui-busy');

  constructor(
    readonly id: string,
    private readonly options: CellOptions,
  ) {
    super(create('div', 'ui-content'));
    this.barText = options.collapsedText ?? options.title ?? '';
    const title = create('header', 'ui-title', this.titleText, this.arrowButton);
    this.element = create('section', 'ui-cell', title, this.content, this.busy);
    this.element.classList.toggle('ui-fixed', options.fixed === true);
    this.header = options.title !== undefined;
    this.busy.hidden = true;
    this.arrowButton.type = 'button';
    this.arrowButton.addEventListener('click', () => (this.isCollapsed() ? this.expand() : this.collapse()));
    if (options.size !== undefined) setSize(this.element, options.size);
    this.setCollapsed(options.collapsed === true);
  }

  /** Shows that something in this cell loads or is saved. */
  progressOn(): void {
    this.setBusy(true);
  }
  progressOff(): void {
    this.setBusy(false);
  }

  show(): void {
    this.element.hidden = false;
  }
  hide(): void {
    this.element.hidden = true;
  }
  /** What lies beside it has its room. */
  get isHidden(): boolean {
    return this.element.hidden !== false;
  }

  /** Leaves a bar of the cell. */
  collapse(): void {
    if (this.isCollapsed()) return;
    this.setCollapsed(true);
    this.emit('collapse');
  }
  expand(): void {
    if (!this.isCollapsed()) return;
    this.setCollapsed(false);
    this.emit('expand');
  }
  isCollapsed(): boolean {
    return this.element.classList.contains('ui-collapsed');
  }

  get collapsedText(): string {
    return this.barText;
  }
  set collapsedText(text: string) {
    this.barText = text;
    this.setCollapsed(this.isCollapsed());
  }

  /** In pixels; what lies beside the cell gives or takes the difference. */
  get width(): number {
    return this.element.offsetWidth;
  }
  set width(pixels: number) {
    setSize(partAlong('row', this.element), pixels);
  }
  /** Pixels that the user leaves it at least. */
  set leastWidth(pixels: number) {
    setLeastSize(partAlong('row', this.element), pixels);
  }
  get height(): number {
    return this.element.offsetHeight;
  }
  set height(pixels: number) {
    setSize(partAlong('col', this.element), pixels);
  }

  /** Whatever opens or closes beside it. */
  keepWidth(isKept: boolean): void {
    const part = partAlong('row', this.element);
    part?.style.setProperty('--kept', `${part.offsetWidth}px`);
    part?.classList.toggle('ui-kept', isKept);
  }

  /** Whether the open cell shows its title. */
  get header(): boolean {
    return !this.element.classList.contains('ui-untitled');
  }
  set header(shown: boolean) {
    this.element.classList.toggle('ui-untitled', !shown);
  }

  /** Whether the user can collapse and expand the cell. */
  get arrow(): boolean {
    return !this.arrowButton.hidden;
  }
  set arrow(shown: boolean) {
    this.arrowButton.hidden = !shown;
  }

  get border(): boolean {
    return !this.element.classList.contains('ui-borderless');
  }
  set border(shown: boolean) {
    this.element.classList.toggle('ui-borderless', !shown);
  }

  /** Whether there is a separator behind the cell, where one could be. */
  get separator(): boolean {
    return !this.element.classList.contains('ui-joined');
  }
  set separator(shown: boolean) {
    this.element.classList.toggle('ui-joined', !shown);
  }

  protected override pageLoaded(): void {
    this.emit('contentLoaded');
  }

  private setBusy(busy: boolean): void {
    this.busy.hidden = !busy;
    this.content.ariaBusy = String(busy);
  }

  private setCollapsed(collapsed: boolean): void {
    this.element.classList.toggle('ui-collapsed', collapsed);
    this.titleText.textContent = collapsed ? this.collapsedText : (this.options.title ?? '');
    this.arrowButton.ariaExpanded = String(!collapsed);
    this.arrowButton.ariaLabel = this.titleText.textContent;
  }
}
