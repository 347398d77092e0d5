/** The bar of buttons that appears over a table. The server writes it: keys and captions of the buttons, in two lists. */
import { page } from '../../../page';
import { readDrillText } from '../../common/actions/drillText';
import { fieldWithId, GetElementWithId } from '../../common/elements';
import '../../common/texts/table';
import type { cJovrelTable } from '../model/table';
import { tableIds } from '../painting/paintedIds';

const PRINT_PICTURE = 'printbook.gif';

/** A table that was changed here can be saved, and restored as it was. */
export function offerSaving(table: cJovrelTable): void {
  const component = `${table.EscId}_${page.nAuxStage}`;
  if (!table.bEditionMode) addBehindPrinting(table, `Save,${component}`, page.ML[90], 'toolbar_guardar_chico.gif');
  addBehindPrinting(table, `1,${component}`, page.ML[51], 'tb_restore.gif');
  const savedState = fieldWithId(`${table.EscId}Menu`); // for the menu of its chart, and for the server
  if (savedState && ['', 'Ro'].includes(savedState.value)) savedState.value += 'RS';
  const { onmousemove } = readDrillText(table.OnClick);
  const { header, body } = tableIds(table);
  for (const id of onmousemove ? [header, body] : [])
    GetElementWithId(id)?.setAttribute('data-onmousemove', onmousemove ?? '');
}

/** Writes the button into both lists, in the quotes that they have. */
function addBehindPrinting(table: cJovrelTable, key: string, caption: string, picture: string): void {
  if (table.OnClick.includes(key) || table.OnClick.includes(picture)) return;
  const text = `${caption}_XWSep_${picture}`;
  table.OnClick = table.OnClick.replace(
    new RegExp(`(['"]|&quot;|&#39;)PrintTable${table.EscId}\\1`),
    (print, quote) => `${print},${quote}${key}${quote}`,
  ).replace(
    new RegExp(`_XWSep_${PRINT_PICTURE}(['"]|&quot;|&#39;)`),
    (print, quote) => `${print},${quote}${text}${quote}`,
  );
}
