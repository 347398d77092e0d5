/** The star beside dashboards, analyses and reports: a click makes a favourite of them, or ends that. */
import { page } from '../../../../page';
import { addActions } from '../../../common/actions/allowedCalls';
import { tellAround } from '../../../common/dialogs/tell';
import { postIntoFrame } from '../../../common/requests/framePosts';
import { hiddenFrame } from '../../../common/requests/hiddenFrames';
import { numberOfStage, stagePage } from '../../../common/requests/stagePages';
import type { Key } from '../../../data/catalogue/cubes';
import { isSet } from '../../../data/stageState/tableSettings';
import type { JovrelTreeNode } from '../../tree/node/node';
import { formBesideStage, mainPage, stageWith } from '../neighbours';
import { TREES } from '../treePlaces';
import { fillFavList } from './list';

/** By the beginning of a node's drag value: what the server calls the kind, and the list of its favourites. */
const KINDS = {
  'STA,': { itemType: -1, list: 'aKeysFAVSxUSR' },
  ARS_: { itemType: 1, list: 'aKeysFAVSxUSRARS' },
  EAS_: { itemType: 2, list: 'aKeysFAVSxUSREAS' },
} as const;
type Kind = keyof typeof KINDS;

/** Gives the star of each dashboard, analysis or report of the kind, as a picture of its node. */
export function starsOf(kind: Kind): (key: Key) => string {
  const favourites = new Set(favouritesOf(kind));
  return (key) => starPicture(favourites.has(Number(key)));
}

addActions({ ProcessFAVS });

/** The reply shows the new star: see `updateTreeNode`. */
export function ProcessFAVS(_event: Event, treeId: number, nodeId: number): void {
  const { dragValue } = page.jovrelTrees[treeId]?.detectNode_withId(nodeId) ?? {};
  const kind = dragValue?.slice(0, 4) as Kind | undefined;
  if (!dragValue || !kind || !(kind in KINDS)) return;
  const key = kind === 'STA,' ? numberOfStage(dragValue) : Number.parseInt(dragValue.slice(4), 10);
  const sign = favouritesOf(kind).includes(key) ? '-' : ''; // takes it off the list
  const item = `itemtype=${KINDS[kind].itemType}&stagekey=${sign}${key}&TreeId=${treeId}&NodeId=${nodeId}`;
  postBesideStage(`toggleFav.php?${item}`);
}

/** The dashboard gets the new lists, too. Where another page of the server stands in its place, the explorer asks. */
function postBesideStage(request: string): void {
  const stage = stageWith('postIntoUpdateFrame');
  if (stage) stage.postIntoUpdateFrame(stage.jsDir + request, { expects: 'change' });
  else postIntoFrame(formBesideStage(), hiddenFrame('favourites'), request, { expects: 'change', failed: tellAround });
}

/** The server has changed the person's favourites. Its replies also write a flag as a text. */
export function updateTreeNode(treeId: Key, nodeId: Key, favourite: boolean | Key): void {
  const node = page.jovrelTrees[Number(treeId)]?.detectNode_withId(nodeId);
  if (!node?.dragValue) return;
  const isFavourite = isSet(favourite);
  showStar(node, isFavourite);
  fillFavList();
  if (!node.dragValue.startsWith('STA,')) return;
  stageWith('showFavouriteButton')?.showFavouriteButton(numberOfStage(node.dragValue), isFavourite);
}

/** The same after a dashboard has asked for it itself, without knowing its node. Not all have a star. */
export function showStageFavourite(stage: Key, isFavourite: boolean): void {
  const groups = page.jovrelTrees[TREES.dashboards]?.nodes ?? [];
  for (const group of groups) {
    const node = group.getNodeWithValue(`STA,${stagePage(stage)}`);
    if (node?.image) showStar(node, isFavourite);
  }
  fillFavList();
}

function showStar(node: JovrelTreeNode, isFavourite: boolean): void {
  node.image = starPicture(isFavourite);
  const picture = node.table?.querySelector<HTMLImageElement>('img[src*="images/star"]');
  const title = page.ML[isFavourite ? 'unsetasfav' : 'setasfav'] ?? '';
  if (picture) Object.assign(picture, { src: starAddress(isFavourite), alt: title, title });
}

function favouritesOf(kind: Kind): number[] {
  return (mainPage()?.[KINDS[kind].list] ?? []).map(Number);
}

function starPicture(isFavourite: boolean): string {
  return `${starAddress(isFavourite)}|setasfav|ProcessFAVS`;
}

function starAddress(isFavourite: boolean): string {
  return `images/star${isFavourite ? 'sel' : 'empty'}${page.nTempt}.png`;
}
