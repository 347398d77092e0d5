/** The menus in which columns are added to a table, its settings changed, and hidden columns shown. */
import { page, pageWith, type StagePage } from '../../../../page';
import { call } from '../../../common/attempt';
import { FT_ANF, FT_PHYS_TABLE } from '../../../common/components/componentTypes';
import { getFT_Component } from '../../../common/components/designedIds';
import { entriesIn } from '../../../common/menus/entries';
import { openAboveToolbar } from '../../chartMenus/openAboveToolbar';
import { removeChild_oDivTB } from '../toolbar';

const builders = {
  MenuTableAdd: 'getAddMenu',
  MenuTableProps: 'getPropsMenu',
  MenuTablePropsGrp: 'getPropsMenu',
  MenuTableShowColumn: 'getShowColMenu',
} as const;

/** The entries come from the designer, which also carries out what is chosen. */
export function MenuTable(event: MouseEvent, tableElement: string, word: keyof typeof builders): void {
  const component = getFT_Component(tableElement);
  const type = Number.parseInt(component, 10);
  page.oComponentMenuSet = page.oComponentMenu;
  const keys: unknown[] = [];
  const labels: unknown[] = [''];
  const name = builders[word];
  const designer = pageWith<StagePage>(window, name);
  if (type === FT_ANF || type === FT_PHYS_TABLE) designer?.[name]?.(keys, labels, 0, type, component, word);
  removeChild_oDivTB();
  openAboveToolbar(event, entriesIn(keys, labels), (key) => call(window, { setWDMenuComp: [key] }));
}
