import { readdirSync, readFileSync } from 'node:fs';
import { build } from 'esbuild';

/** Modules give the values that they own a first value when they load: `page.aDataF ??= []`. A script wraps them. */
const FIRST_VALUE = /^page\.([\w$]+) (?:\?\?|\|\|)?= /gm;
const FIRST_VALUE_IN_SCRIPT = /^ {2}page\.([\w$]+) (?:\?\?|\|\|)?= /gm;
/** A read that is content with nothing, `page.jsDir ?? ''`, needs no owner. */
const READ = /(?<![\w$.])page\.([\w$]+)(?!\s*(?:\?\?|\|\||\?\.|=[^=]|[\w$]))/g;
const READ_BY_NAME = /\{([^{}]*)\} = page;/g;

/**
 * A page needs the owner of each value that its script reads: without it the value is missing there, although it has a
 * type. Looks at the finished scripts, as a page may leave out functions of a module that it uses.
 * @param {string[]} entryPoints
 */
export async function checkOwners(entryPoints) {
  const owners = findOwners();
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

/** The module that gives a value its first one, by the value's name. */
function findOwners() {
  /** @type {Map<string, string>} */
  const owners = new Map();
  for (const file of readdirSync('src', { recursive: true, encoding: 'utf8' })) {
    if (!file.endsWith('.ts') || file.endsWith('.test.ts')) continue;
    for (const [, name = ''] of readFileSync(`src/${file}`, 'utf8').matchAll(FIRST_VALUE))
      owners.set(name, `src/${file}`);
  }
  return owners;
}

/** @param {string} script */
function valuesReadIn(script) {
  const listed = Array.from(script.matchAll(READ_BY_NAME), ([, names = '']) => names.split(','));
  const names = listed.flat().map((name) => name.split(/[:=]/)[0]?.trim() ?? '');
  return new Set([...names, ...Array.from(script.matchAll(READ), ([, name = '']) => name)]);
}
