import { LINE_WIDTH, splitter } from '../../tree/around/splitter';
import { setWResize } from './widths';

const LEAST_WIDTH = 145;

export const { setPos, getPos, unsetPos } = splitter({
  limit: (width) => Math.max(LEAST_WIDTH, width),
  resize: (width, barWidth) => setWResize(width, barWidth === LINE_WIDTH ? width : width + barWidth, barWidth),
});

/** Near the right edge the pointer shows that the explorer can be made wider. */
export function set_cursor({ pageX }: MouseEvent): true {
  const { body } = document;
  body.style.cursor = pageX + 3 > body.clientWidth ? 'e-resize' : 'default';
  return true;
}
