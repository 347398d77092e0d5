/*
 * Makes the tiles for what can be added to a dashboard, each in a resting and a pressed form.
 */
import { blue, line, surface, white } from '../colours';
import { type Drawing, icon, type Pictures, pictures } from '../picture';

/** What can be added to a dashboard stands on a tile, which is filled while it is pressed. */
const tile = (name: string, [ground, edge, ink] = [surface, line, blue]): Drawing => ({
  width: 24,
  height: 24,
  // At three quarters, a 24-unit icon is 18 wide, and the shift by 3 centres it on the tile.
  shapes: (icons) =>
    `<rect x=".5" y=".5" width="23" height="23" rx="5" fill="${ground}" stroke="${edge}"/>
    <g transform="translate(3 3) scale(.75)">${icon(name, ink).shapes(icons)}</g>`,
});

/**
 * The keys name the files and the values the icons: map gives palette_map.png and
 * palette_map_press.png, both with map-2.
 */
const ICONS = {
  value: 'number-123',
  table: 'table',
  chart: 'chart-bar',
  gauge: 'gauge',
  map: 'map-2',
  progress: 'percentage',
  banner: 'speakerphone',
  period: 'calendar',
  filter: 'filter',
  text: 'typography',
  picture: 'photo',
  line: 'minus',
  panel: 'square',
  report: 'file-text',
  web: 'world',
  slides: 'carousel-horizontal',
};

export const palettePictures: Pictures = pictures(32, {
  'duplicate.png': icon('copy-plus'),
  ...Object.fromEntries(
    Object.entries(ICONS).flatMap(([name, drawn]) => [
      [`palette_${name}.png`, tile(drawn)],
      [`palette_${name}_press.png`, tile(drawn, [blue, blue, white])],
    ]),
  ),
});
