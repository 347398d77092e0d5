import { dirname, join } from 'node:path/posix';
import { readSources } from './sources.mjs';

/** The client's rooms, lowest floor first. */
const FLOORS = [
  'look',
  'surroundings',
  'common',
  'data',
  'table',
  'chart',
  'cells',
  'stage',
  'filters',
  'menus',
  'maps',
  'mainframe',
  'analysis',
  'designer',
  'reports',
];

const IMPORTED = /\b(?:from|import) ?\(?'(\.[^']+)'/g;

/**
 * Imports go down, also those of types: a module imports from its own floor and below, and never from a page. Only a
 * page may have all that another one has.
 */
export function checkFloors() {
  const wrong = [...readSources()].flatMap(([file, text]) =>
    Array.from(text.matchAll(IMPORTED), ([, path = '']) => join(dirname(file), path))
      .filter((path) => !mayImport(file, path))
      .map((path) => `${file} imports ${path}`),
  );
  if (wrong.length > 0) throw new Error(`Imports go down, calls up go through src/page.ts:\n  ${wrong.join('\n  ')}`);
}

/**
 * @param {string} from
 * @param {string} to
 */
function mayImport(from, to) {
  if (from.startsWith('src/pages/')) return true;
  if (to.startsWith('src/pages/')) return false;
  if (!to.startsWith('src/')) return true;
  return floorOf(to) <= floorOf(from);
}

/** @param {string} file the door (src/page.ts) is below everything, the shell above all that it may use */
function floorOf(file) {
  const room = /^src\/(?:webclient\/)?([^/]+)\//.exec(file)?.[1];
  if (room === undefined) return -1;
  if (room === 'shell') return FLOORS.indexOf('common') + 0.5;
  const floor = FLOORS.indexOf(room);
  if (floor < 0) throw new Error(`${file} stands in no room of the house: see FLOORS in tools/floors.mjs.`);
  return floor;
}
