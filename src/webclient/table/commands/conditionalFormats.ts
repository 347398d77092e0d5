import { cDynProp } from '../model/conditionalFormat';
import { type Command, change } from './command';

export const conditionalFormats = {
  /** For each column its id, the image where no format holds, and its formats. */
  UpdDynProp(table, value) {
    for (const entry of value.split('_XWS_')) {
      const [id = '', settings = ''] = entry.split('_XWCId_');
      const column = table.aColumns[id];
      if (!column) continue;
      const [sPathImgDPDef = '', sDynProp = ''] = settings.split('_ImgDef_');
      if (sDynProp && !column.sDynProp) table.bShowAlarms = true;
      const aDynamicProps = sDynProp ? sDynProp.split('_XWSep_').map((format) => new cDynProp(format)) : [];
      change(table, column, { sPathImgDPDef, sDynProp, aDynamicProps });
    }
    return 'refill';
  },
} satisfies Record<string, Command>;
