/**
 * The slider over the lower edge of a chart. Two thumbs choose a range of the table's periods; or one thumb moves a
 * window of some rows along the table.
 */
import { page } from '../../../page';
import '../../data/stageState/components';
import { genImageSlider } from '../chartRows/rowRange';
import { commandTable } from '../tableCommands/commandsForServer';
import { handleFingersAndKeys } from './movingThumbs';
import { showCategories, updateZoomPos } from './shownCategories';
import { addBlock, chartOf, getDIVslider, nameThumb, placeBlock, THUMB } from './sliderLook';

declare module '../../../page' {
  interface PageState {
    /** By table id. */
    oSliderRanges: Record<string, jovrelSlider | undefined>;
  }
}
page.oSliderRanges ??= {};

/** What a slider stops at: keys, their names, and the places of the thumbs among them, which count from 0. */
export interface Stops {
  readonly keys: readonly unknown[];
  readonly names: readonly unknown[];
  readonly start: number;
  readonly end: number;
}

/** The lower edge of a chart on the page. */
export interface SliderPlace {
  left: number;
  top: number;
  width: number;
}

export class jovrelSlider {
  readonly selectPointerWidth = THUMB;
  readonly selectPointerHeight = THUMB;
  /** How far a thumb can go. */
  width: number;
  /** The last place of a thumb. */
  valTot: number;
  /** What was shown last. */
  valIniOld: number;
  valFinOld: number;
  readonly bSliderInsideChart = true;
  divGraphics: HTMLElement | null = null;
  /** Somebody has moved a thumb. */
  isChosen = false;

  /** The server's pages may make sliders, too: the order is theirs. */
  constructor(
    readonly elemId: string,
    public left: number,
    public top: number,
    width: number,
    public valIni: number,
    public valFin: number,
    public aValuesK: readonly unknown[],
    public aValuesN: readonly unknown[],
    /** It has two thumbs. */
    readonly bRange: boolean,
    public periodKey: unknown,
    /** The page has all rows of the table, also those that it hides. */
    public tableinMemory: boolean,
    /** "time" moves over periods, "zoom" over rows. */
    readonly type: 'time' | 'zoom',
    /** How many rows show besides the chosen one. */
    readonly zoomStep = 0,
    /** A mouse moves nothing then. */
    readonly touchEvts = false,
  ) {
    this.width = width - THUMB;
    this.valTot = Math.max(aValuesK.length - 1, 0);
    this.valIniOld = valIni;
    this.valFinOld = valFin;
    this.paint();
    if (this.divGraphics) this.divGraphics.style.visibility = chartOf(elemId)?.style.visibility ?? '';
  }

  /** Takes these stops, which show already. */
  setStops({ keys, names, start, end }: Stops): void {
    this.aValuesK = keys;
    this.aValuesN = names;
    this.valTot = Math.max(keys.length - 1, 0);
    this.valIni = this.valIniOld = start;
    this.valFin = this.valFinOld = end;
    this.paint();
  }

  /** Its chart has another place or width now. */
  moveTo({ left, top, width }: SliderPlace): void {
    Object.assign(this, { left, top, width: width - THUMB });
    this.paint();
    if (this.divGraphics) placeBlock(this.divGraphics, left, top - THUMB / 2);
  }

  /** Its thumbs lie half over the chart. */
  paint(): void {
    const { elemId, left, top, width, bRange, valIni, valFin } = this;
    const [start = 0, end = 0] = [valIni, valFin].map((position) => this.calcValtoPX(position));
    const names = [this.getTitle(valIni), this.getTitle(valFin)] as const;
    const block = getDIVslider(elemId, left, top - THUMB / 2, width + THUMB, bRange, start, end, ...names);
    if (!block.isConnected) addBlock(block, chartOf(elemId));
    this.divGraphics = block;
    this.setValIni(valIni, true);
    this.setValFin(valFin, true);
    this.setTouchEvts();
  }

  calcValtoPX(position: number): number {
    return this.valTot > 0 ? Math.round((position * this.width) / this.valTot) : 0;
  }

  calcPXtoVal(pixel: number): number {
    return this.width > 0 ? Math.round((pixel * this.valTot) / this.width) : 0;
  }

  setValIni(position: number, setsTooltip?: boolean): void {
    this.valIni = position;
    if (setsTooltip) this.#name('ini', position);
  }

  setValFin(position: number, setsTooltip?: boolean): void {
    this.valFin = position;
    if (setsTooltip) this.#name('fin', position);
  }

  #name(end: 'ini' | 'fin', position: number): void {
    const image = this.divGraphics?.querySelector<HTMLElement>(`[id="img_select_${end}${this.elemId}"]`);
    if (image) nameThumb(image, this.getTitle(position), position, this.valTot);
  }

  getTitle(position: number): unknown {
    return this.aValuesN[position] ?? position;
  }

  setTouchEvts(): void {
    if (this.divGraphics) handleFingersAndKeys(this.divGraphics);
  }

  /** Shows what is chosen, unless it shows already. */
  callBack(): void {
    const isZoom = this.type === 'zoom' && this.zoomStep > 0;
    const [first, last] = isZoom ? this.#window() : [this.valIni, this.valFin].sort((one, other) => one - other);
    if (first === undefined || last === undefined) return;
    if (first === this.valIniOld && last === this.valFinOld) return;
    this.valIniOld = first;
    this.valFinOld = last;
    if (!this.tableinMemory) {
      const range = [0, this.periodKey, this.aValuesK[first] ?? first, this.aValuesK[last]];
      commandTable(this.elemId, 'SetPerActRelSlider', range.join('_XWSep_'));
      return;
    }
    genImageSlider(this.elemId, first + 1, last + 1, !isZoom);
    if (isZoom) updateZoomPos(this.elemId, last + 1);
    else this.showInChart();
  }

  /** The rows that end with the chosen one; the first ones where there are not so many before it. */
  #window(): [first: number, last: number] {
    const { valIni, zoomStep, aValuesK } = this;
    if (valIni >= zoomStep) return [valIni - zoomStep, valIni];
    return [0, Math.min(zoomStep, aValuesK.length)];
  }

  /** A chart that the page draws has all rows of such a table, also the hidden ones. */
  showInChart(): void {
    if (this.type === 'time' && this.tableinMemory)
      showCategories(this.elemId, this.valIniOld, this.valFinOld, this.aValuesK.length);
  }
}
