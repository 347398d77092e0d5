/**
 * The pictures of a node, written as a text: addresses joined by `_XWSep_`, each alone or followed by a title, an action
 * and its argument: `images/add.gif|126|TreeAddIndicator`. The title is the number or the name of a text. The action
 * gets the event, the tree's and the node's ids, and the argument. Each room adds its own with `addActions`; the server's
 * scripts may define more, so an address that comes from data goes through `addressOnly`.
 */
import { page } from '../../../../page';
import { addActions, runPageCalls } from '../../../common/actions/allowedCalls';
import { actionAttributes } from '../../../common/actions/painted';
import { escapeMarkup } from '../../../common/markup';
import type { JovrelTreeNode } from '../node/node';
import { SEPARATOR } from '../node/nodeRow';

export function imagesMarkup(treeId: number, { id, image }: JovrelTreeNode): string {
  return (image ?? '')
    .split(SEPARATOR)
    .map((text, place) => {
      const [address = '', titleKey, action] = text.split('|');
      const title = titleKey ? (page.ML[isFullStar(address, titleKey) ? 'unsetasfav' : titleKey] ?? '') : '';
      return pictureMarkup(address, title, action && `clickNodeImage(event,${treeId},${id},${place})`);
    })
    .join('');
}

/** Stars are all written with the same title, but a click on a full one ends the favourite. */
function isFullStar(address: string, titleKey: string): boolean {
  return titleKey === 'setasfav' && address.includes('images/starsel');
}

/** For a picture that comes from data: it can't name an action. */
export function addressOnly(address: string): string {
  return address.replaceAll('|', '%7C');
}

addActions({ clickNodeImage });

/** The page only tells which picture was clicked. What it does stands in its node. */
function clickNodeImage(event: Event, treeId: number, nodeId: number, place: number): void {
  const text = page.jovrelTrees[treeId]?.detectNode_withId(nodeId)?.image?.split(SEPARATOR)[place];
  const [, , name, argument] = text?.split('|') ?? [];
  if (!name) return;
  const values = [event, treeId, nodeId, ...(argument ? [argument] : [])].map((value) => () => value);
  runPageCalls([{ name, values, isLiteral: true }], { event });
}

/** A picture beside a node; with an action, a button. */
export function pictureMarkup(address: string, title = '', action?: string): string {
  const tooltip = title ? ` title="${escapeMarkup(title)}"` : '';
  const button = action ? ` role="button" tabindex="-1"${actionAttributes(action)}` : '';
  const name = title || (action ? page.ML[758] : ''); // what has no title opens a menu
  return `<img src="${escapeMarkup(address)}" alt="${escapeMarkup(name)}" height="16"${tooltip}${button}>`;
}
