import { page } from '../../../../page';
import { GetElementWithId } from '../../../common/elements';
import { parentPage } from '../../../common/windows/parentPage';
import type { JovrelTree } from './tree';

/** Trees in small frames of their own, which grow and shrink with what shows. */
export const automaticSize = {
  autoResize(this: JovrelTree): void {
    const { style } = this.div;
    style.width = style.height = 'auto';
    const { scrollWidth, scrollHeight } = this.div;
    const width = sizeFor(scrollWidth, page.nTreeMinWidth);
    const height = sizeFor(scrollHeight, page.nTreeMinHeight);
    style.width = `${width}px`;
    style.height = `${height}px`;
    const toolbar = GetElementWithId('Toolbar_Dims_Filter');
    if (toolbar) toolbar.style.width = style.width;
    const frame = parentPage()?.document.getElementById(window.name);
    if (!frame || parent === window) return;
    frame.style.height = `${height + 20 + page.nWidthDes}px`;
    frame.style.width = `${width + page.nHeightDes}px`;
  },
};

function sizeFor(content: number, least: number): number {
  return content < least ? least : content + page.nAddSizeScroll;
}
