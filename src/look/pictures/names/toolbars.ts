/*
 * Draws the buttons of the toolbars, the sliding main menu and the phone app's tab bar. For most
 * toolbar buttons, button calls one shape function twice, in blue for use and in pale for rest or
 * disabled, so that both files keep the same outline. The shape comes from of for a plain icon, or
 * from a small function where a badge is added. Menu entries and arrows use the icon's own default
 * colour, and blue for the pointer being over them. Two records leave here: toolbars, and tabBar,
 * which is kept apart.
 */
import { blue, line, pale } from '../colours';
import { type Drawing, draw, icon, lines, marked, type Pictures, pictures, pressed } from '../picture';

/** A button's picture and its twin for when the button rests or is disabled. */
function button(names: string, offNames: string, shape: (colour: string) => Drawing): Record<string, Drawing> {
  // Either argument may hold several file names separated by spaces, which then share one drawing;
  // some differ just in the case of their ending, such as toolbar_guardar_0.PNG and
  // toolbar_guardar_0.png, and both spellings are kept. A shape with a badge must hand the colour
  // to the icon and to the badge, or the pale twin would keep a badge in another colour. For
  // example, pdfon.png gets the blue drawing and pdfoff.png the pale one.
  return { [names]: shape(blue), [offNames]: shape(pale) };
}
/**
 * Fixes the icon and leaves the colour open, which is the form button expects: of('printer') is a
 * function that button calls with blue and then with pale.
 */
const of = (name: string) => (colour: string) => icon(name, colour);

/**
 * The stroke starts at y 5 and is 10 shorter than the picture, so it keeps 5 units free at both
 * ends: a height of 28 draws from 5 to 23. The height must be over 10, or the line would vanish or
 * run upwards.
 */
const separator = (height: number) => draw(10, height, `<path d="M5 5v${height - 10}" stroke="${line}"/>`);
/**
 * Two axes that meet at 5, 19, with two ticks on each: at y 7 and 13 on the upright one and at x
 * 11 and 17 on the level one. It already takes a colour and returns a drawing, so it goes to
 * button as it is, without of.
 */
const axes = (colour: string) => lines('M5 3v16h16M5 7h3M5 13h3M11 19v-3M17 19v-3', colour);

