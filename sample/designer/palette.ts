/** What people can add to a dashboard here: by the ids that the toolbar knows. */
import type { Language } from '../server/language';

export interface PaletteEntry {
  id: string;
  picture: string;
  label: string;
}

export function palette({ texts }: Language): PaletteEntry[] {
  return [
    { id: 'addcell', picture: 'value', label: texts[73] },
    { id: 'addtd', picture: 'table', label: texts.Table },
    { id: 'addChart', picture: 'chart', label: texts.Chart },
    { id: 'addgauge', picture: 'gauge', label: texts.Gauge },
    { id: 'addmapXMF', picture: 'map', label: texts.Map },
    { id: 'addprogbar', picture: 'progress', label: texts.Progress_Bar },
    { id: 'addbanner', picture: 'banner', label: texts.Banner },
    { id: 'addfilterper', picture: 'period', label: texts[83] },
    { id: 'addfilterdim', picture: 'filter', label: texts[108] },
    { id: 'addtext', picture: 'text', label: texts[715] },
    { id: 'addline', picture: 'line', label: texts[218] },
    { id: 'addpanel', picture: 'panel', label: texts.panel },
    { id: 'addreport', picture: 'report', label: texts[575] },
    { id: 'addurl', picture: 'web', label: texts[730] },
    { id: 'addslider', picture: 'slides', label: texts.slider },
  ].map((entry) => ({ ...entry, picture: `images/palette_${entry.picture}.png` }));
}
