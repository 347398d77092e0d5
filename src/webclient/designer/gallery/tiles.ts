/** The kinds of charts, gauges, maps and views that the gallery shows, each with its picture. */

/** One below the other, from the lowest picture to the one that people see whole. */
type Layer = readonly [id: string, file: string];

export interface Tile {
  name: string;
  layers: readonly Layer[];
  /** Of its pictures, where they are smaller than their place. */
  height?: number;
}

export interface Shelf {
  id: string;
  name: string;
  /** The size of its tiles. */
  width: number;
  height: number;
  tiles: readonly Tile[];
}

type Kind = readonly [id: string, name: string, file: string];
type Gauge = readonly [id: string, background: string, name: string];

const charts: readonly Kind[] = [
  ['barSquare', 'Barras cuadradas', 'chart_bar_Square.png'],
  ['barCyl', 'Barras cilindricas', 'chart_bar_Cyl.png'],
  ['barStack', 'Barras apiladas', 'chart_bar_Stack.png'],
  ['barStack100', 'Barras apiladas 100%', 'chart_bar_Stack_100.png'],
  ['line', 'Lineas', 'chart_lines.png'],
  ['lineStep', 'Lineas escalanodas', 'chart_line_Step.png'],
  ['lineCurve', 'Lineas curva', 'chart_line_Curve.png'],
  ['areaStack', 'Areas apiladas', 'chart_area_Stack.png'],
  ['bubbles', 'Burbujas', 'chart_bubbles.png'],
  ['bubblesXYZ', 'Burbujas Z', 'chart_bubbles_XYZ.png'],
  ['scatter', 'Puntos', 'chart_scatter.png'],
  ['donaLabels', 'Dona con etiquetas', 'chart_dona_labels.png'],
  ['pieLabels', 'Pie con etiquetas', 'chart_pie_labels.png'],
  ['pieLegend', 'Pie con legendas', 'chart_pie_legend.png'],
];

const gauges: readonly Gauge[] = [
  ['gau_circle_stripe_0_concave', 'gau_yellow_sh_shine.png', 'Gauge circular efecto concavo'],
  ['gau_circle_stripe_0_grad', 'gau_red_sh_gra2.png', 'Gauge circular efecto gradiante'],
  ['gau_circle_stripe_0_radial', 'gau_yellow_sh_shine.png', 'Gauge circular efecto radial'],
  ['gau_circle_stripe_0_ring', 'gau_red_sh_gra1.png', 'Gauge circular efecto anillo'],
  ['gau_circle_stripe_0_rounded', 'gau_black_sh.png', 'Gauge circular efecto redondeado'],
  ['gau_circle_stripe_0_slices', 'gau_blue_sh_shine.png', 'Gauge circular efecto rebanadas'],
  ['gau_circle_stripe_10_rounded', 'gau_black_sh.png', 'Gauge circular minimo efecto redondeado'],
  ['gau_circle_stripe_10_ring', 'gau_black_sh_icons.png', 'Gauge circular minimo efecto anillo'],
  ['gau_circle_stripe_10_concave', 'gau_green_sh_shine.png', 'Gauge circular minimo efecto concavo'],
  ['gau_omega_stripe_6_concave', 'gau_green_sh_shine.png', 'Gauge omega efecto concavo'],
  ['gau_omega_stripe_6_ring', 'gau_green_sh_shine.png', 'Gauge omega efecto anillo'],
  ['gau_omega_stripe_6_rounded', 'gau_green_sh_shine.png', 'Gauge omega efecto redondeado'],
  ['gau_omega_stripe_6_slices', 'gau_green_sh_shine.png', 'Gauge omega efecto rebanadas'],
  ['gau_spiral_stripe_6_rounded', 'gau_green_sh_shine.png', 'Gauge espiral efecto redondeado'],
  ['gau_spiral_stripe_6_grad', 'gau_green_sh_shine.png', 'Gauge espiral efecto gradiante'],
  ['gau_semi_stripe_6_rounded', 'vel_cfeaz_half97.png', 'Gauge medio circulo efecto redondeado'],
  ['gau_semi_stripe_6_ring', 'gau_red_shine_half97.png', 'Gauge medio circulo efecto anillo'],
  ['gau_semi_stripe_6_concave', 'vel_black_half97.png', 'Gauge medio circulo efecto concavo'],
];

const maps: readonly Kind[] = [
  ['mapGoogle', 'Mapa de Google', 'map_Google.png'],
  ['mapXMF', 'Mapa de Regiones', 'map_XMF.png'],
  ['mapWordCloud', 'Nube de Palabras', 'map_WordCloud.png'],
  ['mapBubbleMap', 'Mapa de Burbujas', 'map_Bubbles.png'],
  ['mapBubbleBounce', 'Mapa de Burbujas libres', 'map_BubbleBounce.png'],
];

const views: readonly Kind[] = [
  ['TreeMap_L1', 'Treemap 1 Nivel', 'jerarquico_TreeMap_L1.png'],
  ['TreeMap_L2', 'Treemap 2 Niveles', 'jerarquico_TreeMap_L2.png'],
  ['TreeMap_LN', 'Treemap multinivel', 'jerarquico_TreeMap_LN.png'],
  ['Venn', 'Venn', 'jerarquico_Venn.png'],
  ['Grafo', 'Grafo', 'jerarquico_Grafo.png'],
  ['Tree', 'Tree', 'jerarquico_Tree.png'],
  ['Wheel', 'Wheel', 'jerarquico_Wheel.png'],
  ['HeatMap', 'HeatMap', 'jerarquico_HeatMap.png'],
];

const HALF_GAUGE = 48;

function tileOf([id, name, file]: Kind): Tile {
  return { name, layers: [[id, file]] };
}

/** On its background lie the bands of its alarms, and on these its dial. */
function gaugeTile([id, background, name]: Gauge): Tile {
  const layers: Layer[] = [
    [`img_${id}`, background],
    [`alarm_${id}`, `${id}_alarms.png`],
    [id, `${id}.png`],
  ];
  return { name, layers, ...(id.startsWith('gau_semi_') && { height: HALF_GAUGE }) };
}

export const shelves: readonly Shelf[] = [
  { id: 'tab_Gallery_Chart', name: 'Galeria Graficas', width: 226, height: 90, tiles: charts.map(tileOf) },
  { id: 'tab_Gallery_Gauge', name: 'Galeria Velocimetros', width: 100, height: 100, tiles: gauges.map(gaugeTile) },
  { id: 'tab_Gallery_Mapas', name: 'Galeria Mapas', width: 226, height: 90, tiles: maps.map(tileOf) },
  { id: 'tab_Gallery_Jerarquicos', name: 'Galeria Jerarquicos', width: 180, height: 180, tiles: views.map(tileOf) },
];
