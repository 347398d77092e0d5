/** The kinds of chart that people can choose, in the order in which menus offer them. */
import type { ColumnFunction } from './columnFunctions';

/** The keys are those of chart definitions. */
export const chartKinds: readonly ColumnFunction[] = [
  { key: 'line', text: 218, image: 'sub_linea.gif' },
  { key: 'barSide', text: 219, image: 'sub_barra.gif' },
  { key: 'lineCurve', text: 220, image: 'sub_lineacurva.gif' },
  { key: 'scatter', text: 221, image: 'sub_puntos.gif' },
  { key: 'pie', text: 222, image: 'sub_pie.gif' },
  { key: 'area', text: 223, image: 'sub_area.gif' },
  { key: 'lineStep', text: 224, image: 'sub_intervalo.gif' },
  { key: 'dona', text: 225, image: 'sub_dona.gif' },
  { key: 'bubble', text: 226, image: 'sub_burbuja.gif' },
  { key: 'gantt', text: 227, image: 'sub_gantt.gif' },
  { key: 'pareto', text: 573, image: 'sub_pareto.gif' },
  { key: 'incbar2cols', text: 799, image: 'sub_incbar2cols.gif' },
];
