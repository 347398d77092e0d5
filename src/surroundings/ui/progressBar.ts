/** A thin bar along the top of the page while something loads whose length nobody knows. There is one in a page. */
import { create } from './create';

/** It shows that it has begun, and never says that it is done before it is. */
const FIRST = 0.08;
const LAST = 0.96;

let bar: HTMLElement | undefined;
let share = 0;

export const progressBar = {
  start(): void {
    if (!bar) show(FIRST);
  },

  /** By a part of the whole. It starts by itself. */
  advance(part: number): void {
    show(Math.min(share + part, LAST));
  },

  done(): void {
    bar?.remove();
    bar = undefined;
    share = 0;
  },

  isRunning(): boolean {
    return bar !== undefined;
  },
};

function show(newShare: number): void {
  share = newShare;
  bar ??= document.body.appendChild(create('div', 'progressBar'));
  bar.style.width = `${share * 100}%`;
}
