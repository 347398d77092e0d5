/**
 * The pictures of a node, written as a text: addresses joined by `_XWSep_`, each alone or followed by a title, an action
 * and its argument: `images/add.gif|126|TreeAddIndicator`. The title is the number or the name of a text. The action
 * gets the event, the tree's and the node's ids, and the argument; each room adds its own with `addActions`.
 */
import { page } from '../../../../page';
import { quoted } from '../../../common/actions/callText';
import { actionAttributes } from '../../../common/actions/painted';
import { escapeMarkup } from '../../../common/markup';
import type { JovrelTreeNode } from '../node/node';
import { SEPARATOR } from '../node/nodeRow';

export function imagesMarkup(treeId: number, { id, image }: JovrelTreeNode): string {
  return (image ?? '')
    .split(SEPARATOR)
    .map((text) => imageMarkup(text, treeId, id))
    .join('');
}

function imageMarkup(text: string, treeId: number, nodeId: number): string {
  const [address = '', titleKey, action, argument] = text.split('|');
  const title = titleKey ? (page.ML[titleKey] ?? '') : '';
  const call = [`event,${treeId},${nodeId}`, ...(argument ? [quoted(argument)] : [])].join(',');
  return pictureMarkup(address, title, action ? `${action}(${call})` : undefined);
}

/** A picture beside a node; with an action, a button. */
export function pictureMarkup(address: string, title = '', action?: string): string {
  const tooltip = title ? ` title="${escapeMarkup(title)}"` : '';
  const button = action ? ` role="button" tabindex="-1"${actionAttributes(action)}` : '';
  return `<img src="${escapeMarkup(address)}" alt="${escapeMarkup(title)}" height="16"${tooltip}${button}>`;
}
