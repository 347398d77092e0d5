/** The trees of analyses and reports. Both have the same folders. */
import { page } from '../../../page';
import { isInWorkspace } from '../../common/pageKind';
import '../../data/stageState/userValues';
import { nodeRow, type TreeNodeRow } from '../tree/node/nodeRow';
import { TreeClick } from './clicks';
import { addExplorerTree, spacedLabel } from './explorerTree';
import { starsOf } from './favourites/star';
import { mainPage } from './neighbours';

declare module '../../../page' {
  interface PageState {
    /** The folders of reports and analyses, in the form of the menus that open these; 0 for none. */
    aParentREPS: unknown[];
    aParentFAVS: unknown[];
    /** What stands in each folder, by its key. */
    aFoldersNodes: Record<number, Entry[] | undefined>;
    /** The rows of both trees. */
    nodesEAS: TreeNodeRow[];
    nodesARS: TreeNodeRow[];
  }
}
page.aParentREPS ??= [];
page.aParentFAVS ??= [];
page.aFoldersNodes ??= {};
page.nodesEAS ??= [];
page.nodesARS ??= [];

type Entry = [key: number, name: string, kind: typeof FOLDER | typeof REPORT | typeof ANALYSIS];
const FOLDER = 0;
const REPORT = 1;
const ANALYSIS = 2;

const ROOT = 0;

export function bodyTreeEAS(): void {
  addExplorerTree('eas', { fill: initTreeEAS, click: TreeClick });
}

export function bodyTreeARS(): void {
  addExplorerTree('ars', { fill: initTreeARS, click: TreeClick });
}

export const initTreeEAS = (): readonly TreeNodeRow[] => page.nodesEAS;
export const initTreeARS = (): readonly TreeNodeRow[] => page.nodesARS;

/** The page has all of its lists. The designer shows neither analyses nor reports. */
export function InitTreeInfo(): void {
  if (isInWorkspace()) return;
  page.nodesEAS = [];
  page.nodesARS = [];
  initFolderNodes();
  InitTreeNodes(ROOT, page.nodesEAS, null, page.nodesARS);
}

export function initFolderNodes(): void {
  if (isInWorkspace()) return;
  page.aFoldersNodes = { [ROOT]: [] };
  const main = mainPage();
  addEntries(REPORT, page.aKeysREPS[1], page.aParentREPS[1], page.aNamsREPS[2]);
  addEntries(ANALYSIS, main?.aKeysFAVS?.[0], main?.aParentFAVS?.[0], main?.aNamsFAVS?.[1]);
}

function addEntries(kind: typeof REPORT | typeof ANALYSIS, keys: unknown, parents: unknown, names: unknown): void {
  for (const [position, text] of listOf(keys).entries()) {
    const key = Number.parseInt(String(text).replace(/^\D*OPEN_/, ''), 10);
    if (Number.isNaN(key)) continue;
    const folder = Number(listOf(parents)[position]) || ROOT;
    const name = String(listOf(names)[position + 1] || 'No name');
    page.aFoldersNodes[folder] ??= [];
    page.aFoldersNodes[folder].push([Math.abs(key), name, kind === REPORT && key < 0 ? FOLDER : kind]);
  }
}

function listOf(list: unknown): readonly unknown[] {
  return Array.isArray(list) ? list : [];
}

/** Adds what stands in the folder to the rows. A folder stands in both trees, also where it is empty. */
export function InitTreeNodes(folder: number, analyses: TreeNodeRow[], _: unknown, reports: TreeNodeRow[]): void {
  const starOf = { [REPORT]: starsOf('ARS_'), [ANALYSIS]: starsOf('EAS_') };
  for (const [entry, text, kind] of page.aFoldersNodes[folder] ?? []) {
    const name = spacedLabel(text);
    if (kind === FOLDER) {
      const inside: [analyses: TreeNodeRow[], reports: TreeNodeRow[]] = [[], []];
      InitTreeNodes(entry, inside[0], null, inside[1]);
      const key = `Folder_${entry}`;
      analyses.push(nodeRow({ name, children: inside[0], key }));
      reports.push(nodeRow({ name, children: inside[1], key }));
    } else {
      const key = `${kind === REPORT ? 'ARS' : 'EAS'}_${entry}`;
      (kind === REPORT ? reports : analyses).push(nodeRow({ name, dragValue: key, image: starOf[kind](entry), key }));
    }
  }
}
