/** How wide the tree is. The page of frames keeps that while the tree's page loads again. */
import { page } from '../../../page';
import { LINE_WIDTH, splitter } from '../../mainframe/tree/around/splitter';
import '../../mainframe/tree/widget/tree';
import { frames } from '../toolbar/pagesAround';

const LEAST_WIDTH = 151;

export const { setPos, getPos, unsetPos } = splitter({
  limit: (width) => (width < LEAST_WIDTH ? LEAST_WIDTH + LINE_WIDTH : width),
  resize(width, barWidth) {
    if (barWidth === LINE_WIDTH) setWResize(width, width, barWidth);
    else setWResize(width + barWidth - LINE_WIDTH, width + barWidth, barWidth); // a held bar has room of its own
  },
});

/** Sets the width of the tree, and that of its frame. The bar lies over the tree's right edge. */
export function setWResize(width: number, frameWidth: number, barWidth: number): void {
  setWidths(frameWidth, width, width - barWidth);
  frames?.Redim_Tree(frameWidth);
}

/** The width with which the page of frames shows the tree. */
export function redim_onload(): void {
  const frameWidth = frames?.nTreeWidth ?? 0;
  const width = Math.max(0, frameWidth - LINE_WIDTH);
  setWidths(frameWidth, width, width);
}

function setWidths(bodyWidth: number, treeWidth: number, barLeft: number): void {
  document.body.style.width = `${bodyWidth}px`;
  const parts = [...['treeView', 'Toolbar'].map((id) => document.getElementById(id)), page.jovrelTrees[0]?.div];
  for (const part of parts) if (part) part.style.width = `${treeWidth}px`;
  const bar = document.getElementById('splitterBar');
  if (bar) bar.style.left = `${barLeft}px`;
}
