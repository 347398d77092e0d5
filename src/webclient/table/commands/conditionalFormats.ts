import { cDynProp } from '../model/conditionalFormat';
import type { cJovrelTable } from '../model/table';
import { type Command, clonesOf } from './command';

export const conditionalFormats = {
  /** For each column its id, the image where no format holds, and its formats. */
  UpdDynProp(table, value) {
    const entries = value.split('_XWS_').filter(Boolean);
    const changed = entries.filter((entry) => setFormats(table, entry));
    if (changed.length > 0) table._refresh();
    return 'repaint';
  },
} satisfies Record<string, Command>;

function setFormats(table: cJovrelTable, entry: string): boolean {
  const [id = '', settings = ''] = entry.split('_XWCId_');
  const column = table.aColumns[id];
  if (!column) return false;
  const [sPathImgDPDef = '', sDynProp = ''] = settings.split('_ImgDef_');
  if (sDynProp && !column.sDynProp) table.bShowAlarms = true;
  for (const one of [column, ...clonesOf(table, column)]) {
    const aDynamicProps = sDynProp ? sDynProp.split('_XWSep_').map((format) => new cDynProp(format)) : [];
    Object.assign(one, { sPathImgDPDef, sDynProp, aDynamicProps });
  }
  return true;
}
