/** In the designer no menu opens: the main page shows a page about what was clicked. */
import { pageWith, type WorkspacePage } from '../../../page';
import { parentPage } from '../../common/windows/parentPage';
import type { Key } from '../../data/catalogue/cubes';
import { designedComponent } from '../../stage/tableCommands/designedComponent';
import { NFT_Indicator } from '../../table/model/codes';
import type { MenuTarget } from '../menuTarget';
import { indicatorOf } from '../tableContents';

export function showColumnProperties(target: MenuTarget): void {
  const indicator = target.type === NFT_Indicator ? `&nInd=${indicatorOf(target) ?? ''}` : '';
  show(target, `nCol=${target.id}${indicator}`);
}

/** Rows that show an indicator tell which. */
export function showRowProperties(target: MenuTarget, indicator?: Key): void {
  const query = `nRow=${target.id}${indicator === undefined ? '' : `&nInd=${indicator}`}`;
  show({ ...target, type: -target.type }, query);
}

function show({ type, id, tableId }: MenuTarget, query: string): void {
  const [kind = '', number = ''] = designedComponent(tableId).split('_');
  pageWith<WorkspacePage>(parentPage(), 'showPropsLayout')?.showPropsLayout(kind, number, [type, id, tableId, query]);
}
