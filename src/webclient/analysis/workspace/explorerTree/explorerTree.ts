/**
 * The tree of the explorer beside an analysis. Its items have texts as ids, which also tell what they stand for: the
 * value that an item carries when it is dragged is its id, with commas in the place of `_XWCOMMA_`.
 */
import type { JovrelTreeNode } from '../../../mainframe/tree/node/node';
import { nodeRow, type TreeNodeRow } from '../../../mainframe/tree/node/nodeRow';
import { tick } from '../../../mainframe/tree/node/ticking';
import { addressOnly } from '../../../mainframe/tree/widget/nodeImages';
import { JovrelTree } from '../../../mainframe/tree/widget/tree';

/** An item as the server's page describes it. */
export interface ExplorerItem {
  id: string;
  /** Markup: a text from the data comes escaped. */
  text: string;
  /** The addresses of its picture: without items below it, open, and closed. The first serves for all. */
  im0?: string;
  im1?: string;
  im2?: string;
  /** "1": there is no box to tick. */
  nocheckbox?: string;
  tooltip?: string;
  item?: readonly ExplorerItem[];
}

/** The pictures are named as seen from three folders further down. */
const PICTURE_FOLDER = '../../../';
const NO_PICTURE = 'images/transparent.gif';

const ALL = '_XWSep_XWSREMOVE';
const EXCEPT = '_XWSep_[EXCEPT]';

export class ExplorerTree {
  readonly widget: JovrelTree;
  /** The ids of the items that are dragged together. */
  selected: readonly string[] = [];
  /** What the server has told of the values below items, as it came. */
  readonly replies = new Map<string, string>();
  private readonly nodes = new Map<string, JovrelTreeNode>();

  constructor(items: readonly ExplorerItem[]) {
    this.widget = new JovrelTree('explorer', 0, 0, 0, 0, false, () => items.map(rowOf));
    Object.assign(this.widget.div.style, { position: '', width: '100%', height: '100%' });
    this.widget.nodeRestrictedColor = '#004080'; // "Except"
    this.widget.drawTree();
    this.adopt(items, this.widget.nodes);
  }

  nodeWith(id: string): JovrelTreeNode | undefined {
    return this.nodes.get(id);
  }

  has(id: string): boolean {
    return this.nodes.has(id);
  }

  /** None for the items at the top. */
  parentOf(id: string): string | undefined {
    return this.nodes.get(id)?.parent?.dragValue ?? undefined;
  }

  /** In the order in which they show. */
  childrenOf(id: string): string[] {
    return this.nodes.get(id)?.nodes.map(idOf) ?? [];
  }

  /** Whether its children are there, and not only a placeholder for them. */
  isFilled(id: string): boolean {
    return this.nodes.get(id)?.full === 1;
  }
  setFilled(id: string, isFilled = true): void {
    const node = this.nodes.get(id);
    if (node) node.full = isFilled ? 1 : 0;
  }

  /** Puts these items below another one, behind those that are there or in their place. */
  add(parentId: string, items: readonly ExplorerItem[]): void {
    this.changeBelow(parentId, (parent) => {
      const last = parent.nodes.at(-1);
      if (last) last.isLast = false;
      const nodes = this.widget.registerNodes(items.map(rowOf));
      parent.addNodes(nodes);
      parent.updateChildrenLevel();
      this.adopt(items, nodes);
    });
  }
  replaceChildren(parentId: string, items: readonly ExplorerItem[]): void {
    this.changeBelow(parentId, (parent) => {
      this.forget(parent.nodes);
      parent.nodes = [];
    });
    this.add(parentId, items);
  }

  isOpen(id: string): boolean {
    return this.nodes.get(id)?.state === 1;
  }
  /** As if somebody had done so: who brings the items below it is asked for them. */
  open(id: string): void {
    const node = this.nodes.get(id);
    if (node?.state === 0 && node.nodes.length > 0) this.widget.updateTree(node.id);
  }

  /** What is open in sight, from above. */
  openItems(): string[] {
    return openOf(this.widget.nodes);
  }

  /** The row of an item that has been in sight. */
  rowOf(id: string): HTMLElement | null {
    return this.nodes.get(id)?.table ?? null;
  }

  /** The ticked items among those below this one, on all levels. */
  tickedBelow(id: string | undefined): string[] {
    const parent = id === undefined ? undefined : this.nodes.get(id);
    return allOf(parent?.nodes ?? this.widget.nodes)
      .filter(({ checked_value }) => checked_value)
      .map(idOf);
  }
  setTicked(ids: readonly string[], isTicked: boolean): void {
    for (const id of ids) {
      const node = this.nodes.get(id);
      if (node) tick(node, isTicked);
    }
  }

  /** What shows below an open item is painted anew. */
  private changeBelow(id: string, change: (node: JovrelTreeNode) => void): void {
    const node = this.nodes.get(id);
    if (!node) return;
    const isOpen = node.state === 1;
    if (isOpen) this.widget.toggle(node);
    change(node);
    if (isOpen) this.widget.toggle(node);
  }

  private adopt(items: readonly ExplorerItem[], nodes: readonly JovrelTreeNode[]): void {
    for (const [place, item] of items.entries()) {
      const node = nodes[place];
      if (!node) continue;
      node.tooltip = item.tooltip ?? '';
      this.nodes.set(item.id, node);
      this.adopt(item.item ?? [], node.nodes);
    }
  }

  private forget(nodes: readonly JovrelTreeNode[]): void {
    for (const node of allOf(nodes)) {
      this.nodes.delete(idOf(node));
      this.widget.allNodes[node.id] = undefined;
    }
  }
}

export function idOf({ dragValue }: JovrelTreeNode): string {
  return dragValue ?? '';
}

function rowOf({ id, text, im0, nocheckbox, item }: ExplorerItem): TreeNodeRow {
  const image = im0?.replace(PICTURE_FOLDER, '');
  return nodeRow({
    type: nocheckbox === '1' ? 'NoDrag' : id.endsWith(ALL) ? 'CheckAll' : 'CheckBox',
    name: text,
    dragValue: id,
    ...(image && image !== NO_PICTURE && { image: addressOnly(image) }),
    ...(item && { children: item.map(rowOf) }),
    key: id.endsWith(EXCEPT) ? '|Except' : '',
  });
}

function openOf(nodes: readonly JovrelTreeNode[]): string[] {
  return nodes.flatMap((node) => (node.state === 1 ? [idOf(node), ...openOf(node.nodes)] : []));
}

function allOf(nodes: readonly JovrelTreeNode[]): JovrelTreeNode[] {
  return nodes.flatMap((node) => [node, ...allOf(node.nodes)]);
}
