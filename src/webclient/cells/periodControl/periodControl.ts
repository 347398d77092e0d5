import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import '../../common/texts/table';
import { isSet } from '../../common/values/flags';
import type { Key } from '../../data/catalogue/cubes';
import { getPeriodName } from '../../data/catalogue/periods';
import { aimButtons } from './buttons';
import { markChosenPeriod } from './strip';

declare module '../../../page' {
  interface PageState {
    /** By number. */
    aParamDates: Record<Key, cParamDate | null | undefined>;
    /** The step that the components show now, "_paramDate_1_-2"; empty for the dashboard's own period. */
    sParamDateActual: string;
  }
}
page.aParamDates ??= {};
page.sParamDateActual ??= '';

/** A period near the dashboard's own. Its data may be in the page already. */
export interface Step {
  /** Periods from the dashboard's own: -1 is the one before. -99 is one that was picked somewhere else. */
  nMove: number;
  datekey: string;
  finaldate: string;
  datedesc: string;
  gotoserver: boolean;
}

const PICKED = -99;

/**
 * A control by which people change the period of the dashboard: a name between two buttons, or a strip of periods. It
 * knows to which periods the page can go by itself.
 */
export class cParamDate {
  /** The name of the field that holds the chosen date. */
  readonly sId: string;
  readonly PeriodName: string;
  /** Where the dashboard is now: the number of a step, or the date of one. */
  nMoveAct: Key = 0;
  /** By number, and by first date. */
  aMoves: Record<Key, Step | undefined> = {};
  aMovesDates: Record<string, Step | undefined> = {};
  /** The furthest steps to both sides. */
  nMinMoves = 0;
  nMaxMoves = 0;
  sDateDescInitial: string | null = null;
  sDateKeyInitial: string | null = null;
  /** "0" buttons, "1" and "2" strips. */
  nType = '0';
  nDesignTmplKey = '1';
  /** The strip marks the period that the dashboard was made for, wherever people go. */
  tmpFillAlone = false;
  /**
   * The period from which a strip counts its items; empty for the dashboard's own. An answer brings a new strip, while the
   * steps stay.
   */
  private stripDate = '';

  constructor(
    readonly index: Key,
    readonly PeriodKey: Key,
  ) {
    this.sId = `paramDate_${index}`;
    this.PeriodName = getPeriodName(PeriodKey);
    this.readControl();
    // The steps may be declared ahead of the control's markup.
    if (document.readyState === 'loading') {
      document.addEventListener('DOMContentLoaded', () => this.readControl(), { once: true });
    }
  }

  /** The control itself, or a part of it: "_LBL" the name, "_LB" and "_RB" the buttons. */
  element(part = ''): HTMLElement | null {
    return GetElementWithId(`DFI_${this.index}${part}`);
  }

  _updateProperties(control: Element | null): void {
    const given = (name: string) => control?.getAttribute(name) || undefined;
    this.nType = given('dftype') ?? this.nType;
    this.nDesignTmplKey = given('dfdesigntmplkey') ?? this.nDesignTmplKey;
    const date = given('dfparamdateinitial');
    this.stripDate = date ?? this.stripDate;
    // An answer names the period that it brings, even if people have gone back. Steps are still counted from the first one.
    if (!this.isAtStart() || (date && this.numberOf(date))) return;
    this.sDateDescInitial = given('dfparamdatedesc') ?? this.sDateDescInitial;
    this.sDateKeyInitial = date ?? this.sDateKeyInitial;
  }

  _addDateMove(move: Key, datekey: string, datedesc: string, needsServer: boolean | Key, finaldate: string): void {
    const nMove = Number(move);
    const step = { nMove, datekey, datedesc, gotoserver: isSet(needsServer), finaldate };
    if (this.isRecountedBy(step)) this.forgetSteps();
    this.aMoves[nMove] = step;
    this.aMovesDates[datekey] = step;
    this.nMinMoves = Math.min(this.nMinMoves, nMove);
    this.nMaxMoves = Math.max(this.nMaxMoves, nMove);
  }

  /**
   * Goes to the step that holds the date, and gives its number. A date outside all steps becomes one that needs the
   * server. Null for a date that was picked before, when another one has taken its place.
   */
  _searchDate(date: string): number | null {
    // Objects give the steps from the dashboard's own period forwards, then the earlier ones as they were declared.
    const found = Object.values(this.aMoves).find((step) => step && step.datekey <= date && date <= step.finaldate);
    if (!found && this.aMovesDates[date]) return null;
    if (!found) this._addDateMove(PICKED, date, date, true, date);
    this.nMoveAct = found?.nMove ?? PICKED;
    return this.nMoveAct;
  }

