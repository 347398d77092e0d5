/** The trees of analyses and reports. Both have the same folders. */
import { page } from '../../../page';
import { isInWorkspace } from '../../common/pageKind';
import '../../data/stageState/userValues';
import { nodeRow, type TreeNodeRow } from '../tree/node/nodeRow';
import { TreeClick } from './clicks';
import { addExplorerTree, labelMarkup } from './explorerTree';
import { starsOf } from './favourites/star';
import { mainPage } from './neighbours';

declare module '../../../page' {
  interface PageState {
    /** The folders of reports and analyses, in the form of the menus that open these; 0 for none. */
    aParentREPS: unknown[];
    aParentFAVS: unknown[];
  }
}
page.aParentREPS ??= [];
page.aParentFAVS ??= [];

interface Entry {
  key: number;
  name: string;
  kind: 'folder' | 'report' | 'analysis';
}

interface FolderRows {
  analyses: TreeNodeRow[];
  reports: TreeNodeRow[];
}

type Stars = Record<'report' | 'analysis', ReturnType<typeof starsOf>>;

const ROOT = 0;

let rows: FolderRows = { analyses: [], reports: [] };

export function bodyTreeEAS(): void {
  addExplorerTree('eas', { fill: initTreeEAS, click: TreeClick });
}

export function bodyTreeARS(): void {
  addExplorerTree('ars', { fill: initTreeARS, click: TreeClick });
}

const initTreeEAS = (): readonly TreeNodeRow[] => rows.analyses;
const initTreeARS = (): readonly TreeNodeRow[] => rows.reports;

/** The page has all of its lists. The designer shows neither analyses nor reports. */
export function InitTreeInfo(): void {
  if (!isInWorkspace())
    rows = InitTreeNodes(ROOT, initFolderNodes(), { report: starsOf('ARS_'), analysis: starsOf('EAS_') });
}

function initFolderNodes(): Map<number, Entry[]> {
  const folders = new Map<number, Entry[]>();
  const add = (kind: 'report' | 'analysis', keys: unknown, parents: unknown, names: unknown) => {
    for (const [position, text] of listOf(keys).entries()) {
      const key = Number.parseInt(String(text).replace(/^\D*OPEN_/, ''), 10);
      if (Number.isNaN(key)) continue;
      const folder = Number(listOf(parents)[position]) || ROOT;
      const entry: Entry = {
        key: Math.abs(key),
        name: String(listOf(names)[position + 1] || 'No name'),
        kind: kind === 'report' && key < 0 ? 'folder' : kind,
      };
      const entries = folders.get(folder);
      if (entries) entries.push(entry);
      else folders.set(folder, [entry]);
    }
  };
  const main = mainPage();
  add('report', page.aKeysREPS[1], page.aParentREPS[1], page.aNamsREPS[2]);
  add('analysis', main?.aKeysFAVS?.[0], main?.aParentFAVS?.[0], main?.aNamsFAVS?.[1]);
  return folders;
}

function listOf(list: unknown): readonly unknown[] {
  return Array.isArray(list) ? list : [];
}

/** A folder stands in both trees, also where it is empty. */
function InitTreeNodes(folder: number, folders: ReadonlyMap<number, readonly Entry[]>, stars: Stars): FolderRows {
  const analyses: TreeNodeRow[] = [];
  const reports: TreeNodeRow[] = [];
  for (const entry of folders.get(folder) ?? []) {
    const name = labelMarkup(entry.name);
    if (entry.kind === 'folder') {
      const inside = InitTreeNodes(entry.key, folders, stars);
      const key = `Folder_${entry.key}`;
      analyses.push(nodeRow({ name, children: inside.analyses, key }));
      reports.push(nodeRow({ name, children: inside.reports, key }));
    } else {
      const [list, kind] = entry.kind === 'report' ? ([reports, 'ARS_'] as const) : ([analyses, 'EAS_'] as const);
      const key = kind + entry.key;
      list.push(nodeRow({ name, dragValue: key, image: stars[entry.kind](entry.key), key }));
    }
  }
  return { analyses, reports };
}
