// npm run build: the page scripts, language tables, pictures, styles and the sample server, all into dist/.
import { readdirSync } from 'node:fs';
import { pathToFileURL } from 'node:url';
import { build } from 'esbuild';
import { OLDEST_BROWSERS } from './browsers.mjs';
import { buildApp } from './buildApp.mjs';
import { checkFloors } from './floors.mjs';
import { buildLook } from './look.mjs';
import { checkOwners } from './owners.mjs';

const PAGES = readdirSync('src/pages').map((file) => `src/pages/${file}`);

/** @type {import('esbuild').BuildOptions} */
const inBrowser = {
  bundle: true,
  minify: true,
  sourcemap: true,
  format: 'iife',
  inject: ['tools/keptGlobals.js'],
  target: OLDEST_BROWSERS,
  logLevel: 'warning',
};

export async function buildAll() {
  checkFloors();
  await Promise.all([buildPages(), checkOwners(PAGES), buildSample(), buildLook()]);
  await buildApp(inBrowser);
}

/** Classic scripts: the server's inline scripts run while the page still loads, before any module would. */
async function buildPages() {
  const languages = ['BE', 'ES'].map((code) => `src/webclient/common/texts/${code}.ts`);
  const entryPoints = [...PAGES, ...languages];
  await build({
    ...inBrowser,
    entryPoints,
    entryNames: '[name]',
    outdir: 'dist/js',
  });
}

async function buildSample() {
  await build({
    entryPoints: ['sample/start.ts'],
    outdir: 'dist/sample',
    bundle: true,
    platform: 'node',
    format: 'esm',
    target: 'node20',
    logLevel: 'warning',
  });
  const entryPoints = ['chartGallery', 'reportDrawings', 'typedNumbers'].map((name) => `sample/browser/${name}.ts`);
  await build({ ...inBrowser, entryPoints, outdir: 'dist/js' });
}

if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href) {
  const started = Date.now();
  await buildAll();
  console.log(`Built into dist/ in ${((Date.now() - started) / 1000).toFixed(1)} s.`);
}
