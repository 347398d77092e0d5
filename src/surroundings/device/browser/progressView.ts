import type { ProgressView } from '../device';
import { addControl } from './controls';

const box = document.createElement('div');
box.className = 'progress';
box.role = 'status';
box.hidden = true;
const label = document.createElement('div');
const bar = document.createElement('progress');
box.append(label, bar);
addControl(box);

export const progress: ProgressView = {
  show(text, kind) {
    label.textContent = text;
    if (kind === 'HORIZONTAL') bar.value = 0;
    else bar.removeAttribute('value');
    box.hidden = false;
  },
  setLabel(text) {
    label.textContent = text;
  },
  setProgress(fraction) {
    bar.value = fraction;
  },
  hide() {
    box.hidden = true;
  },
};
