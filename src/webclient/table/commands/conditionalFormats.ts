import { readConditionalFormats } from '../model/conditionalFormat';
import { type Command, change } from './commandParts';

export const conditionalFormats = {
  /** For each column its id, the image where no format holds, and its formats. */
  UpdDynProp(table, value) {
    for (const entry of value.split('_XWS_')) {
      const [id = '', settings = ''] = entry.split('_XWCId_');
      const column = table.aColumns[id];
      if (!column) continue;
      const [sPathImgDPDef = '', sDynProp = ''] = settings.split('_ImgDef_');
      if (sDynProp && !column.sDynProp) table.bShowAlarms = true;
      change(table, column, { sPathImgDPDef, sDynProp, aDynamicProps: readConditionalFormats(sDynProp) });
    }
    return 'refill';
  },
} satisfies Record<string, Command>;
