import type { PointerMove } from '../../../common/dragging/pointer';
import type { JovrelTreeNode } from '../node/node';
import { nodeOf } from './elementNodes';
import type { JovrelTree } from './tree';

/** One name of a tree is selected: the one that was pressed last, or that the page has marked. */
export const selection = {
  /** A press on a name selects it. */
  handleMouseDown(this: JovrelTree, event: PointerMove | KeyboardEvent | null, label: HTMLElement | null): void {
    if (this.isDisabled || !label) return;
    if (label !== this.selectedElement) {
      if (this.selectedElement) mark(this.selectedElement, false);
      this.selectedElement = label;
      mark(label, true);
    }
    if (event) label.focus();
    else {
      // A name that the page marks takes no keys away from where somebody types.
      this.moveTabStop(label);
      if (label.checkVisibility({ visibilityProperty: true })) label.scrollIntoView({ block: 'nearest' });
    }
  },

  /** Letting go of the name is the click. */
  handleMouseUp(this: JovrelTree, event: PointerMove | KeyboardEvent, label: HTMLElement): void {
    const node = nodeOf(this, label);
    if (!this.isDisabled && node) this.clickFunction?.(node, event);
  },

  selectNode(this: JovrelTree, { label }: JovrelTreeNode): void {
    if (label) this.handleMouseDown(null, label);
  },

  /** The tab key leads to one name of the tree, and from there to the buttons beside it. */
  moveTabStop(this: JovrelTree, label: HTMLElement): void {
    if (label === this.tabStop) return;
    for (const [name, tabIndex] of [
      [this.tabStop, -1],
      [label, 0],
    ] as const)
      for (const element of name?.closest('.treeRow')?.querySelectorAll<HTMLElement>('[tabindex]') ?? [])
        if (element.localName !== 'input') element.tabIndex = tabIndex;
    this.tabStop = label;
  },
};

function mark(label: HTMLElement, isSelected: boolean): void {
  label.setAttribute('aria-selected', String(isSelected));
  label.closest('.treeRow')?.classList.toggle('selected', isSelected);
}
