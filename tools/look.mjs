import { createHash } from 'node:crypto';
import { existsSync, readFileSync } from 'node:fs';
import { mkdir, readFile, rm, writeFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { crc32 } from 'node:zlib';
import { renderAsync } from '@resvg/resvg-js';
import { build } from 'esbuild';
import { OLDEST_BROWSERS } from './browsers.mjs';

/** @typedef {import('../src/look/pictures/picture').Picture} Picture */

const IMAGES = 'dist/images';
const MADE = 'dist/images.made';
const ICONS = 'node_modules/@tabler/icons';
const FRAME_MILLISECONDS = 70;

/** The pictures and style sheets of the client, into dist/images/ and dist/css/; the phone app's own page has its share in dist/shell/. */
export async function buildLook() {
  const { outputFiles } = await build({
    entryPoints: ['src/look/pictures/index.ts'],
    bundle: true,
    write: false,
    format: 'esm',
  });
  const [{ text = '' } = {}] = outputFiles;
  /** @type {typeof import('../src/look/pictures/index')} */
  const look = await import(`data:text/javascript;base64,${Buffer.from(text).toString('base64')}`);
  await Promise.all([
    buildStyles('client', 'dist/css', look.sizeRules(look.allPictures)),
    buildStyles('jovrel_modal', 'dist/css'),
    buildStyles('outlineMap', 'dist/css'),
    buildStyles('shell', 'dist/shell/css'),
    buildPictures(text, look),
  ]);
}

/**
 * @param {string} name
 * @param {string} folder
 */
async function buildStyles(name, folder, moreRules = '') {
  await build({
    stdin: { contents: `@import "./${name}.css";\n${moreRules}`, loader: 'css', resolveDir: 'src/look/styles' },
    outfile: `${folder}/${name}.css`,
    bundle: true,
    minify: true,
    target: OLDEST_BROWSERS,
    external: ['../images/*'],
    loader: { '.woff2': 'file', '.svg': 'dataurl', '.png': 'dataurl' },
    assetNames: 'fonts/[name]',
    logLevel: 'warning',
  });
}

/**
 * Draws the picture files, when what they are drawn from has changed since.
 * @param {string} text the table of pictures as one script
 * @param {typeof import('../src/look/pictures/index')} look
 */
async function buildPictures(text, { allPictures, toSvg }) {
  const drawnFrom = createHash('sha256')
    .update(text)
    .update(await readFile('tools/look.mjs'))
    .update(await readFile(`${ICONS}/package.json`))
    .digest('hex');
  if (existsSync(MADE) && readFileSync(MADE, 'utf8') === drawnFrom) return;

  await rm(IMAGES, { recursive: true, force: true });
  /** @type {Map<Picture, Promise<Buffer>>} names of the same picture share its bytes */
  const drawn = new Map();
  await Promise.all(
    Object.entries(allPictures).map(async ([name, picture]) => {
      const bytes = drawn.get(picture) ?? toPng(picture, (turn) => toSvg(picture, readIcon, turn));
      drawn.set(picture, bytes);
      const file = join(IMAGES, name);
      await mkdir(dirname(file), { recursive: true });
      await writeFile(file, await bytes);
    }),
  );
  await writeFile(MADE, drawnFrom);
}

/**
 * The inner shapes of an icon, without the empty square that each one begins with.
 * @param {string} name
 */
function readIcon(name) {
  const path = name.endsWith('-filled') ? `filled/${name.slice(0, -'-filled'.length)}` : `outline/${name}`;
  const svg = readFileSync(`${ICONS}/icons/${path}.svg`, 'utf8');
  return svg.slice(svg.indexOf('>') + 1, svg.lastIndexOf('</svg>')).replace(/<path stroke="none"[^>]*>/, '');
}

/**
 * @param {Picture} picture
 * @param {(turn: number) => string} svg
 */
async function toPng({ width, density, frames }, svg) {
  const pngs = await Promise.all(
    Array.from({ length: frames }, async (_, frame) => {
      const image = await renderAsync(svg(frame / frames), { fitTo: { mode: 'width', value: width * density } });
      return image.asPng();
    }),
  );
  return frames === 1 ? Buffer.from(pngs[0] ?? []) : animate(pngs);
}

/**
 * One moving PNG out of still ones: the first frame is an ordinary picture, the others follow as numbered frame data.
 * @param {Buffer[]} pngs all of one size
 */
function animate(pngs) {
  let sequence = 0;
  const parts = pngs.map(readChunks);
  const header = parts[0]?.find(({ type }) => type === 'IHDR')?.data ?? Buffer.alloc(13);
  const count = Buffer.alloc(8); // frames, and 0 for turning without end
  count.writeUInt32BE(pngs.length);
  const frames = parts.flatMap((chunks, index) => {
    const control = Buffer.alloc(26);
    control.writeUInt32BE(sequence++, 0);
    header.copy(control, 4, 0, 8); // width and height
    control.writeUInt16BE(FRAME_MILLISECONDS, 20);
    control.writeUInt16BE(1000, 22);
    const pieces = chunks
      .filter(({ type }) => type === 'IDAT')
      .map(({ data }) => {
        if (index === 0) return chunk('IDAT', data);
        const number = Buffer.alloc(4);
        number.writeUInt32BE(sequence++);
        return chunk('fdAT', Buffer.concat([number, data]));
      });
    return [chunk('fcTL', control), ...pieces];
  });
  const signature = pngs[0]?.subarray(0, 8) ?? Buffer.alloc(0);
  return Buffer.concat([
    signature,
    chunk('IHDR', header),
    chunk('acTL', count),
    ...frames,
    chunk('IEND', Buffer.alloc(0)),
  ]);
}

/** @param {Buffer} png */
function readChunks(png) {
  /** @type {{ type: string, data: Buffer }[]} */
  const chunks = [];
  for (let at = 8; at < png.length; ) {
    const length = png.readUInt32BE(at);
    chunks.push({ type: png.toString('latin1', at + 4, at + 8), data: png.subarray(at + 8, at + 8 + length) });
    at += length + 12;
  }
  return chunks;
}

/**
 * @param {string} type
 * @param {Buffer} data
 */
function chunk(type, data) {
  const body = Buffer.concat([Buffer.from(type, 'latin1'), data]);
  const ends = Buffer.alloc(8);
  ends.writeUInt32BE(data.length);
  ends.writeUInt32BE(crc32(body), 4);
  return Buffer.concat([ends.subarray(0, 4), body, ends.subarray(4)]);
}
