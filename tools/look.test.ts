/*
 * Checks the finished pictures and style sheet on disk rather than the functions that make them.
 * buildLook runs once before the tests, which then hold its files against the picture table and
 * the list of asked names.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { beforeAll, expect, test } from 'vitest';
import { allPictures } from '../src/look/pictures';
import type { Picture } from '../src/look/pictures/picture';
import { buildLook } from './look.mjs';

const files = Object.keys(allPictures);
const read = (file: string) => readFileSync(join('dist/images', file));

beforeAll(buildLook);

test('every picture that pages and scripts ask for is there', () => {
  const asked = readFileSync('src/look/pictures/asked.txt', 'utf8').trim().split('\n');
  // Asked names have no folder, so only the last part of each path counts.
  const drawn = new Set(files.map((file) => file.split('/').at(-1)));
  expect(asked.filter((name) => !drawn.has(name))).toEqual([]);
});

test('pictures that mean different things look different', () => {
  const meanings = new Map<string, Picture>();
  const alike = Object.entries(allPictures).filter(([file, picture]) => {
    if (picture.width <= 8) return false; // grounds and edges, which say nothing
    const bytes = read(file).toString('base64');
    // Names may share one Picture object; equal bytes from two different objects put the later
    // name on the list.
    const first = meanings.get(bytes) ?? picture;
    meanings.set(bytes, first);
    return first !== picture;
  });
  expect(alike.map(([file]) => file)).toEqual([]);
});

test('pictures are crisp but measure what a page expects, and the reachability probe is a single clear point', () => {
  // A PNG has its width at byte 16 and its height at 20, after signature, chunk length and type.
  const size = (file: string) => [read(file).readUInt32BE(16), read(file).readUInt32BE(20)];
  expect(size('transparent.gif')).toEqual([1, 1]);
  expect(size('delete.gif')).toEqual([32, 32]);
  const style = readFileSync('dist/css/client.css', 'utf8');
  expect(style).toMatch(/\[src\$="\/delete\.gif"\][^}]*\{height:16px\}/);
  expect(style).not.toContain('/transparent.gif');
});
