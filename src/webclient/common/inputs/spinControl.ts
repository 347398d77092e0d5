/** A box for a whole number, with a button up and one down. Held down, a button repeats faster and faster. */
import { isSet } from '../values/flags';

const SIZE = { width: 40, height: 16, buttons: 15 };

/** Milliseconds until a held button repeats for the first time, then what the intervals begin with and lose each time. */
const FIRST_INTERVAL = 500;
const INTERVAL = 100;
const INTERVAL_STEP = 5;

type Direction = 'up' | 'down';

export class SpinControl {
  #minimum: number;
  #maximum: number;
  #value: number;
  #increment = 1;
  #isCircular = false;
  /** Runs while a button is held. */
  #timer: number | undefined;
  #interval = INTERVAL;
  #direction: Direction = 'up';

  readonly #id: string;
  readonly #container = document.createElement('div');
  readonly #box = document.createElement('input');
  readonly #buttons = { up: button('up'), down: button('down') };
  readonly #releases = { up: () => this.imgup_mouseup(), down: () => this.imgdown_mouseup() };

  constructor(id: string, value?: number | string, minimum?: number | string, maximum?: number | string) {
    this.#id = id;
    this.#minimum = wholeNumber(minimum);
    this.#maximum = wholeNumber(maximum) || 100;
    this.#value = wholeNumber(value);
    this.#build();
    this.setReadOnly(true);
    this.#show();
    const { up, down } = this.#buttons;
    up.addEventListener('mousedown', (event) => this.imgup_mousedown(event));
    up.addEventListener('mouseup', this.#releases.up);
    down.addEventListener('mousedown', (event) => this.imgdown_mousedown(event));
    down.addEventListener('mouseup', this.#releases.down);
  }

  #build(): void {
    const { width, height, buttons } = SIZE;
    this.#container.id = this.#id;
    this.#container.style.cssText = `position:relative;width:${width}px;height:${height}px;border:1px solid #7a7a7a;z-index:1`;
    this.#box.style.cssText =
      'display:block;box-sizing:border-box;width:100%;height:100%;min-height:0;padding:0 2px;text-align:right;font:11px verdana;border:1px solid #dfdfdf;border-radius:0';
    const { up, down } = this.#buttons;
    this.#container.append(part(0, width - buttons, this.#box), part(width - buttons, buttons, up, down));
  }

  /** Left and top are pixels. */
  appendToElement(parent: Element, left = 0, top = 0): void {
    Object.assign(this.#container.style, { left: `${left}px`, top: `${top}px` });
    parent.append(this.#container);
  }

  /** None until it stands on the page. */
  getElement(): HTMLElement | null {
    return document.getElementById(this.#id);
  }

  setMinValue(minimum: number | string): void {
    this.#minimum = wholeNumber(minimum);
  }

  getMinValue(): number {
    return this.#minimum;
  }

  setMaxValue(maximum: number | string): void {
    this.#maximum = wholeNumber(maximum);
  }

  getMaxValue(): number {
    return this.#maximum;
  }

  setCurrentValue(value: number | string): void {
    this.#value = wholeNumber(value);
    this.#show();
  }

  /** What was set or stepped to last, whatever somebody has typed since. */
  getCurrentValue(): number {
    return this.#value;
  }

  setIncrement(increment: number | string): void {
    this.#increment = wholeNumber(increment);
  }

  /** Behind the last number comes the first one again. */
  setCircular(isCircular: unknown): void {
    this.#isCircular = isSet(isCircular);
  }

  setReadOnly(isReadOnly: unknown): void {
    this.#box.readOnly = isSet(isReadOnly);
  }

  imgup_mousedown(event?: Event): void {
    this.#press('up', event);
  }

  imgup_mouseup(): void {
    this.#release('up');
  }

  imgdown_mousedown(event?: Event): void {
    this.#press('down', event);
  }

  imgdown_mouseup(): void {
    this.#release('down');
  }

  IncrementCurrentValue(): void {
    if (this.#value >= this.#maximum) this.#goOnAt(this.#minimum);
    else this.#value = Math.min(this.#value + this.#increment, this.#maximum);
    this.#afterStep();
  }

  DecrementCurrentValue(): void {
    if (this.#value <= this.#minimum) this.#goOnAt(this.#maximum);
    else this.#value = Math.max(this.#value - this.#increment, this.#minimum);
    this.#afterStep();
  }

  ClearCurrentTimer(): void {
    clearInterval(this.#timer);
    this.#timer = undefined;
    this.#interval = INTERVAL;
  }

  /** No number follows: it begins anew at the other end, or stays. */
  #goOnAt(otherEnd: number): void {
    if (this.#isCircular) this.#value = otherEnd;
    else this.ClearCurrentTimer();
  }

  #afterStep(): void {
    this.#show();
    if (this.#timer === undefined || this.#interval <= INTERVAL_STEP) return;
    this.#interval -= INTERVAL_STEP;
    this.#repeatEvery(this.#interval);
  }

  #show(): void {
    this.#box.value = String(this.#value);
  }

  #press(direction: Direction, event?: Event): void {
    event?.preventDefault(); // or the picture is dragged
    this.#direction = direction;
    this.#buttons[direction].src = picture(direction, true);
    this.#buttons[direction].addEventListener('mouseout', this.#releases[direction]);
    this.#step();
    this.#repeatEvery(FIRST_INTERVAL);
  }

  #release(direction: Direction): void {
    this.#buttons[direction].src = picture(direction, false);
    this.#buttons[direction].removeEventListener('mouseout', this.#releases[direction]);
    this.ClearCurrentTimer();
  }

  #repeatEvery(milliseconds: number): void {
    clearInterval(this.#timer);
    this.#timer = window.setInterval(() => this.#step(), milliseconds);
  }

  #step(): void {
    if (this.#direction === 'up') this.IncrementCurrentValue();
    else this.DecrementCurrentValue();
  }
}

function wholeNumber(value: number | string | undefined): number {
  return Number.parseInt(String(value), 10) || 0;
}

function picture(direction: Direction, isPressed: boolean): string {
  return `images/spin${direction}${isPressed ? '_pressed' : ''}.gif`;
}

/** The pressed picture is loaded before it shows. */
function button(direction: Direction): HTMLImageElement {
  new Image().src = picture(direction, true);
  const image = new Image();
  image.src = picture(direction, false);
  const top = direction === 'up' ? '0' : '50%';
  image.style.cssText = `position:absolute;left:0;top:${top};width:100%;height:50%`;
  return image;
}

function part(left: number, width: number, ...contents: Element[]): HTMLElement {
  const element = document.createElement('div');
  element.style.cssText = `position:absolute;left:${left}px;top:0;width:${width}px;height:100%`;
  element.append(...contents);
  return element;
}
