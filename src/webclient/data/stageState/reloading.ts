/** What the server's dialogs and replies tell a dashboard: the person's lists have changed. */
import { type ExplorerPage, page, pageWith } from '../../../page';
import { copy } from '../../common/values/deepCopy';
import { parentPage } from '../../common/windows/parentPage';
import type { Key } from '../catalogue/cubes';
import { ResetAnaTemplates } from './analysisTemplates';
import { type LabelList, ReplaceMLStageVars } from './menuLabels';
import { openerWithUser } from './userValues';

/** The lists by the word that stands for them. */
const LISTS = new Map([
  ['keys_ana_templates', 'keys_Ana_Templates'],
  ['descs_ana_templates', 'descs_Ana_Templates'],
  ['keys_favs', 'aKeysFAVS'],
  ['nams_favs', 'aNamsFAVS'],
  ['keys_favsxusr', 'aKeysFAVSxUSR'],
  ['nams_favsxusr', 'aNamsFAVSxUSR'],
  ['imgs_favsxusr', 'aImgsFAVSxUSR'],
  ['keys_favsxusreas', 'aKeysFAVSxUSREAS'],
  ['nams_favsxusreas', 'aNamsFAVSxUSREAS'],
  ['imgs_favsxusreas', 'aImgsFAVSxUSREAS'],
  ['keys_favsxusrars', 'aKeysFAVSxUSRARS'],
  ['nams_favsxusrars', 'aNamsFAVSxUSRARS'],
  ['imgs_favsxusrars', 'aImgsFAVSxUSRARS'],
]);

/** Replaces one of the lists, here and in the page that this one has them from; or the flag for "have_tasks". */
export function ReloadStageVars(option: string, value: object | boolean): void {
  const owners = [openerWithUser() ?? parentPage() ?? page, page];
  if (option === 'have_tasks') {
    for (const owner of owners) owner.bHaveAdvsTasks = Boolean(value);
    return;
  }
  const name = LISTS.get(option);
  if (!name || typeof value !== 'object') return;
  for (const owner of owners) {
    const list: LabelList = [];
    copy(value, list);
    if (option === 'nams_favs') ReplaceMLStageVars('fav', list);
    Reflect.set(owner, name, list);
  }
  if (option === 'descs_ana_templates' || option === 'nams_favs') ResetAnaTemplates();
}

/** An entry of a tree has become a favourite, or is none any more: the explorer shows it. */
export function setToogleFavItem(tree: Key, node: Key, isFavourite: boolean): void {
  if (tree === '' || node === '') return; // the first tree is number 0
  const explorer = pageWith<ExplorerPage>(Reflect.get(parentPage() ?? {}, 'treeFrame'), 'updateTreeNode');
  explorer?.updateTreeNode?.(tree, node, isFavourite);
}
