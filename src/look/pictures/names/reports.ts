/*
 * Supplies the pictures for designing a report: its parts, its structure, which rows show, layout,
 * format and paper sizes. Most entries are a ready icon, or an icon with a small badge added by
 * marked. Where the picture has to show the effect itself, as with borders, gradients and paper,
 * local helpers build the SVG from a few numbers and colours. The groups are all sized at 16 and
 * merged into one record at the end.
 */
import { amber, blue, green, ink, line, pale, red, violet } from '../colours';
import { type Drawing, draw, icon, lines, marked, type Pictures, pictures } from '../picture';

/** A sheet of paper in its proportions, with the format's short name. */
const sheet = (width: number, height: number, label: string): Drawing => {
  // Centres the sheet in the 24-unit square: a width of 17 leaves 3.5 on either side. Neither side
  // may exceed 24, and the tallest sheets here, at 23, leave half a unit above and below.
  const left = (24 - width) / 2;
  const top = (24 - height) / 2;
  // The label is a path drawn around 0, 0 and then moved to the middle, so the same label fits a
  // sheet of any size. It is stroked and not filled, so a label must be made of open lines.
  return draw(
    24,
    24,
    `<rect x="${left}" y="${top}" width="${width}" height="${height}" rx="1.5" fill="#fff" stroke="${ink}" stroke-width="1.5"/>
    <path d="${label}" transform="translate(${12} ${12})" fill="none" stroke="${blue}" stroke-width="1.7" stroke-linecap="round" stroke-linejoin="round"/>`,
  );
};
/**
 * Drawn as strokes and not as text, so they need no font. Each is about 8 units high around 0, 0,
 * as sheet expects, and the key is the number of the A format.
 */
const digits = {
  3: 'M-2-4h4L-.5-1A2.4 2.4 0 1 1-2 3',
  4: 'M1 4v-8L-2.5 1.5h5',
  5: 'M2-4h-4v3.2c4.5-1.5 5.5 4.8 0 4.6',
};

/** A line's style: how its band is filled. */
const band = (fill: string, extra = ''): Drawing =>
  draw(24, 24, `<defs>${extra}</defs><rect x="2" y="7" width="20" height="10" rx="3" fill="${fill}"/>`);
/**
 * The id must stay f, since the bands are filled with url(#f). An x2 of 1 runs the colours from
 * left to right, a y2 of 1 from top to bottom. The calls here set one of the two to 1, so the
 * middle colour decides the end: #7ea6f6 fades from blue to #dbe6fd, while #fff returns to blue
 * and makes the band look round.
 */
const fade = (x2: number, y2: number, middle: string): string =>
  `<linearGradient id="f" x2="${x2}" y2="${y2}"><stop stop-color="${blue}"/><stop offset=".5" stop-color="${middle}"/><stop offset="1" stop-color="${x2 + y2 === 1 && middle !== '#fff' ? '#dbe6fd' : blue}"/></linearGradient>`;

/**
 * The mark is a white stroke over the fill, so the fill has to be dark or strong enough to show
 * it. The initial and the final colour differ by fill and by the way their chevron points.
 */
const swatch = (fill: string, mark: string): Drawing =>
  draw(
    24,
    24,
    `<rect x="3" y="3" width="18" height="18" rx="4" fill="${fill}" stroke="${ink}" stroke-width="1.5"/><path d="${mark}" stroke="#fff" stroke-width="2.5" stroke-linecap="round" stroke-linejoin="round" fill="none"/>`,
  );

/**
 * The first path covers the top and left sides, the second the bottom and right, and the second
 * wins in the two corners they share. Swapping the colours turns a raised border into a sunken
 * one.
 */
const frame = (light: string, dark: string): Drawing =>
  draw(
    24,
    24,
    `<path d="M20 4H4v16" fill="none" stroke="${light}" stroke-width="3"/><path d="M4 20h16V4" fill="none" stroke="${dark}" stroke-width="3"/>`,
  );

