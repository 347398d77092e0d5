import { blue, line, surface } from '../colours';
import { type Drawing, icon, type Pictures, pictures } from '../picture';

/** What can be added to a dashboard stands on a tile. */
const tile = (name: string): Drawing => ({
  width: 24,
  height: 24,
  shapes: (icons) =>
    `<rect x=".5" y=".5" width="23" height="23" rx="5" fill="${surface}" stroke="${line}"/>
    <g transform="translate(3 3) scale(.75)">${icon(name, blue).shapes(icons)}</g>`,
});

export const palettePictures: Pictures = pictures(32, {
  'duplicate.png': icon('copy-plus'),
  'palette_value.png': tile('number-123'),
  'palette_table.png': tile('table'),
  'palette_chart.png': tile('chart-bar'),
  'palette_gauge.png': tile('gauge'),
  'palette_map.png': tile('map-2'),
  'palette_progress.png': tile('percentage'),
  'palette_banner.png': tile('speakerphone'),
  'palette_period.png': tile('calendar'),
  'palette_filter.png': tile('filter'),
  'palette_text.png': tile('typography'),
  'palette_line.png': tile('minus'),
  'palette_panel.png': tile('square'),
  'palette_report.png': tile('file-text'),
  'palette_web.png': tile('world'),
  'palette_slides.png': tile('carousel-horizontal'),
});
