/** The colour behind the dashboard. The browser's own picker chooses it. */
import { changeStage, SHOWN } from './changing';
import { stored } from './stored';

export const BACKGROUND = 'back_color_lbl';
const NONE = '-1';

const field = () => document.querySelector<HTMLInputElement>(`input#${BACKGROUND}`);

export function closeColourPicker(): void {
  field()?.blur();
}

/** It may be more than one colour: "linear-gradient(rgb(…), rgb(…))". */
export function showBackground(): void {
  const input = field();
  if (!input) return;
  const colour = String(stored('background') || NONE);
  const isStyle = colour.includes('rgb');
  const single = colour === NONE ? '#FFFFFF' : `#${colour}`;
  input.style.background = isStyle ? colour : single;
  if (!isStyle) input.value = single;
}

export function changeBackground(): void {
  const input = field();
  if (!input) return;
  input.style.background = input.value;
  changeStage('BackColor', input.value.slice(1), SHOWN);
}
