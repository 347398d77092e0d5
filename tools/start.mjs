// npm start: sets up what is missing, builds, and runs the sample server until Ctrl+C.
import { ensurePackages, root } from './setup.mjs';
import { stop } from './stop.mjs';

process.chdir(root);
ensurePackages();
const { buildAll } = await import('./build.mjs');
await buildAll().catch((error) => stop(`The build failed: ${error.message}`));
await import(new URL('../dist/sample/start.js', import.meta.url).href);