/** The toolbars of analyses and reports, and those that appear over a component. */
const toolbar = pictures(24, {
  ...button('toolbar_new_eas.png', 'toolbar_new_eas_0.png', of('report-analytics')),
  ...button('toolbar_nuevo.png', 'toolbar_nuevo_0.png', of('file-plus')),
  ...button(
    'toolbar_guardar.png toolbar_char_save.png save.png',
    'toolbar_guardar_0.PNG toolbar_guardar_0.png toolbar_char_save_disable.png',
    of('device-floppy'),
  ),
  ...button('toolbar_guardar_bd.png', 'toolbar_guardar_bd_0.PNG', of('database-import')),
  ...button('toolbar_restore.png', 'toolbar_restore_0.png', of('arrow-back-up')),
  ...button('toolbar_restore_orig.png', 'toolbar_restore_orig_0.png', of('arrow-back-up-double')),
  ...button('toolbar_imprimir.png', 'toolbar_imprimir_0.png', of('printer')),
  ...button('toolbar_exportar.png', 'toolbar_exportar_0.png', of('file-spreadsheet')),
  ...button('toolbar_exportar_csv.png', 'toolbar_exportar_csv_0.png', of('file-type-csv')),
  ...button('pdfon.png', 'pdfoff.png', of('file-type-pdf')),
  ...button('pdf_html_on.png', 'pdf_html_off.png', of('file-type-html')),
  ...button('pdf_image_on.png', 'pdf_image_off.png', of('photo-down')),
  ...button('ppton.png', 'pptoff.png', of('file-type-ppt')),
  ...button('xmlon.png', 'xmloff.png', of('file-type-xml')),
  ...button('toolbar_docuser.png', 'toolbar_docuser_0.png', of('messages')),
  ...button('toolbar_calculada_dimension.png', 'toolbar_calculada_dimension_0.png', of('circle-plus')),
  ...button('toolbar_eliminar.png', 'toolbar_eliminar_0.png', of('trash')),
  ...button('toolbar_lapiz.png editon.png', 'toolbar_lapiz_0.png editoff.png', of('pencil')),
  'toolbar_lapiz_on.png': pressed('pencil'),
  'toolbar_lapiz_on_0.png': pressed('pencil', pale),
  ...button('toolbar_doctabla.png dash_props.png', 'toolbar_doctabla_0.PNG dash_props_0.png', of('adjustments')),
  ...button('toolbar_ver_menu.png', 'toolbar_ver_menu_0.PNG', of('list-tree')),
  ...button('toolbar_tablacheck.png', 'toolbar_tablacheck_0.png', of('table-down')),
  ...button('toolbar_tabla_grafica.png', 'toolbar_tabla_grafica_0.png', (colour) =>
    marked(icon('table', colour), 'chart-line', colour),
  ),
  ...button('toolbar_total.png', 'toolbar_total_0.png', of('sum')),
  ...button('toolbar_filtro.png', 'toolbar_filtro_0.png', of('filter')),
  ...button('show_column.png', 'show_column_0.png', of('columns-3')),

  ...button('toolbar_propiedadesgrafica.png', 'toolbar_propiedadesgrafica_transparente.png', (colour) =>
    marked(icon('chart-area-line', colour), 'dots', colour),
  ),
  ...button('toolbar_char_effects.png', 'toolbar_char_effects_disable.png', of('wand')),
  ...button('toolbar_char_gallery.png', 'toolbar_char_gallery_disable.png', of('layout-grid')),
  ...button('toolbar_animacion.png', 'toolbar_animacion_disable.png', of('movie')),
  ...button('toolbar_change_dimension.png', 'toolbar_change_dimension_0.png', (colour) =>
    marked(icon('tag', colour), 'refresh', colour),
  ),
  ...button('toolbar_graficabarras.png', 'toolbar_graficabarras_0.png', of('chart-bar')),
  ...button('toolbar_series.png', 'toolbar_series_0.png', of('chart-dots')),
  ...button('toolbar_axis.png', 'toolbar_axis_0.png', axes),
  ...button('toolbar_grid.png', 'toolbar_grid_0.png', of('grid-4x4')),

  ...button('toolbar_calendario.png calendario.png', 'toolbar_calendario_0.png calendario_0.png', of('calendar')),
  ...button(
    'toolbar_cambiarperiodo.png cambiarperiodo.png',
    'toolbar_cambiarperiodo_0.PNG toolbar_cambiarperiodo_0.png cambiarperiodo_0.png',
    of('calendar-repeat'),
  ),
  ...button('toolbar_rango.png rango.png', 'toolbar_rango_0.PNG rango_0.PNG', (colour) =>
    marked(icon('calendar', colour), 'arrows-horizontal', colour),
  ),
  ...button(
    'toolbar_flecha_izquierda.png flecha_izquierda.png',
    'toolbar_flecha_izquierda_0.png flecha_izquierda_0.png',
    of('chevron-left'),
  ),
  ...button(
    'toolbar_flecha_derecha.png flecha_derecha.png',
    'toolbar_flecha_derecha_0.png flecha_derecha_0.png',
    of('chevron-right'),
  ),
  ...button(
    'toolbar_acumuladoizquierda.png acumuladoizquierda.png',
    'toolbar_acumuladoizquierda_0.png acumuladoizquierda_0.png',
    of('chevrons-left'),
  ),
  ...button(
    'toolbar_acumuladoderecha.png acumuladoderecha.png',
    'toolbar_acumuladoderecha_0.png acumuladoderecha_0.png',
    of('chevrons-right'),
  ),

  ...button('backendon.png', 'backendoff.png', of('arrow-bar-to-left')),
  ...button('backon.png', 'backoff.png', of('arrow-left')),
  ...button('forwardon.png', 'forwardoff.png', of('arrow-right')),

  'toolbar_edit_toolbar.png': icon('settings'),
  'toolbar_edit_toolbar_over.png': icon('settings', blue),
  'toolbar_edit_toolbar_0.png': icon('settings', pale),
});

/**
 * These do not go through button, because their second picture is not a disabled one: the resting
 * arrow has the default colour and the one with over in its name is blue. The same holds for the
 * over pictures in the main menu, and toolbar_edit_toolbar has all three states.
 */
const toolbarArrows = pictures(20, {
  'uparrowtb.png': icon('chevron-up'),
  'uparrowtbover.png': icon('chevron-up', blue),
  'downarrowtb.png': icon('chevron-down'),
  'downarrowtbover.png': icon('chevron-down', blue),
});

/** The first generation of the analysis toolbar; its other buttons share the pictures of the menus. */
const classicToolbar = pictures(20, {
  ...button('changeper.gif', 'changeperdisabled.gif', of('calendar-repeat')),
  ...button('arrowleft.gif', 'arrowleftdisabled.gif', of('chevron-left')),
  ...button('arrowright.gif', 'arrowrightdisabled.gif', of('chevron-right')),
  ...button('arrowsleft.gif', 'arrowsleftdisabled.gif', of('chevrons-left')),
  ...button('arrowsright.gif', 'arrowsrightdisabled.gif', of('chevrons-right')),
  ...button('dates-tb.gif', 'dates-tbdisabled.gif', (colour) =>
    marked(icon('calendar', colour), 'arrows-horizontal', colour),
  ),
  ...button('mododeedicion.gif', 'mododeediciondisabled.gif', of('pencil')),
  'mododeedicionon.gif': pressed('pencil'),
  ...button('tablechart.gif', 'tablechart_disabled.gif', (colour) =>
    marked(icon('table', colour), 'chart-line', colour),
  ),
  ...button('celldrilldownon.gif', 'celldrilldownoff.gif', of('table-down')),
  ...button('graphproperties.gif', 'graphproperties_disabled.gif graphpropertiesoff.gif', (colour) =>
    marked(icon('chart-area-line', colour), 'dots', colour),
  ),
  'perioddisabled.gif': icon('calendar', pale),
  'eastreedisabled.gif': icon('list-tree', pale),
  'easmessage_off.gif': icon('messages', pale),
  'harlune_disabled.gif': icon('mail-fast', pale),
  'exceldisabled.gif': icon('file-spreadsheet', pale),
  'printdisabled.gif': icon('printer', pale),
  'indicator-tb_disabled.gif': icon('number-123', pale),
  'dimension_disabled.gif': icon('tag', pale),
  'addcalculatedcol_disabled.gif': marked(icon('table-column', pale), 'math-function', pale),
  'sum_b_disabled.gif': icon('sum', pale),
  'sumpivot_b_disabled.gif': marked(icon('sum', pale), 'arrow-right', pale),
  'anihelp_disabled.gif': icon('help', pale),
  'showfilter_disabled.gif': marked(icon('filter', pale), 'eye', pale),
});

