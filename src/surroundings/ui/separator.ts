import { create } from './create';
import { pullBy } from './pulling';
import { beginResize, type Direction } from './sizes';

/** What an arrow key moves. */
const STEP = 16;
const KEYS = { row: ['ArrowLeft', 'ArrowRight'], col: ['ArrowUp', 'ArrowDown'] };

/** What the user pulls, or moves by arrow keys, to make one neighbour larger and the other smaller. */
export function separatorBetween(
  before: HTMLElement,
  after: HTMLElement,
  direction: Direction,
  moved: () => void,
): HTMLElement {
  const separator = create('div', 'ui-separator');
  separator.role = 'separator';
  separator.ariaOrientation = direction === 'row' ? 'vertical' : 'horizontal';
  if ([before, after].some(({ classList }) => classList.contains('ui-fixed'))) return separator;

  separator.tabIndex = 0;
  const begin = () => {
    const resize = beginResize(before, after, direction);
    return (x: number, y: number) => resize(direction === 'row' ? x : y);
  };
  pullBy(separator, begin, moved);
  separator.addEventListener('keydown', ({ key }) => {
    const towards = KEYS[direction].indexOf(key);
    if (towards < 0) return;
    const step = towards === 0 ? -STEP : STEP;
    begin()(step, step);
    moved();
  });
  return separator;
}
