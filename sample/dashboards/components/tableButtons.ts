/** The buttons that a table shows while the pointer is over it, with floating menus on. */
import { call, Finished, html } from '../../server/markup';
import { isChanged, savedTables } from '../savedTables';
import type { View } from '../view';

/** What the first one leads to: an analysis of the table, or to save what was typed into it. Some tables have none. */
type First = 'analysis' | 'typed' | 'none';

/** As the table's definition has them: what each does, and its text and picture behind a title. */
export function tableButtons(id: string, { dashboard, form, language }: View, first: First): string {
  const { 49: analysis, 51: restore, 90: save, 91: print, 92: spreadsheet, 402: original } = language.texts;
  const field = `${id}_${dashboard.key}`;
  const buttons = [
    [`Excel${id}`, `${spreadsheet}_XWSep_tb_export_excel.gif`],
    [`PrintTable${id}`, `${print}_XWSep_printbook.gif`],
  ];
  if (first === 'analysis') buttons.unshift([id, `${analysis}_XWSep_tb_new_eas.gif`]);
  if (first === 'typed') buttons.unshift([`SaveBD${id}`, `${save}_XWSep_tb_save_bd.gif`]);
  if (isChanged(form, id, dashboard.key)) buttons.push([`1,${field}`, `${restore}_XWSep_tb_restore.gif`]);
  if (savedTables.has(field)) buttons.push([`Delete,${field}`, `${original}_XWSep_tb_restore_orig.gif`]);
  const lists = [buttons.map(([key]) => key), ['', ...buttons.map(([, label]) => label)]];
  return html` onmousemove="${call('ShowTBTable', new Finished('event'), '', ...lists).text}"`.text;
}
