import { page } from '../../../../page';
import { addOperations } from '../../../common/operations';
import type { Joined } from '../../../table/model/joined';
import type { JovrelTreeNode } from '../node/node';
import type { TreeNodeRow } from '../node/nodeRow';
import { periodBranches } from '../periods/periodBranches';
import '../settings';
import { asking } from '../branches/asking';
import { cubeParts } from '../branches/cubeParts';
import { dimensionMembers } from '../branches/dimensionMembers';
import { hierarchyLevels } from '../branches/hierarchyLevels';
import { placeholders } from '../branches/placeholders';
import { automaticSize } from './automaticSize';
import { drags } from './drags';
import { filterTerms } from './filterTerms';
import { filterTicks } from './filterTicks';
import { forServerPages } from './forServerPages';
import { levelTitles } from './levelTitles';
import { loaderPage } from './loaderPage';
import { opening } from './opening';
import { registration } from './registration';
import { selection } from './selection';
import { showing } from './showing';
import { tickedValues } from './tickedValues';
import { ticks } from './ticks';
import { containerOf } from './treeContainer';

declare module '../../../../page' {
  interface PageState {
    /** The page's trees. Each has its position here as its id. */
    jovrelTrees: JovrelTree[];
  }
}
page.jovrelTrees ??= [];

/** Rooms above, and the features beside this folder, add theirs with `addOperations`. */
const operations = [
  registration, // rows become nodes, which are found again
  showing, // rows in the page
  opening, // branches
  asking, // for children that are not there yet
  placeholders, // in their place
  cubeParts, // when they come: those of cubes
  dimensionMembers, // of dimensions
  hierarchyLevels, // of members in hierarchies
  periodBranches, // of periods: the page makes these itself
  loaderPage, // and of trees that have a loader page of their own
  selection, // of one name, and clicks on it
  drags, // that begin on a name
  ticks, // boxes, and the pictures and buttons that tick many at once
  tickedValues, // what is ticked, for drops and filters
  filterTerms, // the same for members of hierarchies
  filterTicks, // and back again
  levelTitles, // hidden and shown
  automaticSize, // with what shows
  forServerPages, // which alone call these
] as const;

/**
 * A tree: dashboards, cubes and their parts, analyses. It takes its place in the page where it is made, while the page
 * loads, and `drawTree` fills it. Branches can be opened before their children are known: they are asked for then.
 */
export interface JovrelTree extends Joined<typeof operations> {}
export class JovrelTree {
  readonly id = page.jovrelTrees.length;
  readonly div: HTMLElement;
  nodes: JovrelTreeNode[] = []; // at the top
  readonly allNodes: (JovrelTreeNode | undefined)[] = []; // by id
  nodeConsecutive = 1; // the next node's id
  nodeWaiting: JovrelTreeNode | null = null; // its children are on their way from the loader page
  selectedElement: HTMLElement | null = null; // the name that is selected
  tabStop: HTMLElement | null = null; // the name that the tab key leads to

  // What its page may set before it is drawn
  showCheckBox = true;
  doDrag = false; // names can be dragged
  dragAndDropDocument: Window = window; // the page whose drop zones they reach
  clickFunction: ((node: JovrelTreeNode, event: UIEvent) => unknown) | null = null;
  openFunction: ((node: JovrelTreeNode) => void) | null = null; // after somebody has opened or closed it
  dragFunction: ((node: JovrelTreeNode) => string | undefined) | null = null; // what a drag carries, if anything
  dropMissedFunction: (() => void) | null = null; // after a drag that nothing took
  displayLines = false; // between the levels
  allOptions = false; // titles of levels have buttons that tick all or none
  porc100 = false; // rows are as wide as the tree
  strClassName = ''; // "AppDash" for the form that a finger needs
  closedImage = 'images/imgClosed.gif';
  openedImage = 'images/imgOpened.gif';
  emptyImage = 'images/emptyNode.gif'; // for nodes that are known to have no children
  verticalImage = 'images/verticalLine.gif';
  noImage = 'images/noImage.gif';
  middleImage = 'images/middleNode.gif';
  lastImage = 'images/lastNode.gif';

  // Its colours, where they are not those of the style sheet
  nodeBackgroundColor?: string | undefined;
  nodeColor?: string | undefined;
  nodeOverBackgroundColor?: string | undefined;
  nodeOverColor?: string | undefined;
  nodeSelectionBackColor?: string | undefined;
  nodeSelectionColor?: string | undefined;
  nodeRestrictedColor?: string | undefined; // of "All" and "Except"

  constructor(
    readonly name: string,
    left: number,
    top: number,
    width: number,
    height: number,
    readonly forDemand: boolean, // some children come from the loader page
    readonly fillFunction: () => readonly TreeNodeRow[],
    readonly urlUpdater: string | null = null, // its address
    scrollsSideways = true,
    readonly paddingLeft?: number, // of each level, in pixels
  ) {
    this.div = containerOf(this, { left, top, width, height }, scrollsSideways);
    page.jovrelTrees.push(this);
  }

  /** The page disables a tree by the property of its area. */
  get isDisabled(): boolean {
    return Boolean(Reflect.get(this.div, 'disabled'));
  }
}

addOperations(JovrelTree, ...operations);
