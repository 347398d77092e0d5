/*
 * Ties the file names of a tree, its side panel and the larger workspace pictures to drawings, for
 * the most part single icons in a theme colour. Each group goes through pictures() with its own
 * size, and the export spreads the groups into one map, where a later group would win on an equal
 * name. The groups for dark templates repeat the arrows and the accordion's icons in lighter
 * colours under numbered names.
 */
import { amber, blue, green, ink, line, pale, teal, violet, white } from '../colours';
import { type Drawing, draw, icon, marked, type Pictures, pictures } from '../picture';

/** A piece of a tree's branch lines: they meet from row to row. */
const branch = (path: string): Drawing =>
  draw(16, 20, `<path d="${path}" fill="none" stroke="${pale}" stroke-dasharray="1 1"/>`);
/**
 * Fits an icon into a tree row: 24 units times .583 is about 14, and the shift by 1 and 3 centres
 * that in 16 by 20.
 */
const twig = (name: string): Drawing => ({
  width: 16,
  height: 20,
  // The icon's shapes are not made until this drawing's own are asked for, and then from the same
  // icons.
  shapes: (icons) => `<g transform="translate(1 3) scale(.583)">${icon(name).shapes(icons)}</g>`,
});

/**
 * The upright line at x 7.5 fills the full 20 units, so it joins the rows above and below;
 * lastNode stops at half height because no sibling follows. A change of the row's height has to
 * reach the paths too. noImage is empty but still takes up its 16 by 20 place.
 */
const treeLines = pictures([16, 20], {
  'imgClosed.gif': twig('square-plus'),
  'imgOpened.gif': twig('square-minus'),
  'emptyNode.gif': draw(16, 20, `<circle cx="8" cy="10" r="1.5" fill="${pale}"/>`),
  'middleNode.gif': branch('M7.5 0v20M8 10.5h8'),
  'lastNode.gif': branch('M7.5 0v10M8 10.5h8'),
  'verticalLine.gif': branch('M7.5 0v20'),
  'noImage.gif': draw(16, 20, ''),
});

/**
 * Old names that differ in extension or number share one drawing, so img_redarrowopen.gif gets the
 * same chevron and colour as the other open arrows.
 */
const arrows = pictures(14, {
  'img_arrowclose.gif img_arrowclose.png': icon('chevron-right'),
  'img_arrowopen.gif img_arrowopen.png img_redarrowopen.gif': icon('chevron-down'),
  'img_cross.gif img_cross.png img_cross1.png img_cross2.png': icon('point', pale),
});

/**
 * Keys are case-sensitive, so the capitals in names such as img_checbox.PNG have to stay.
 */
const panelButtons = pictures(20, {
  'img_checbox.PNG': icon('clear-all'),
  'img_plus.png': icon('fold'),
  'img_mostrarmenu.png': icon('layout-sidebar-left-collapse'),
  'edtsrclkup_co.gif': marked(icon('tag'), 'eye'),
});

/**
 * It is the same from left to right, with the line on the lowest unit, so it can repeat sideways
 * without a seam.
 */
const panelStrip = pictures(
  [4, 27],
  {
    'img_fondo_menulateral.GIF': draw(
      4,
      27,
      `<path fill="#fff" d="M0 0h4v27H0z"/><path fill="${line}" d="M0 26h4v1H0z"/>`,
    ),
  },
  { density: 1 },
);

/**
 * The cubes tell their sources apart by colour, and two of them by an added mark in that colour.
 * The numbered stars share one drawing, unlike the numbered names of the dark templates.
 */
const nodes = pictures(16, {
  'duplicar_periodo.gif': marked(icon('calendar-time'), 'copy'),
  'graficas2.gif': icon('chart-infographic'),
  'sub_aplicar.gif': icon('player-play', blue),
  'sub_aperiodotabla.gif': marked(icon('table-column'), 'calendar'),
  'sub_aplicarfiltro.gif': icon('filter-check', blue),
  'sub_filtro_areas.gif search_mult_dim.png dimlistabc.png': icon('search'),
  'manufacturers.gif': icon('stack-2'),
  'chkb_all.gif': icon('copy-check'),
  'chkb_none.gif': icon('copy-x'),
  'separator.gif': icon('minus'),
  'scorecards22.gif': icon('list-check'),
  'starempty.png starempty1.png starempty2.png': icon('star', pale),
  'starsel.png starsel1.png starsel2.png favorito16.gif': icon('star-filled', amber),
  'CuboXylar.jpg': icon('cube', blue),
  'CuboOLAPserver.jpg': icon('cube', violet),
  'CuboROLAPserver.jpg': marked(icon('cube', teal), 'database', teal),
  'CuboSAP-BW.jpg': marked(icon('cube', amber), 'building-warehouse', amber),
  'CuboOtros.jpg': icon('cube', pale),
});

/**
 * These five names and icons come back in darkTemplates; a new icon here needs its light twins
 * there.
 */
const accordion = pictures(20, {
  'starempty20x20.png': icon('star'),
  'dashs_icon20x20.png': icon('layout-dashboard'),
  'eas_icon20x20.png': icon('report-analytics'),
  'ars_icon20x20.png': icon('file-text'),
  'scorecard20x20.png': icon('list-check'),
});

/**
 * The dark templates have the explorer's pictures in light colours, with the template's number at the end of the name.
 * A 2 behind it marks the section that is open.
 */
const forTemplates = (name: string, end = ''): string => [1, 2].map((number) => `${name}${number}${end}.png`).join(' ');
/**
 * The template's number comes first and the 2 for an open section after it: starempty20x20 gives
 * starempty20x201.png and starempty20x202.png in pale, then starempty20x2012.png and
 * starempty20x2022.png in white.
 */
const darkTemplates: Pictures = {
  ...pictures(14, {
    [forTemplates('img_arrowclose')]: icon('chevron-right', line),
    [forTemplates('img_arrowopen')]: icon('chevron-down', line),
  }),
  ...pictures(
    20,
    Object.fromEntries(
      Object.entries({
        starempty20x20: 'star',
        dashs_icon20x20: 'layout-dashboard',
        eas_icon20x20: 'report-analytics',
        ars_icon20x20: 'file-text',
        scorecard20x20: 'list-check',
      }).flatMap(([name, drawing]) => [
        [forTemplates(name), icon(drawing, pale)],
        [forTemplates(name, '2'), icon(drawing, white)],
      ]),
    ),
  ),
};

/**
 * Three of the accordion's icons again, larger and each in a colour of its own.
 */
const favourites = pictures(28, {
  'fav_default_escenario.png': icon('layout-dashboard', blue),
  'fav_default_eas.png': icon('report-analytics', teal),
  'fav_default_reporte.png': icon('file-text', violet),
});

const workspace = pictures(32, {
  'escenarios.png': icon('layout-dashboard', amber),
  'models.png': icon('box-model-2', amber),
  'datamashup.png': icon('cube-plus', amber),
  'users64.png': icon('user', amber),
  'usergroups.png': icon('users-group', amber),
  'settings32.png': icon('settings', amber),
  'new_message.png': icon('message-2-exclamation', green),
});

const collapse = pictures(22, { 'collapse-right.png': icon('layout-sidebar-right-collapse', ink) });

export const explorerPictures: Pictures = {
  ...treeLines,
  ...arrows,
  ...panelButtons,
  ...panelStrip,
  ...nodes,
  ...accordion,
  ...darkTemplates,
  ...favourites,
  ...workspace,
  ...collapse,
};
