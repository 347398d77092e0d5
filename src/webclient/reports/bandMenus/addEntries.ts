/** "Add": what a band can get, and the sections and groups around it. */
import { page } from '../../../page';
import type { Section } from '../../../surroundings/reportLayout/sections/section';
import { type MenuEntry, when } from '../../common/menus/entries';
import { sameKey } from '../../common/values/sameKey';
import '../../common/texts/table';
import { getCubeType } from '../../data/catalogue/cubeList';
import type { Key } from '../../data/catalogue/cubes';
import { withIcon } from '../../data/catalogue/dimensionMenus/groupedEntries';
import { entry } from '../../designer/menus/table/entries';
import '../menuState';
import { isOfCube, isQueried } from '../sectionData';
import { isGroupBand } from './target';

/**
 * Compared with what cubeType finds; a cube of this type gets the entry for attributes in its
 * group bands.
 */
const RELATIONAL = 3;

/** Without a section for the parts around them. */
export function addEntries(section: Section | null, kind: string | undefined): MenuEntry[] {
  const { ML } = page;
  const special = [
    entry('FEC,ADD', ML[301], 'rep_fecha.gif'),
    entry('ORA,ADD', ML[152], 'rep_hora.gif'),
    entry('NOP,ADD', ML[626], 'rep_numpagina.gif'),
  ];
  const drawings = [
    entry('IMG,ADD', ML[361], 'rep_imagen.gif'),
    entry('LIN,ADD', ML[218], 'rep_linea.gif'),
    entry('GRP,ADD', ML[248], 'rep_grafica.gif'),
    entry('VEL,ADD', ML.Gauge, 'rep_velocimetro.gif'),
    entry('PGB,ADD', ML.Progress_Bar, 'rep_barraprog.gif'),
  ];
  // The entry for a group depends on the section: it is left out where there is none, as around
  // the sections, and where the section's data are queried. The two entries for new sections are
  // there in either case.
  const sections = [
    entry('SEC,ADD,0', ML[169], 'rep_cubo.gif'),
    entry('SEC,ADD,1', ML[634], 'rep_concepto.gif'),
    ...when(section && !isQueried(section), entry('CUT,ADD', ML[605], 'rep_corte.gif')),
  ];
  return [
    entry('LBL,ADD', ML[584], 'rep_etiqueta.gif'),
    { title: withIcon(ML[355], 'rep_datos.gif'), entries: dataEntries(section, kind) },
    { title: withIcon(ML[650], 'rep_especiales.gif'), entries: special },
    { title: withIcon(ML[651], 'rep_graficos.gif'), entries: drawings },
    { title: withIcon(ML[578], 'rep_seccion.gif'), entries: sections },
  ];
}

/**
 * Calculated values and totals are offered in each band, the rest by its kind. A body gets
 * dimensions and indicators. A group band gets an indicator under another label, and the dimension
 * of an attribute if the section has attributes. So 'before' in a section of a cube of type 0 gets
 * IND, CAL and TTL.
 */
function dataEntries(section: Section | null, kind: string | undefined): MenuEntry[] {
  const { ML } = page;
  const isOfGroup = isGroupBand(kind);
  return [
    ...when(
      kind === 'body',
      entry('DIM,ADD', ML[354], 'sub_dimension.gif'),
      entry('IND,ADD', ML[95], 'rep_indicador.gif'),
    ),
    ...when(
      isOfGroup && section && hasAttributes(section),
      entry('DMA,ADD', `${ML[354]}(${ML[637]})`, 'sub_dimension.gif'),
    ),
    ...when(isOfGroup, entry('IND,ADD', ML[353], 'rep_indicador.gif')),
    entry('CAL,ADD', ML[616], 'rep_calculado.gif'),
    entry('TTL,ADD', ML[106], 'rep_total.gif'),
  ];
}

/**
 * What is not a cube passes without a look at its type. The order matters, since the key of a
 * concept must not reach cubeType, which would file it among the cubes.
 */
function hasAttributes(section: Section): boolean {
  return !isOfCube(section) || sameKey(cubeType(section.divSection.cubekey), RELATIONAL);
}

function cubeType(cube: Key): Key {
  // Asks once for each cube and keeps the answer on the page. A type of 0 is kept too, as `??=`
  // replaces just null and undefined.
  page.aModelsType[cube] ??= getCubeType(cube);
  return page.aModelsType[cube];
}
