/** Each analysis comes with a page of its own: whoever works in the open panel finds it again there. */
import { page } from '../../../../page';
import { analysisTable } from '../../../table/model/tablesOfPage';
import { frameSet } from '../../page/frameSet';
import '../../page/singlePageValues';
import { type PanelRequest, showEasPropsLayout } from './showing';

declare module '../../../../page' {
  interface PageState {
    /** What the open panel showed when the next analysis was asked for. */
    panelState?: PanelRequest | undefined;
  }
}

export function keepPanel(): void {
  const { cellEasProps: panel } = page;
  const around = frameSet();
  if (!panel || !around) return;
  const { comptype = '', nType, nColumnId } = panel as unknown as PanelRequest;
  around.panelState = panel.isCollapsed() ? undefined : { comptype, nType, nColumnId };
}

/** The column may be gone: then the panel shows the table. Another one may have its id, and that be of another type. */
export function restorePanel(): void {
  const { comptype, nColumnId = '' } = frameSet()?.panelState ?? {};
  if (comptype === undefined || !page.cellEasProps) return;
  const column = analysisTable()?.aColumns[nColumnId];
  if (column) page.nColAction = nColumnId;
  showEasPropsLayout(comptype, column?.nType ?? '', column ? nColumnId : '');
  page.cellEasProps.expand();
}
