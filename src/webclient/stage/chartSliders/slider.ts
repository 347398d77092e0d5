/**
 * The slider over the lower edge of a chart. Two thumbs choose a range of the table's periods; or one thumb moves a
 * window of some rows along the table.
 */
import { page } from '../../../page';
import '../../data/stageState/components';
import { genImageSlider } from '../chartRows/rowRange';
import { commandTable } from '../tableCommands/commands';
import { getDIVslider, THUMB } from './elements';
import { handleFingersAndKeys } from './moving';
import { showCategories, updateZoomPos } from './shownCategories';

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

export interface SliderPlace {
  left: number;
  top: number;
  width: number;
}

interface SliderSettings {
  readonly tableId: string;
  /** "time" moves over periods, "zoom" over rows. */
  readonly type: 'time' | 'zoom';
  readonly periodKey: unknown;
  /** The page has all rows of the table, also those that it hides. */
  readonly keepsRows: boolean;
  /** How many rows show besides the chosen one. */
  readonly zoomStep?: number;
  /** A mouse moves nothing then. */
  readonly isForTouch: boolean;
}

export class jovrelSlider {
  readonly selectPointerWidth = THUMB;
  readonly selectPointerHeight = THUMB;
  readonly elemId: string;
  readonly type: 'time' | 'zoom';
  /** It has two thumbs. */
  readonly bRange: boolean;
  readonly zoomStep: number;
  readonly touchEvts: boolean;
  readonly bSliderInsideChart = true;
  periodKey: unknown;
  tableinMemory: boolean;
  /** Where it stands on the page, and how far a thumb can go. */
  left = 0;
  top = 0;
  width = 0;
  /** The places of the thumbs among the stops, and the last place. */
  valIni = 0;
  valFin = 0;
  valTot = 0;
  /** What was shown last. */
  valIniOld = 0;
  valFinOld = 0;
  aValuesK: readonly unknown[] = [];
  aValuesN: readonly unknown[] = [];
  divGraphics: HTMLElement | null = null;
  /** Somebody has moved a thumb. */
  isChosen = false;

  constructor({ tableId, type, periodKey, keepsRows, zoomStep = 0, isForTouch }: SliderSettings) {
    this.elemId = tableId;
    this.type = type;
    this.bRange = type === 'time';
    this.periodKey = periodKey;
    this.tableinMemory = keepsRows;
    this.zoomStep = zoomStep;
    this.touchEvts = isForTouch;
  }

  /** Takes these stops, which show already. */
  setStops({ keys, names, start, end }: Stops): void {
    this.aValuesK = keys;
    this.aValuesN = names;
    this.valTot = Math.max(keys.length - 1, 0);
    this.valIni = this.valIniOld = start;
    this.valFin = this.valFinOld = end;
  }

  /** Shows the slider at this place, or at its own again. */
  paint({ left, top, width }: SliderPlace = { ...this, width: this.width + THUMB }): void {
    Object.assign(this, { left, top, width: width - THUMB });
    this.divGraphics = getDIVslider(this);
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
    const image = this.divGraphics?.querySelector<HTMLElement>(`#img_select_${end}${this.elemId}`);
    if (image) image.title = String(this.getTitle(position));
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