/** The icon bar that slides out of a stage's menu button. */
const mainMenu = pictures(28, {
  'mm_refresh.png mm_refresh_3.png': icon('refresh'),
  'mm_dashboardexplorer.png': icon('folders'),
  'mm_defaultdashboard.png': icon('home'),
  'mm_previousdashboard.png': icon('square-rounded-arrow-left'),
  'mm_export_dash.png': icon('file-export'),
  'mm_cuadernoimp.png': icon('notebook'),
  'mm_popupfilters.png': icon('filter'),
  'mm_masterfilter.png': icon('filter-share'),
  'mm_bar.png': separator(28),
  'mm_webdesigner.png': icon('layout-grid-add'),
  'mm_ars.png': icon('file-pencil'),
  'mm_eas.png': icon('table-plus'),
  'mm_adminreport.png': icon('briefcase'),
  'mm_socialbi.png': icon('messages'),
  'mm_harlune.png': icon('mail-fast'),
  'tools.PNG': icon('tools'),
  'mm_configuracion.png': icon('settings'),
  'mm_close.png': icon('door-exit'),
  'mainmenu.gif wd_mainmenu.png wd_tb_expand.png menubars2.png': icon('menu-2'),
  'mainmenu_animation.gif wd_tb_expand_over.png': icon('menu-2', blue),
  'wd_tb_collapse.png': icon('menu-deep'),
  'wd_tb_collapse_over.png': icon('menu-deep', blue),
  // A dashboard's own menu, beside its name: three lines are the explorer's.
  'mm_tb_expand.png': icon('dots-vertical'),
  'mm_tb_expand_over.png': icon('dots-vertical', blue),
  'mm_tb_collapse.png': icon('chevron-left'),
  'mm_tb_collapse_over.png': icon('chevron-left', blue),
  'Menu_Desplegable.png': icon('layout-sidebar-left-collapse'),
});

/**
 * Stands in a group of its own because the size is a pair: the picture is 10 wide and 28 high,
 * like the drawing that separator returns, while the other toolbar groups give one number for a
 * square. A change of height has to be made in both places.
 */
const separators = pictures([10, 28], { 'toolbar_barra.png': separator(28) });

/** The phone app's tab bar, in the five sizes that a device may ask for. */
const tabs: Record<string, string> = {
  default: 'home',
  previous: 'arrow-back-up',
  explorer: 'folders',
  favorites: 'star',
  refresh: 'refresh',
  cache: 'eraser',
  about: 'info-circle',
  logout: 'logout',
  flotantes: 'filter',
  more: 'dots',
  back: 'chevron-left',
  apply: 'check',
  sort: 'arrows-sort',
  cancel: 'x',
};
/**
 * Makes one record for each size and merges the five into a new object, 14 tabs in 5 sizes, so 70
 * pictures. The sizes are text because the file names need the leading zero: '036' is drawn at 36
 * and named dash_default_036.png, and a plain number would lose it. Since the size is part of the
 * key, the records do not overwrite one another. Each size is a file of its own, hence density 1.
 * The keys step out of the usual picture folder with a relative path, so they must keep their
 * beginning.
 */
export const tabBar: Pictures = Object.assign(
  {},
  ...['036', '048', '072', '096', '144'].map((size) =>
    pictures(
      Number(size),
      Object.fromEntries(
        Object.entries(tabs).map(([tab, name]) => [`../shell/images/dash_${tab}_${size}.png`, icon(name)]),
      ),
      { density: 1 },
    ),
  ),
);

/**
 * The tab bar is not merged in here, so code that wants all the pictures has to take tabBar as
 * well. Among these groups the later one wins when a key occurs twice, which makes their order
 * matter as soon as two of them use the same file name.
 */
export const toolbars: Pictures = {
  ...toolbar,
  ...toolbarArrows,
  ...classicToolbar,
  ...mainMenu,
  ...separators,
};
