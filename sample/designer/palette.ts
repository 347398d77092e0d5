/** What people can add to a dashboard here: by the ids that the toolbar knows. */
import type { Language } from '../server/language';

export interface PaletteEntry {
  id: string;
  /** By which the designer knows it, where it can be pressed in the frame beside the dashboard. */
  key?: string;
  picture: string;
  label: string;
}

export function palette({ texts }: Language): PaletteEntry[] {
  return [
    { id: 'addcell', key: 'CellP', picture: 'value', label: texts[73] },
    { id: 'addtd', key: 'TD', picture: 'table', label: texts.Table },
    { id: 'addChart', picture: 'chart', label: texts.Chart },
    { id: 'addgauge', key: 'GAU', picture: 'gauge', label: texts.Gauge },
    { id: 'addmapXMF', key: 'MAP', picture: 'map', label: texts.Map },
    { id: 'addprogbar', key: 'PBar', picture: 'progress', label: texts.Progress_Bar },
    { id: 'addbanner', key: 'Banner', picture: 'banner', label: texts.Banner },
    { id: 'addfilterper', key: 'DateF', picture: 'period', label: texts[83] },
    { id: 'addfilterdim', key: 'DimF', picture: 'filter', label: texts[108] },
    { id: 'addtext', key: 'TXT', picture: 'text', label: texts[715] },
    { id: 'addline', key: 'LINE', picture: 'line', label: texts[218] },
    { id: 'addpanel', key: 'PANEL', picture: 'panel', label: texts.panel },
    { id: 'addreport', key: 'REP', picture: 'report', label: texts[575] },
    { id: 'addurl', key: 'URL', picture: 'web', label: texts[730] },
    { id: 'addslider', key: 'SLIDER', picture: 'slides', label: texts.slider },
  ].map((entry) => ({ ...entry, picture: `images/palette_${entry.picture}.png` }));
}
