// The phone app for a browser, in dist/app/: its own page, the service worker, and the web client packaged with it.
import { createHash } from 'node:crypto';
import { cpSync, mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join, relative } from 'node:path';
import { build } from 'esbuild';

const APP = 'dist/app';
const BROWSER_DEVICE = 'src/surroundings/device/browser';

/**
 * Runs when the scripts, styles and pictures of the web client are in dist/.
 * @param {import('esbuild').BuildOptions} inBrowser
 */
export async function buildApp(inBrowser) {
  rmSync(APP, { recursive: true, force: true });
  cpSync('src/shell/html', APP, { recursive: true });
  cpSync('dist/js/shell.js', join(APP, 'shell.js'));
  cpSync('dist/shell', APP, { recursive: true }); // the style and the tab bar's pictures of the app's own page
  packWebClient(join(APP, 'xylarWebG9'));
  const files = filesIn(APP);
  const number = buildNumber(files);
  const start = join(APP, 'index.html');
  writeFileSync(start, readFileSync(start, 'utf8').replace('data-build=""', `data-build="${number}"`));
  await buildServiceWorker(inBrowser, { files: ['', 'settings.json', ...files], number });
}

/**
 * All of the web client in one file, and the list of what is in it: a thousand requests would take seconds.
 * @param {string} folder
 */
function packWebClient(folder) {
  cpSync('src/webclient/analysis/toolbar/xylartoolbarN.html', 'dist/xylartoolbarN.html');
  const parts = ['js', 'css', 'images', 'bpm']
    .flatMap((part) => filesIn(join('dist', part)).map((name) => `${part}/${name}`))
    .filter((name) => !name.endsWith('.map') && name !== 'js/shell.js');
  const names = ['xylartoolbarN.html', ...parts];
  const contents = names.map((name) => readFileSync(join('dist', name)));
  mkdirSync(folder);
  writeFileSync(join(folder, 'files.json'), JSON.stringify(names.map((name, at) => [name, contents[at]?.length])));
  writeFileSync(join(folder, 'files.bin'), Buffer.concat(contents));
}

/**
 * All files below a folder, as their paths in it.
 * @param {string} folder
 */
function filesIn(folder) {
  return readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile())
    .map((entry) => relative(folder, join(entry.parentPath, entry.name)).replaceAll('\\', '/'))
    .sort();
}

/**
 * Another app, another number: a device that finds a new one copies the packaged web client again.
 * @param {string[]} files
 */
function buildNumber(files) {
  const hash = createHash('sha256');
  for (const file of files) hash.update(file).update(readFileSync(join(APP, file)));
  return hash.digest().readUInt32BE();
}

/**
 * @param {import('esbuild').BuildOptions} inBrowser
 * @param {{ files: string[], number: number }} app
 */
async function buildServiceWorker(inBrowser, { files, number }) {
  const options = { ...inBrowser, sourcemap: false };
  const bridge = await build({
    ...options,
    entryPoints: [`${BROWSER_DEVICE}/pageBridge.ts`],
    write: false,
  });
  await build({
    ...options,
    entryPoints: [`${BROWSER_DEVICE}/serviceWorker.ts`],
    outdir: APP,
    define: {
      APP_FILES: JSON.stringify(files.map((file) => `/${file}`)),
      APP_VERSION: JSON.stringify(String(number)),
      BRIDGE_SCRIPT: JSON.stringify(bridge.outputFiles[0]?.text.trim()),
    },
  });
}
