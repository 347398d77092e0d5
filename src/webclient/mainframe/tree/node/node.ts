import { addOperations } from '../../../common/operations';
import type { Joined } from '../../../table/model/joined';
import { hidesLevelTitles } from '../settings';
import { dragValues } from './dragValues';
import { forServerPages } from './forServerPages';
import { type NodeType, SEPARATOR, type TreeNodeRow } from './nodeRow';
import { ancestry, isCheckType } from './relations';
import { ticking } from './ticking';

const operations = [
  ticking, // which ticks follow from others
  dragValues, // what is ticked, as a value for drops and filters
  forServerPages, // which alone call these
] as const;

/** A node of a tree. */
export interface JovrelTreeNode extends Joined<typeof operations> {}
export class JovrelTreeNode {
  readonly className = 'JovrelTreeNode';
  id = 0; // its number in the tree, from 1
  state: 0 | 1; // 1 open
  readonly type: NodeType;
  name: string; // markup
  dragValue: string | null;
  image: string | null;
  goForChildren: boolean; // the tree's loader page has its children
  key: string; // tells what kind of thing it stands for
  gadgetInf: string; // period key, date and filter, joined by "|"

  nodes: JovrelTreeNode[] = [];
  parent: JovrelTreeNode | null = null;
  level = 1;
  isLast = false;
  childrenLoaded = false; // all its children are known, even if there are none

  full: 0 | 1 = 0; // 1 once the children that were asked for are there
  hasNewerRequest = false; // the next reply is to an older request for them
  waitForLateReply = 0; // a timer
  tooltip: string | null = null; // its name, unless another text stands here
  searchText = ''; // what those are to have in their descriptions
  followUp = ''; // the function that the reply calls in the end
  removed_child: 0 | 1; // 1 hidden, with all below it
  readonly itemRestricted: boolean; // "All" and "Except" in a list of members
  checked_value = false;
  table: HTMLElement | null = null; // its row, from the first time that it shows
  href = ''; // where its label leads
  target = ''; // and the window for it

  constructor([state, type, name, dragValue, image, goForChildren, , key, gadgetInf]: TreeNodeRow) {
    this.state = state;
    this.type = type;
    this.name = name;
    this.dragValue = dragValue;
    this.image = image;
    this.goForChildren = Boolean(goForChildren);
    this.key = key ?? '';
    this.gadgetInf = gadgetInf || '4||';
    this.removed_child = this.key.startsWith('FDBC') && hidesLevelTitles() ? 1 : 0;
    this.itemRestricted =
      (this.key.includes('|All') && dragValue?.includes(`${SEPARATOR}XWSREMOVE`)) ||
      (this.key.includes('|Except') && dragValue?.includes(`${SEPARATOR}[EXCEPT]`)) ||
      false;
  }

  /** The check box, while the row has one. */
  get box(): HTMLInputElement | null {
    return this.table?.querySelector('input') ?? null;
  }

  /** The element with the name. */
  get label(): HTMLElement | null {
    return this.table?.querySelector<HTMLElement>('.treeLabel') ?? null;
  }

  addChild(node: JovrelTreeNode): void {
    this.nodes.push(node);
    node.parent = this;
    node.level = this.level + 1;
  }

  addNodes(nodes: readonly JovrelTreeNode[]): void {
    for (const node of nodes) this.addChild(node);
  }

  /** Nodes get their children before they get a parent: this puts the levels below a node right. */
  updateChildrenLevel(): void {
    for (const node of this.nodes) {
      node.level = this.level + 1;
      node.updateChildrenLevel();
    }
  }

  getNodeWithName(name: string): JovrelTreeNode | null {
    return this.nodes.find((node) => node.name === name) ?? null;
  }

  getNodeWithValue(value: string): JovrelTreeNode | null {
    return this.nodes.find((node) => node.dragValue === value) ?? null;
  }

  isMultiple(): boolean {
    return ancestry(this).some(({ type }) => type === 'Multiple');
  }

  isTickable(): boolean {
    return isCheckType(this) || (this.type === 'Drag' && this.isMultiple());
  }
}

addOperations(JovrelTreeNode, ...operations);
