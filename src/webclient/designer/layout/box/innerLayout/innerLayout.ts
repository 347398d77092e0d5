/** What the server has built inside a component fits its new size, so that the design shows it as it will look. */
import {
  FT_ANF,
  FT_BANNER,
  FT_CELDAPLUS,
  FT_DIMENSION,
  FT_ENLAZADOR,
  FT_GAUGE,
  FT_IMAGE,
  FT_MAP,
  FT_OPERANDO,
  FT_OPERANDO_DIVISOR,
  FT_PHYS_TABLE,
  FT_PROGRESSBAR,
  FT_SPINPERIODO,
  FT_TEXT,
} from '../../../../common/components/componentTypes';
import { type Box, styleBox } from '../../committing/boxes';
import { typeIn } from '../../components';
import type { MovingObject } from '../../selectionFrame/movingObject';
import { isWheel } from '../round';
import { layDimensionFilter } from './dimensionFilter';
import { layGauge } from './gauge';
import { fill } from './parts';
import { layPeriodFilter } from './periodFilter';
import { layProgressBar } from './progressBar';
import { layTable } from './table';

/** What has changed the box: a new width, a new height or both, or being spread evenly with others. */
export type BoxChange = 'adjustmentwidth' | 'adjustmentheight' | 'adjustmentsize' | 'dist_hor' | 'dist_ver';

/**
 * What a function of BY_TYPE gets. The box is read from the element's own style before anything
 * inside is laid out, so a length that the style leaves out arrives as 0.
 */
export interface Component {
  readonly id: string;
  readonly element: HTMLElement;
  readonly box: Box;
  /**
   * Without it the parts of a vertical progress bar stay as they are.
   */
  readonly change?: BoxChange;
}

/**
 * A type without an entry, such as a chart or a panel, keeps its inside as it is.
 */
const BY_TYPE: Readonly<Record<number, (component: Component) => void>> = {
  [FT_CELDAPLUS]: fillFirstTable,
  [FT_TEXT]: fillFirstTable,
  [FT_BANNER]: fillFirstTable,
  [FT_ENLAZADOR]: fillLink,
  [FT_IMAGE]: ({ element, box }) => fill(element.querySelectorAll('img'), box),
  [FT_PROGRESSBAR]: layProgressBar,
  [FT_DIMENSION]: layDimensionFilter,
  [FT_SPINPERIODO]: layPeriodFilter,
  [FT_OPERANDO]: layOperand,
  [FT_OPERANDO_DIVISOR]: layOperand,
  [FT_GAUGE]: layGauge,
  [FT_ANF]: layTable,
  [FT_PHYS_TABLE]: layTable,
  [FT_MAP]: keepRound,
};

/**
 * Call it once the element's style has its new size, because the box is taken from there. Without
 * a frame, or with one that has no divOrig, nothing happens.
 */
export function adjustComponentChildren(
  id: string,
  frame: Pick<MovingObject, 'divOrig'> | null,
  change?: BoxChange,
): void {
  const divOrig = frame?.divOrig;
  if (divOrig) BY_TYPE[typeIn(id)]?.({ id, element: divOrig, box: styleBox(divOrig), change });
}

function fillFirstTable({ element, box }: Component): void {
  fill([element.querySelector('table')], box);
}

/**
 * The image is sized along with a table. Where there is no table it stays as it is.
 */
function fillLink({ element, box }: Component): void {
  const table = element.querySelector('table');
  if (table) fill([element.querySelector('img'), table], box);
}

/** The buttons stay at its right edge. */
function layOperand({ element, box }: Component): void {
  const label = element.querySelector('font');
  // The label ends at the right edge of the box: in a box 200 wide, one that starts at 30 gets 170
  // pixels.
  if (label) label.style.width = `${box.width - styleBox(label).left}px`;
  for (const button of element.querySelectorAll<HTMLElement>('img[id*="_B"]'))
    button.style.left = `${box.width - button.offsetWidth}px`;
}

/**
 * The longer side wins, so 150 by 180 becomes 180 by 180. This sizes the element itself, not its
 * children.
 */
function keepRound({ id, element, box }: Component): void {
  if (!isWheel(id)) return;
  const side = Math.max(box.width, box.height);
  fill([element], { width: side, height: side });
}
