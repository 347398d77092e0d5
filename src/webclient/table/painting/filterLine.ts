import type { StagePage } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { plainText } from '../../common/markup';
import type { cJovrelTable } from '../model/table';

export const filterLine = {
  /** Shows or hides what an analysis is filtered by, in a line below its toolbar. */
  _paintDivFilter(this: cJovrelTable): void {
    const display = this.bShowFilter ? 'inline' : 'none';
    const known = GetElementWithId('DivFilter');
    if (known) known.style.display = display;
    const toolbar = GetElementWithId('backtool');
    if (known || !toolbar) return;
    const line = document.createElement('div');
    line.id = 'DivFilter';
    line.style.cssText = `overflow-wrap:break-word; color:navy; font:bold 12px Arial; display:${display}`;
    if (this.bShowFilterDims) Object.assign(line.style, { position: 'absolute', top: `${this.nTop}px` });
    line.innerHTML = this.sFilterDIVEAS; // the server has written it as markup
    if (!(window as unknown as StagePage).bNewEas) line.title = plainText(this.sFilterDIVEAS);
    toolbar.after(line);
  },
};
