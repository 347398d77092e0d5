import { build } from 'esbuild';
import { readSources } from './sources.mjs';

/** Modules give the values that they own a first value when they load: `page.aDataF ??= []`. A script wraps them. */
const FIRST_VALUE = /^page\.([\w$]+) (?:\?\?|\|\|)?= /gm;
const FIRST_VALUE_IN_SCRIPT = /^ {2}page\.([\w$]+) (?:\?\?|\|\|)?= /gm;
/** A read that is content with nothing, `page.jsDir ?? ''`, needs no owner. */
const READ = /(?<![\w$.])page\.([\w$]+)(?!\s*(?:\?\?|\|\||\?\.|=[^=]|[\w$]))/g;
const READ_BY_NAME = /\{([^{}]*)\} = page;/g;

/** What modules declare on the page, and which of it is no more than a flag. */
const DECLARED = /interface PageState \{\n(.*?)\n {2}\}/gs;
const FLAG = /^ {4}([\w$]+)\??: (?:boolean|[01])(?: \| (?:boolean|[01]|undefined))*;/gm;
/** Scripts change flags of their own: `page.bClicked = true`, `Object.assign(page, { bClicked: true })`. */
const CHANGED = /\bpage\.([\w$]+) (?:\|\||&&)?= /g;
const CHANGED_BY_NAME = /Object\.assign\(page, \{([^}]*)\}/g;
const TAKEN = /takeSwitchesAsTexts\(([^)]*)\)/g;

/**
 * A page needs the owner of each value that its script reads: without it the value is missing there, although it has a
 * type. Looks at the finished scripts, as a page may leave out functions of a module that it uses.
 * @param {string[]} entryPoints
 */
export async function checkOwners(entryPoints) {
  const sources = readSources();
  checkFlags(sources);
  const owners = findOwners(sources);
  const { outputFiles } = await build({ entryPoints, bundle: true, write: false, outdir: 'pages', target: 'es2022' });
  const wrong = outputFiles.flatMap(({ path, text }) => {
    const given = new Set(Array.from(text.matchAll(FIRST_VALUE_IN_SCRIPT), ([, name = '']) => name));
    return [...valuesReadIn(text)]
      .filter((name) => owners.has(name) && !given.has(name))
      .map((name) => `${path.replace(/.*\//, '')} reads ${name}, which ${owners.get(name)} gives a value`);
  });
  if (wrong.length > 0)
    throw new Error(
      `Import the owners of these values, or let the page's entry give them their value:\n  ${wrong.join('\n  ')}`,
    );
}

/**
 * A flag that none of our scripts changes is there for the server's pages, and these write "0" as well as 0, which plain
 * truth takes for on.
 * @param {Map<string, string>} sources
 */
function checkFlags(sources) {
  const texts = [...sources.values()].join('\n');
  const known = new Set(Array.from(texts.matchAll(CHANGED), ([, name]) => name));
  for (const [, names = ''] of [...texts.matchAll(CHANGED_BY_NAME), ...texts.matchAll(TAKEN)])
    for (const [name] of names.matchAll(/[\w$]+/g)) known.add(name);
  const wrong = [...sources].flatMap(([file, text]) => {
    const flags = Array.from(text.matchAll(DECLARED), ([, members = '']) => [...members.matchAll(FLAG)]).flat();
    return flags.filter(([, name]) => !known.has(name)).map(([, name]) => `${name}, in ${file}`);
  });
  if (wrong.length > 0)
    throw new Error(
      `Pages may write these flags as texts, and "0" would count as on. Name them in takeSwitchesAsTexts (common/values/flags.ts) where they are declared:\n  ${wrong.join('\n  ')}`,
    );
}

/**
 * The module that gives a value its first one, by the value's name.
 * @param {Map<string, string>} sources
 */
function findOwners(sources) {
  /** @type {Map<string, string>} */
  const owners = new Map();
  for (const [file, text] of sources) for (const [, name = ''] of text.matchAll(FIRST_VALUE)) owners.set(name, file);
  return owners;
}

/** @param {string} script */
function valuesReadIn(script) {
  const listed = Array.from(script.matchAll(READ_BY_NAME), ([, names = '']) => names.split(','));
  const names = listed.flat().map((name) => name.split(/[:=]/)[0]?.trim() ?? '');
  return new Set([...names, ...Array.from(script.matchAll(READ), ([, name = '']) => name)]);
}
