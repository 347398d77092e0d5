/** The row of a node: the lines that lead to it, what opens it, its box, its pictures and its name. */
import { page } from '../../../../page';
import { escapeMarkup, specialhtmltochars } from '../../../common/markup';
import type { JovrelTreeNode } from '../node/node';
import { imagesMarkup, pictureMarkup } from './nodeImages';
import type { JovrelTree } from './tree';

/** Nodes that can be opened before they have children: opening them asks for these. */
const LAZY = /^(?:PER|PED|DBC|DIM_)/;

export function rowMarkup(tree: JovrelTree, node: JovrelTreeNode): string {
  const { type, image } = node;
  const parts = [
    indentation(tree, node),
    type === 'TitleTree' ? '' : expanderOrBranch(tree, node),
    tree.showCheckBox && node.isTickable() ? boxMarkup(tree, node) : '',
    image ? pictures(tree, node, image) : '',
    type === 'TitleTree' ? `<b title="${specialhtmltochars(node.name)}">${node.name}</b>` : labelMarkup(tree, node),
  ];
  const classes = `treeRow treeItem${tree.strClassName}`;
  return `<div id="tree_${tree.id}_row_${node.id}" class="${classes}" role="none">${parts.join('')}</div>`;
}

export function canOpen(tree: JovrelTree, { nodes, key, goForChildren }: JovrelTreeNode): boolean {
  return nodes.length > 0 || LAZY.test(key) || (tree.forDemand && goForChildren);
}

export function expanderImage(tree: JovrelTree, node: JovrelTreeNode): string {
  return node.state === 1 ? tree.openedImage : tree.closedImage;
}

/** The line that leads to a node without children. */
export function branchImage(tree: JovrelTree, node: JovrelTreeNode): string {
  if (!tree.displayLines) return tree.noImage;
  return node.isLast ? tree.lastImage : tree.middleImage;
}

function indentation(tree: JovrelTree, { level }: JovrelTreeNode): string {
  if (level < 2) return '';
  const line = tree.displayLines ? tree.verticalImage : tree.noImage;
  return lineMarkup(tree.noImage) + lineMarkup(line).repeat(level - 2);
}

function expanderOrBranch(tree: JovrelTree, node: JovrelTreeNode): string {
  if (canOpen(tree, node))
    return lineMarkup(expanderImage(tree, node), `id="tree_${tree.id}_image_${node.id}" class="treeLine treeExpander"`);
  if (!node.key.startsWith('FDBC')) return lineMarkup(node.childrenLoaded ? tree.emptyImage : branchImage(tree, node));
  const title = pictureMarkup('images/manufacturers.gif');
  if (!tree.allOptions) return title;
  const call = `(${tree.id},${node.id})`;
  const all = pictureMarkup('images/chkb_all.gif', page.ML[488], `checkAllChildrenOfParent${call}`);
  return title + all + pictureMarkup('images/chkb_none.gif', page.ML[489], `uncheckChildrenOfParent${call}`);
}

function lineMarkup(image: string, attributes = 'class="treeLine"'): string {
  return `<img ${attributes} src="${escapeMarkup(image)}" alt="" height="20">`;
}

function boxMarkup(tree: JovrelTree, { id, checked_value }: JovrelTreeNode): string {
  const name = `aria-labelledby="tree_${tree.id}_node_${id}"`;
  return `<input type="checkbox" id="CHECK${id}" tabindex="-1" ${name}${checked_value ? ' checked' : ''}>`;
}

function pictures(tree: JovrelTree, node: JovrelTreeNode, image: string): string {
  if (!tree.showCheckBox) return pictureMarkup(image);
  if (node.type === 'Multiple') return pictureMarkup(image, 'Clear', `uncheckChildrenOf(${tree.id},${node.id})`);
  return imagesMarkup(tree.id, node);
}

function labelMarkup(tree: JovrelTree, node: JovrelTreeNode): string {
  const { id, name, href, target, level, itemRestricted } = node;
  const opens = canOpen(tree, node) ? ` aria-expanded="${node.state === 1}"` : '';
  const ticks = node.isTickable() ? ` aria-checked="${node.checked_value}"` : '';
  const attributes = [
    `id="tree_${tree.id}_node_${id}" class="treeLabel${itemRestricted ? ' restricted' : ''}"`,
    `title="${specialhtmltochars(node.tooltip ?? name)}" role="treeitem" tabindex="-1" aria-level="${level}"${opens}${ticks}`,
  ].join(' ');
  if (!href) return `<span ${attributes}>${name}</span>`;
  return `<a ${attributes} href="${escapeMarkup(href)}" target="${escapeMarkup(target)}">${name}</a>`;
}
