/** The toolbar of a table. The server writes which commands it offers. */

import { page } from '../../../page';
import { addActions } from '../../common/actions/allowedCalls';
import { getFT_Component, getID_Component } from '../../common/components/designedIds';
import { isSet } from '../../common/values/flags';
import '../../common/texts/table';
import { tableSetting } from '../../data/stageState/tableSettings';
import { Is_TD } from '../../table/model/ids';
import type { Button } from './buttons';
import { showBar } from './endedBar';
import { blockAt, getIDC } from './hovered';
import { mayShowToolbars, removeChild_oDivTB } from './toolbar';

addActions({ ShowTBTable });

/** What the server calls a picture, and the two that the button shows. */
const PICTURES: Readonly<Record<string, Button['pictures']>> = {
  'tb_new_eas.gif': ['toolbar_new_eas_0.png', 'toolbar_new_eas.png'],
  'tb_export_excel.gif': ['toolbar_exportar_0.png', 'toolbar_exportar.png'],
  'printbook.gif': ['toolbar_imprimir_0.png', 'toolbar_imprimir.png'],
  'toolbar_lapiz_chico.gif': ['toolbar_lapiz_0.png', 'toolbar_lapiz.png'],
  'toolbar_lapiz_chico_on.gif': ['toolbar_lapiz_on_0.png', 'toolbar_lapiz_on.png'],
  'tb_restore.gif': ['toolbar_restore_0.png', 'toolbar_restore.png'],
  'tb_restore_orig.gif': ['toolbar_restore_orig_0.png', 'toolbar_restore_orig.png'],
  'toolbar_guardar_chico.gif': ['toolbar_guardar_0.PNG', 'toolbar_guardar.png'],
  'tb_save_bd.gif': ['toolbar_guardar_bd_0.PNG', 'toolbar_guardar_bd.png'],
};
const NO_PICTURE: Button['pictures'] = ['transparent.gif', 'transparent.gif'];

const EXPLORER = 'toolbar_ver_menu_chico.gif'; // has a button of its own elsewhere
const SAVES_VALUES = 'tb_save_bd.gif';
const SEPARATOR = -1;

/** The first label is a title. Each other one belongs to the key one place before it: "Print_XWSep_printbook.gif". */
export function ShowTBTable(
  event: MouseEvent,
  _action: unknown,
  keys: readonly (string | number)[],
  labels: readonly string[],
): void {
  if (!mayShowToolbars()) return;
  const table = blockAt(event);
  if (!table) {
    removeChild_oDivTB();
    return;
  }
  if (page.oDivTB) return; // the pointer may cross this table on its way to the toolbar of another
  page.oComponentMenu = table;
  const component = getIDC(table.id);
  const tableId = getID_Component(page.bDesigner ? component : getFT_Component(component));
  page.LastMenuShowed = tableId;

  const commands = keys.flatMap((key, place) => {
    const [text = '', picture = ''] = labels[place + 1]?.split('_XWSep_') ?? [];
    return Number(key) === SEPARATOR || picture === EXPLORER ? [] : [{ key, text, picture }];
  });
  const buttons = commands.map(({ key, text, picture }): Button => {
    return { click: 'TDEAS', parameter: String(key), pictures: PICTURES[picture] ?? NO_PICTURE, text };
  });
  if (!commands.some(({ picture }) => picture === SAVES_VALUES)) buttons.push(...menuButtons(component));
  if (Is_TD(tableId) && isSet(tableSetting(tableId, 'exchangedColumns'))) buttons.push(columnButton(component));
  const slide = table.parentElement;
  const isOnSlide = table.hasAttribute('data-slide') || slide?.classList.contains('swiper-slide');
  showBar(table, buttons, 0, isOnSlide && slide ? slide : document.body);
}

function menuButtons(parameter: string): Button[] {
  const { 101: properties, 157: add } = page.ML;
  return [
    {
      click: 'MenuTableAdd',
      parameter,
      pictures: ['toolbar_calculada_dimension_0.png', 'toolbar_calculada_dimension.png'],
      text: add,
    },
    {
      click: 'MenuTableProps',
      parameter,
      pictures: ['toolbar_doctabla_0.PNG', 'toolbar_doctabla.png'],
      text: properties,
    },
  ];
}

/** Of some columns only one shows at a time. */
function columnButton(parameter: string): Button {
  const pictures = ['show_column_0.png', 'show_column.png'] as const;
  return { click: 'MenuTableShowColumn', parameter, pictures, text: page.ML[797] };
}
