/**
 * Data that the server has filtered by a choice stay in the page when another choice takes its place. When the first one
 * comes back, no request is needed.
 */
import { page } from '../../../page';
import { componentOf } from '../../common/components/componentIds';
import { GetElementWithId } from '../../common/elements';
import { sameKey } from '../../common/values/sameKey';
import type { Key } from '../../data/catalogue/cubes';
import { dataFrame } from '../../data/dataPage/dataFrame';
import { removeFilterDims } from '../../data/filterText/dimensions';
import { LOADED, NOT_REQUESTED } from '../../table/model/arrival';
import type { cCellFill } from '../declaration/cell';
import '../declaration/declaring';
import { DATES, REQUEST } from '../sharedRequests/sharing';

/** A choice in the dimensions "1,2" of a cube. The filter is empty for all members. */
export interface EarlierChoice {
  cube: Key;
  dimensions: string;
  filter: string;
}

interface KeptFrame {
  id: string;
  /** By cell id, what was asked for it. */
  questions: ReadonlyMap<string, string>;
}

/** By filter, the choice made last behind the others. */
const keptFrames = new Map<string, KeptFrame[]>();
let frameCount = 0;

/** People go back to what they have just left. Each further choice would cost the memory of its data. */
const MOST_CHOICES = 4;

/**
 * The choice that these components follow is about to change: gives their data frames other names, so that the next data
 * go into new ones.
 */
export function keepData(choice: EarlierChoice, components: readonly string[]): void {
  const following = new Set(cellsOf(components).map(({ compID }) => compID));
  const frames = [...following].filter((id) => /^GC\d+$/.test(id) && dataFrame(id)?.sFilter === choice.filter);
  if (frames.length === 0) return;
  const kept = frames.map((id) => keep(id, choice));
  const earlier = dropUnused(keptFrames.get(choice.filter) ?? []);
  keptFrames.delete(choice.filter); // it becomes the latest
  keptFrames.set(choice.filter, [...kept, ...earlier]);
  for (const [filter, oldest] of [...keptFrames].slice(0, -MOST_CHOICES)) {
    const used = dropUnused(oldest);
    if (used.length > 0) keptFrames.set(filter, used);
    else keptFrames.delete(filter);
  }
}

function keep(frameId: string, choice: EarlierChoice): KeptFrame {
  const id = `${frameId}_${++frameCount}`;
  const frame = GetElementWithId(`frameAppCache${frameId}`) as HTMLIFrameElement;
  frame.id = `frameAppCache${id}`;
  frame.name = frame.id;
  if (frame.contentWindow) frame.contentWindow.name = frame.id; // posts look for this one
  const cells = page.aCells.filter(({ compID }) => compID === frameId);
  for (const cell of cells) cell.compID = id;
  return { id, questions: new Map(cells.map((cell) => [cell.sId, questionOf(cell, choice)])) };
}

/**
 * Gives these components the data of the choice. False: some were never there, or were asked for something else, or what
 * shows was painted by the server.
 */
export function takeBackData(choice: EarlierChoice, components: readonly string[]): boolean {
  const frames = keptFrames.get(choice.filter) ?? [];
  const cells = cellsOf(components);
  if (cells.some(({ nDataFromGJD }) => nDataFromGJD === NOT_REQUESTED)) return false;
  const found = cells.flatMap((cell) => {
    const question = questionOf(cell, choice);
    return frames.find(({ questions }) => questions.get(cell.sId) === question) ?? [];
  });
  if (cells.length === 0 || found.length < cells.length) return false;
  for (const [index, cell] of cells.entries()) Object.assign(cell, { compID: found[index]?.id, nDataFromGJD: LOADED });
  return true;
}

/** People have saved values that may change what was kept. */
export function forgetData(): void {
  for (const frames of keptFrames.values()) dropUnused(frames);
  keptFrames.clear();
}

function cellsOf(components: readonly string[]): cCellFill[] {
  const wanted = new Set(components.map(componentOf));
  return page.aCells.filter(({ sId }) => wanted.has(componentOf(sId)));
}

/** Removes those from which no cell reads any more, and gives the others. */
function dropUnused(frames: readonly KeptFrame[]): KeptFrame[] {
  const used = new Set(page.aCells.map(({ compID }) => compID));
  for (const { id } of frames) if (!used.has(id)) GetElementWithId(`frameAppCache${id}`)?.remove();
  return frames.filter(({ id }) => used.has(id));
}

/** What the cell shows, whatever the choice is: period, indicator and the filters of other dimensions. */
function questionOf(cell: cCellFill, { cube, dimensions }: EarlierChoice): string {
  const { nIndicator, sFormula, sDims, sCPMd, sFilter, nCube } = cell;
  const others = sameKey(nCube, cube) ? removeFilterDims(dimensions, cube, sFilter) : sFilter;
  const asked = [...REQUEST, ...DATES].map((field) => cell[field]);
  return [...asked, nIndicator, sFormula, sDims, sCPMd, others].join('|');
}