  /** The number of the step that holds this date; NaN for one outside all steps. */
  numberOf(date: string): number {
    const day = dayOf(date);
    const holdsDay = (step?: Step) =>
      step !== undefined && dayOf(step.datekey) <= day && day <= dayOf(step.finaldate || step.datekey);
    const { nMove = PICKED } = Object.values(this.aMoves).find(holdsDay) ?? {};
    return nMove === PICKED ? Number.NaN : nMove;
  }

  /** The number of the step for which an item of a strip stands; NaN in the strip of a period outside all steps. */
  stepOfItem(moveperiod: string): number {
    const isOfStart = !this.stripDate || this.stripDate === this.sDateKeyInitial;
    return Number(moveperiod) + (isOfStart ? 0 : this.numberOf(this.stripDate));
  }

  _setnMove(step: Key, isAbsolute = false): void {
    this.nMoveAct = isAbsolute ? step : (this.step()?.nMove ?? Number(this.nMoveAct)) + Number(step);
  }

  /** The id of the current step, "paramDate_1_-2", which the cells with its values have in theirs. */
  _getParamDateActual(): string | null {
    if (this.isAtStart()) return this.sId;
    const step = this.step();
    if (!step) return null;
    return step.nMove === 0 ? this.sId : `${this.sId}_${step.nMove}`;
  }

  _getDateDescActual(): string | null {
    return (this.isAtStart() ? this.sDateDescInitial : null) ?? this.step()?.datedesc ?? null;
  }

  _getDateKeyActual(): string | null {
    return (this.isAtStart() ? this.sDateKeyInitial : null) ?? this.step()?.datekey ?? null;
  }

  _gotoServer(): boolean {
    return !this.isAtStart() && Boolean(this.step()?.gotoserver);
  }

  /** Shows the current step. */
  _setParamDateLBL(): void {
    const description = this._getDateDescActual();
    if (description === null) return;
    const label = this.element('_LBL');
    if (label) label.textContent = description;
    const titled = this.nType === '0' ? this.element() : this.element()?.querySelector('table');
    if (titled) titled.title = `${page.ML[83]} ${this.PeriodName} (${description})`;
    if (this.nType === '0') aimButtons(this);
    this._redraw();
  }

  _redraw(): void {
    if (this.nType !== '0') markChosenPeriod(this);
  }

  isAtStart(): boolean {
    return String(this.nMoveAct) === '0';
  }

  step(): Step | undefined {
    return this.aMovesDates[this.nMoveAct] ?? this.aMoves[this.nMoveAct];
  }

  /** An answer may count the steps from the period that it shows. While a page loads, months and years may share numbers. */
  private isRecountedBy({ nMove, datekey }: Step): boolean {
    const isOther = (step?: Step) =>
      step !== undefined && step.nMove !== PICKED && (step.nMove !== nMove || step.datekey !== datekey);
    const isOfAnswer = nMove !== PICKED && document.readyState !== 'loading';
    return isOfAnswer && (isOther(this.aMoves[nMove]) || isOther(this.aMovesDates[datekey]));
  }

  /** The control stays in its period, whichever number that gets. */
  private forgetSteps(): void {
    this.nMoveAct = this._getDateKeyActual() ?? this.nMoveAct;
    this.sDateKeyInitial = null;
    this.sDateDescInitial = null;
    this.aMoves = {};
    this.aMovesDates = {};
    this.nMinMoves = 0;
    this.nMaxMoves = 0;
    if (page.sParamDateActual.startsWith(`_${this.sId}_`)) page.sParamDateActual = '';
  }

  private readControl(): void {
    this.sDateDescInitial = this.element('_LBL')?.textContent?.trim() ?? this.sDateDescInitial;
    this._updateProperties(this.element());
  }
}

/** Dates come as "2024-03-01" or "20240301". */
function dayOf(date: string): string {
  return date.replaceAll('-', '');
}

/** Declares a period to which the control can go. */
export function AddParamDateMove(
  control: Key,
  move: Key,
  firstDate: string,
  description: string,
  period: Key,
  needsServer: boolean | Key,
  lastDate: string,
): void {
  const known = page.aParamDates[control] ?? newControl(control, period);
  known._addDateMove(move, firstDate, description, needsServer, lastDate);
}

/** A reply may declare a control anew, for the period that the page shows by then. */
function newControl(control: Key, period: Key): cParamDate {
  const created = new cParamDate(control, period);
  page.aParamDates[control] = created;
  if (page.sParamDateActual.startsWith(`_${created.sId}_`)) page.sParamDateActual = '';
  return created;
}