/** The parts a report is built of. */
const elements = pictures(16, {
  'rep_etiqueta.gif': icon('text-recognition'),
  'rep_datos.gif': icon('database'),
  'rep_calculado.gif': icon('calculator'),
  'rep_total.gif': icon('sum', blue),
  'rep_especiales.gif': icon('asterisk'),
  'rep_fecha.gif': icon('calendar-event'),
  'rep_hora.gif': icon('clock'),
  'rep_numpagina.gif': icon('file-digit'),
  'rep_graficos.gif': icon('shape'),
  'rep_imagen.gif image.gif': icon('photo'),
  'rep_linea.gif': icon('line'),
  'rep_grafica.gif': icon('chart-area-line'),
  'rep_velocimetro.gif': icon('dashboard'),
  'rep_barraprog.gif': lines('M4 9h16a1 1 0 0 1 1 1v4a1 1 0 0 1-1 1H4a1 1 0 0 1-1-1v-4a1 1 0 0 1 1-1zM6 12h6'),
  'rep_seccion.gif rep_seccion_16.gif': icon('section'),
  'rep_cubo.gif': icon('cube'),
  'rep_concepto.gif': icon('bulb'),
  'rep_corte.gif': icon('separator-horizontal'),
  'rep_componentes.gif': icon('components'),
  'component.gif': icon('puzzle'),
});

/**
 * The base icon tells what is acted on and the badge what happens to it: separator-horizontal
 * stands for a cut, section for a section and sum for a total. A green plus adds and a red x
 * deletes; keep to this when adding a picture, so that the families stay recognisable.
 */
const structure = pictures(16, {
  'add_cut.gif': marked(icon('separator-horizontal'), 'plus', green),
  'del_cut.gif': marked(icon('separator-horizontal'), 'x', red),
  'del_section.gif': marked(icon('section'), 'x', red),
  'link_section.gif': marked(icon('section'), 'arrow-right'),
  'add_total.gif': marked(icon('sum'), 'plus', green),
  'total_title.gif': marked(icon('sum'), 'letter-t'),
  'show_params.gif': icon('variable'),
  'new_page_each_cut.gif': icon('page-break'),
  'eachcut.gif': marked(icon('separator-horizontal'), 'repeat'),
  'eachpivot.gif': marked(icon('table-column'), 'repeat'),
  'group_piv.gif': icon('arrows-join-2'),
  'pivresume.gif': icon('table-minus'),
  'comp_dimpiv.gif': marked(icon('tag', blue), 'arrow-right', ink),
  'spacing_piv.gif': icon('spacing-horizontal'),
  'comp_minsize.gif': icon('arrows-minimize'),
  'comp_borrar_all.gif': icon('trash-x', red),
  'comp_borrar_temp.gif': marked(icon('template'), 'x', red),
  'show_pivot_value.gif': marked(icon('table-column'), 'eye'),
  'show_dec.gif': marked(icon('decimal'), 'eye'),
  'seeasimage.gif': marked(icon('photo'), 'eye'),
  'show_hide.gif': icon('eye-off'),
  'sendback.gif': icon('stack-back'),
  'formula.gif': icon('math-function'),
  'link_reports.gif': marked(icon('file-text'), 'link'),
  'gadget_variation.png': icon('variable-plus'),
  'gauge_properties.gif': marked(icon('gauge'), 'dots'),
  'guide.gif': icon('ruler-2'),
  'guide_show.gif': marked(icon('ruler-2'), 'eye'),
  'page_design.gif': icon('file-settings'),
});

/** Which rows show. */
const visibility = pictures(16, {
  'visibility.gif visibilidad.gif': icon('eye'),
  'Visibility-All.gif': icon('list'),
  'Visibility-80-20Rule.gif': lines('M4 20V5M10 20v-8M15 20v-4M20 20v-2'),
  'Visibility-80-20RuleRev.gif': lines('M20 20V5M14 20v-8M9 20v-4M4 20v-2'),
  'Visibility-Customized.gif': marked(icon('eye'), 'dots'),
  'Visibility-HigherAverage.gif': marked(icon('math-avg'), 'arrow-up', green),
  'Visibility-LowerAverage.gif': marked(icon('math-avg'), 'arrow-down', red),
});

/**
 * File and icon names do not match word for word. The distributing pair is crossed: dist_hor takes
 * the icon with vertical in its name and dist_ver the one with horizontal, so compare the drawings
 * before changing either.
 */
const layout = pictures(16, {
  'alignment.gif': icon('align-box-left-middle'),
  'alignleft.gif': icon('layout-align-left'),
  'alignvert.gif': icon('layout-align-center'),
  'alignright.gif': icon('layout-align-right'),
  'alignup.gif': icon('layout-align-top'),
  'alignhor.gif': icon('layout-align-middle'),
  'aligndown.gif': icon('layout-align-bottom'),
  'adjustment.gif': icon('resize'),
  'adjustmentwidth.gif': icon('arrow-autofit-width'),
  'adjustmentheight.gif': icon('arrow-autofit-height'),
  'adjustmentsize.gif': icon('arrow-autofit-content'),
  'dist_hor.gif': icon('layout-distribute-vertical'),
  'dist_ver.gif': icon('layout-distribute-horizontal'),
});

