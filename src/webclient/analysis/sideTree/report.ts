/** What a report in bands can be put together of. */
import { page } from '../../../page';
import { specialhtmltochars } from '../../common/markup';
import '../../common/pageContext';
import { type ColumnFunction, columnFunctions } from '../../data/catalogue/columnFunctions';
import { command, commands, group } from '../../mainframe/tree/commands/rows';
import { nodeRow, type TreeNodeRow } from '../../mainframe/tree/node/nodeRow';
import { FIRST_LANGUAGE } from '../../menus/mainMenu/languageMenu';

export function componentsRow(): TreeNodeRow {
  return group(577, '', 'rep_componentes.gif', [
    component(584, 'LBL,ADD', 'rep_etiqueta'),
    group(355, '', 'rep_datos.gif', [
      component(354, 'DIM,ADD', 'sub_dimension'),
      component(95, 'IND,ADD', 'rep_indicador'),
      component(616, 'CAL,ADD', 'rep_calculado'),
      component(106, 'TTL,ADD', 'rep_total'),
    ]),
    group(650, '', 'rep_especiales.gif', [
      component(301, 'FEC,ADD', 'rep_fecha'),
      component(152, 'ORA,ADD', 'rep_hora'),
      component(626, 'NOP,ADD', 'rep_numpagina'),
    ]),
    group(651, '', 'rep_graficos.gif', [
      component(361, 'IMG,ADD', 'rep_imagen'),
      component(218, 'LIN,ADD', 'rep_linea'),
      component(248, 'GRP,ADD', 'rep_grafica'),
      component('Gauge', 'VEL,ADD', 'rep_velocimetro'),
      component('Progress_Bar', 'PGB,ADD', 'rep_barraprog'),
    ]),
    group(578, '', 'rep_seccion.gif', [
      component(169, 'SEC,ADD,0', 'rep_cubo'),
      component(634, 'SEC,ADD,1', 'rep_concepto'),
      component(605, 'CUT,ADD', 'rep_corte'),
    ]),
  ]);
}

function component(text: number | string, dragValue: string, image: string): TreeNodeRow {
  return command(text, dragValue, 'COMP_', `${image}.gif`);
}

export function propertiesRow(): TreeNodeRow {
  const children = [
    command(81, 'PROPS', 'COL_'),
    command(604, 'EDIT', 'COL_'),
    command(78, 'FORMAT', 'COL_'),
    command(108, 'FILTER', 'COL_'),
    command(83, 'PERIOD', 'COL_'),
    command(583, 'HIDE', 'COL_'),
    command(647, 'VIEWASIMG', 'COL_'),
    group(279, '', '', commands('ORDER,0,', 'COL_', [280, 281])),
    group(106, '', '', commands('TOT,', 'COL_', [448, 129, 130, 131, 366])),
  ];
  const image = 'images/rep_propiedades.gif';
  return nodeRow({ name: page.ML[101], dragValue: 'PROPS', image, key: 'COMP_', children });
}

/** The server can't calculate these in reports: variations, gauges, trends and the parts of KPIs. */
const NOT_IN_REPORTS = ['11', '35', '36', '37', '202', '568'];

/** Accumulated values have one level there. */
const ONE_LEVEL = ['132', '133'];

export const reportFunctions: readonly ColumnFunction[] = columnFunctions
  .filter(({ key }) => !NOT_IN_REPORTS.includes(key))
  .map((each) => {
    const [first] = Array.isArray(each.members) ? (each.members as readonly ColumnFunction[]) : [];
    return first && ONE_LEVEL.includes(each.key) ? { ...first, text: each.text } : each;
  });

/** The languages that the report can be shown in. */
export function languageRows(): TreeNodeRow[] {
  const [title = '', ...names] = page.aLanguageDescs;
  if (page.gbQTM_WMode || page.aLanguageKeys.length === 0) return [];
  const children = page.aLanguageKeys.map((key, place) =>
    nodeRow({ name: specialhtmltochars(names[place] ?? ''), dragValue: `LAN,${key - FIRST_LANGUAGE}`, key: 'LAN_' }),
  );
  return [nodeRow({ name: specialhtmltochars(title), image: 'images/rep_idioma.gif', key: 'LAN', children })];
}
