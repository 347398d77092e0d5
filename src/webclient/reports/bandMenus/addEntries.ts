/** "Add": what a band can get, and the sections and groups around it. */
import { page } from '../../../page';
import type { Section } from '../../../surroundings/reportLayout/sections/section';
import { choice, type MenuEntry, when } from '../../common/menus/entries';
import { sameKey } from '../../common/sameKey';
import '../../common/texts/table';
import { getCubeType } from '../../data/catalogue/cubeList';
import type { Key } from '../../data/catalogue/cubes';
import '../menuState';
import { reportPage } from '../reportPage';
import { mayGroup } from './sectionEntries';
import { isGroupBand } from './target';

const RELATIONAL = 3;

/** Without a section for the parts around them. */
export function addEntries(section: Section | null, kind: string | undefined): MenuEntry[] {
  const { ML } = page;
  const special = [choice('FEC,ADD', ML[301]), choice('ORA,ADD', ML[152]), choice('NOP,ADD', ML[626])];
  const drawings = [
    choice('IMG,ADD', ML[361]),
    choice('LIN,ADD', ML[218]),
    choice('GRP,ADD', ML[248]),
    choice('VEL,ADD', ML.Gauge),
    choice('PGB,ADD', ML.Progress_Bar),
  ];
  const sections = [
    choice('SEC,ADD,0', ML[169]),
    choice('SEC,ADD,1', ML[634]),
    ...when(section && mayGroup(section), choice('CUT,ADD', ML[605])),
  ];
  return [
    choice('LBL,ADD', ML[584]),
    { title: ML[355], entries: dataEntries(section, kind) },
    { title: ML[650], entries: special },
    { title: ML[651], entries: drawings },
    { title: ML[578], entries: sections },
  ];
}

function dataEntries(section: Section | null, kind: string | undefined): MenuEntry[] {
  const { ML } = page;
  const isOfGroup = isGroupBand(kind);
  return [
    ...when(kind === 'body', choice('DIM,ADD', ML[354]), choice('IND,ADD', ML[95])),
    ...when(isOfGroup && section && hasAttributes(section), choice('DMA,ADD', `${ML[354]}(${ML[637]})`)),
    ...when(isOfGroup, choice('IND,ADD', ML[353])),
    choice('CAL,ADD', ML[616]),
    choice('TTL,ADD', ML[106]),
  ];
}

function hasAttributes({ divSection: { subtype, cubekey } }: Section): boolean {
  return !sameKey(subtype, reportPage.JovrelCube) || sameKey(cubeType(cubekey), RELATIONAL);
}

function cubeType(cube: Key): Key {
  page.aModelsType[cube] ??= getCubeType(cube);
  return page.aModelsType[cube];
}
