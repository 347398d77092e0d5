import type { MainPage, StagePage } from '../../../../page';
import { pageWith } from '../../../../page';
import type { PointerMove } from '../../../common/dragging/pointer';
import { plainText } from '../../../common/markup';
import { readablePage } from '../../../common/windows/otherPages';
import type { JovrelTreeNode } from '../node/node';
import { SEPARATOR } from '../node/nodeRow';
import { ancestry, groupOf } from '../node/relations';
import { nodeOf } from './elementNodes';
import { memberFilter } from './filterTerms';
import type { JovrelTree } from './tree';

/** Drags that begin on a name. Each press makes a source of its own, which carries what is ticked at that moment. */
export const drags = {
  handleDragStart(this: JovrelTree, _event: PointerMove, label: HTMLElement): void {
    const node = nodeOf(this, label);
    const host = pageWith<MainPage>(this.dragAndDropDocument, 'DragEvent');
    if (this.isDisabled || !this.doDrag || !node || !host) return;
    const { dragFunction } = this;
    if (dragFunction) {
      const source = new host.DragEvent(label.id, '', this.getLabelDrag(node), null, document);
      source.valueAtStart = () => dragFunction(node);
      source.dropMissed = this.dropMissedFunction;
      return;
    }
    const value = draggedValue(this, node);
    if (value === undefined) return;
    const source = new host.DragEvent(label.id, value, this.getLabelDrag(node), null, document);
    source.ownValue = node.dragValue ?? value;
    source.untick = () => this.unchek_all();
    forgetToolbarDrag();
  },

  getLabelDrag({ name }: JovrelTreeNode): string {
    return plainText(name);
  },
};

/** Nothing for what can't be dragged. */
function draggedValue(tree: JovrelTree, node: JovrelTreeNode): string | undefined {
  const { type, key, parent } = node;
  const own = node.dragValue ?? '';
  if (type === 'CheckBox' && key === 'DIM_WC') {
    const dimensions = ancestry(node).find((above) => above.key === 'DIMEAS');
    return node.getDragValueDims(dimensions?.nodes ?? [], true) || own;
  }
  if (type === 'Drag' && !node.isTickable()) return own; // "Current" stands beside dates that may be ticked
  const carriesSiblings =
    type === 'Drag' ||
    (type === 'CheckAll' && parent?.type === 'CheckBox') ||
    (type === 'CheckBox' && (parent?.type === 'Drag' || key === 'IND_' || parent?.key === 'DIM_WC'));
  if (carriesSiblings) return node.getDragValueWith();
  if (type === 'CheckDrag' || type === 'CheckAll') {
    const isAll = key.includes('|All') && own.includes(`${SEPARATOR}XWSREMOVE`);
    return isAll ? memberFilter(tree, []) : memberFilter(tree, groupOf(node)?.nodes ?? [], node);
  }
  if (type === 'CheckBox' && isPeriodDate(node)) {
    const dates = node.getDragValueWith(tree, true);
    return dates === own ? own : own + SEPARATOR + dates;
  }
  return undefined;
}

/** A date below a period of "Periods", or of "Duplicate Period". */
export function isPeriodDate({ type, key }: JovrelTreeNode): boolean {
  const [, kind = '', ...rest] = key.split('_');
  return type === 'CheckBox' && rest.length > 0 && /PE[RD]/.test(kind);
}

/** The toolbar of an analysis takes what is dropped for one of its own buttons, if one was dragged before. */
function forgetToolbarDrag(): void {
  const toolbar = readablePage(readablePage(parent)?.frames['frameeastoolbar' as never]);
  if (toolbar) Object.assign(toolbar satisfies StagePage, { bDeleteEAS: false, bMove: false, sMoveDate: '' });
}
