/** How wide the tree is. The page of frames keeps that while the tree's page loads again. */
import { page } from '../../../page';
import { LINE_WIDTH, splitter } from '../../mainframe/tree/around/splitter';
import '../../mainframe/tree/widget/tree';
import { frames } from '../toolbar/neighbours';

const LEAST_WIDTH = 151;

export const { setPos, getPos, unsetPos } = splitter({
  limit: (width) => (width < LEAST_WIDTH ? LEAST_WIDTH + LINE_WIDTH : width),
  resize(width, barWidth) {
    setWidths(width + barWidth, barWidth);
    frames?.Redim_Tree(width + barWidth);
  },
});

/** The width with which the page of frames shows the tree. */
export function redim_onload(): void {
  setWidths(frames?.nTreeWidth ?? 0, LINE_WIDTH);
}

/** The bar lies over the right edge. */
function setWidths(frameWidth: number, barWidth: number): void {
  const width = Math.max(0, frameWidth - LINE_WIDTH);
  document.body.style.width = `${frameWidth}px`;
  const parts = [...['treeView', 'Toolbar'].map((id) => document.getElementById(id)), page.jovrelTrees[0]?.div];
  for (const part of parts) if (part) part.style.width = `${width}px`;
  const bar = document.getElementById('splitterBar');
  if (bar) bar.style.left = `${Math.max(0, frameWidth - barWidth)}px`;
}