/**
 * Violet marks the entries that choose a colour: text, background and border. The gradient entries
 * share fade with the line styles, so a change there shows in both; style_gradient and
 * gradient_hor have the same band, and the latter adds an arrow for the direction.
 */
const format = pictures(16, {
  'comp_align.gif': icon('align-left-justified'),
  'align_left.gif': icon('align-left-2'),
  'align_center.gif': icon('align-center'),
  'align_right.gif': icon('align-right-2'),
  'comp_font.gif': icon('typography'),
  'font_type.gif': icon('letter-case'),
  'font_style.gif': icon('text-grammar'),
  'font_bold.gif': icon('bold'),
  'font_italic.gif': icon('italic'),
  'font_underline.gif': icon('underline'),
  'font_size.gif': icon('text-size'),
  'font_color.gif': icon('text-color', violet),
  'back_color.gif': icon('bucket-droplet', violet),
  'comp_border.gif': icon('border-outer'),
  'border.gif': icon('border-style'),
  'border_none.gif': icon('border-none'),
  'border_regular.gif': icon('square'),
  'border_raised.gif': frame(line, ink),
  'border_drop.gif': frame(ink, line),
  'border_color.gif': icon('color-picker', violet),
  'wide.gif': lines('M4 5h16M4 11h16M4 12h16M4 18h16M4 19.5h16M4 20.5h16'),
  'image_sel.gif': marked(icon('photo'), 'check', green),
  'image_del.gif': marked(icon('photo'), 'x', red),
  'image_fit.gif': marked(icon('photo'), 'arrows-maximize'),
  'line_style.gif': icon('line-dashed'),
  'style_gradient.gif': band('url(#f)', fade(1, 0, '#7ea6f6')),
  'style_cylinder.gif': band('url(#f)', fade(0, 1, '#fff')),
  'style_glass.gif': draw(
    24,
    24,
    `<rect x="2" y="7" width="20" height="10" rx="3" fill="${blue}"/><rect x="3.5" y="8" width="17" height="4" rx="2" fill="#fff" opacity=".55"/>`,
  ),
  'style_soft.gif': draw(24, 24, `<rect x="2" y="7" width="20" height="10" rx="5" fill="${blue}" opacity=".45"/>`),
  'gradient.gif': icon('ease-in-out-control-points'),
  'gradient_hor.gif': marked(band('url(#f)', fade(1, 0, '#7ea6f6')), 'arrow-right', ink),
  'gradient_ver.gif': marked(band('url(#f)', fade(0, 1, '#7ea6f6')), 'arrow-down', ink),
  'color_initial.gif': swatch(blue, 'M13 8l-4 4 4 4'),
  'color_final.gif': swatch(amber, 'M11 8l4 4-4 4'),
});

/**
 * The sizes keep roughly the shape of the paper but not its scale. A3 has twice the area of A4,
 * yet they are drawn 16 by 23 and 15 by 21, so that the small one stays readable; the digit tells
 * them apart.
 */
const paper = pictures(16, {
  'hojacarta.gif': sheet(17, 21, 'M-4-4h8M-4 0h8M-4 4h4'),
  'hojaoficio.gif': sheet(14, 23, 'M2-4.5c-4-2-6 2.5-2 4.5s2 6.5-2 4.5M0-2c4 1 4 4 0 4'),
  'hojaA3.gif': sheet(16, 23, digits[3]),
  'hojaA4.gif': sheet(15, 21, digits[4]),
  'hojaA5.gif': sheet(13, 18, digits[5]),
  'hojapersonalizar.gif': draw(
    24,
    24,
    `<rect x="4" y="2" width="16" height="20" rx="1.5" fill="#fff" stroke="${pale}" stroke-width="1.5" stroke-dasharray="3 2"/><path d="M8 12h8M12 8v8" stroke="${blue}" stroke-width="1.7" stroke-linecap="round"/>`,
  ),
});

/**
 * With a spread, a later group replaces an earlier one under the same key, so a file name should
 * appear in one group.
 */
export const reportPictures: Pictures = {
  ...elements,
  ...structure,
  ...visibility,
  ...layout,
  ...format,
  ...paper,
};
