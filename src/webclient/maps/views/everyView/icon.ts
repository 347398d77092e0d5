/** Icons that lie on a view, in its corner. */
import { type Selection, select } from 'd3-selection';
import { page } from '../../../../page';
import { FINGER, fingerScale, isForFinger } from '../../../common/device/fingerSize';
import '../../../common/menus/settings';
import type { Extent } from './filling';

const ICON = 20;
const AROUND = 6;

export type Icon = Selection<SVGGElement, unknown, null, undefined>;

const sizeOfIcon = () => (isForFinger ? FINGER * fingerScale() : ICON + 2 * AROUND);

/** What an icon leaves free of a view: what lies right of it or, where that is more, below it. */
export function besideIcon(width: number, height: number): Extent {
  const [x, y] = width > height ? [sizeOfIcon(), 0] : [0, sizeOfIcon()];
  return { x, y, width: width - x, height: height - y };
}

/** `picture`: its file name. */
export function addIcon(drawing: SVGElement, picture: string, onClick: (event: MouseEvent) => void): Icon {
  const size = sizeOfIcon();
  const icon = select(drawing).append('g').attr('class', 'viewIcon').attr('role', 'button').attr('tabindex', 0);
  icon.append('rect').attr('width', size).attr('height', size).attr('rx', AROUND);
  const image = icon.append('image').attr('href', `${page.jsDir}images/${picture}`).attr('x', AROUND).attr('y', AROUND);
  image.attr('width', size - 2 * AROUND).attr('height', size - 2 * AROUND);
  return icon.on('click', onClick);
}
