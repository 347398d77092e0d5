/** The fixed labels of the menus that the server fills, in the language of the page. */
import { page } from '../../../page';
import '../../common/texts/table';

/** A menu's title, then its labels; a list in it is a submenu. */
export type LabelList = (string | LabelList)[];

/** "bpm" are the menus of the project manager, of which the dashboard's comes first; "fav" is the menu of favourites. */
export function ReplaceMLStageVars(menu: string, labels: LabelList | undefined): void {
  const { ML } = page;
  const actions = [`${ML[432]}_XWSep_open.gif`, `${ML[193]}_XWSep_delete.gif`];
  if (menu === 'fav') relabel(labels, [ML[52], ...actions]);
  if (menu !== 'bpm') return;
  relabel(labels?.[0], [`${ML[412]}_XWSep_projectmanager.gif`, `${ML[50]}_XWSep_new.gif`, ...actions]);
}

/** A submenu gets the text as its title. Entries that the menu lacks stay missing. */
function relabel(labels: string | LabelList | undefined, texts: readonly string[]): void {
  if (!Array.isArray(labels)) return;
  for (const [index, text] of texts.slice(0, labels.length).entries()) {
    const label = labels[index];
    if (!Array.isArray(label)) labels[index] = text;
    else if (label.length > 0) label[0] = text;
  }
}
