/** The dashboard comes anew in another language. Which ones the menu offers: `languageMenu.ts`. */
import { parentPage } from '../../common/windows/parentPage';
import { UpdStage } from '../../stage/choices/chosenField';

export function changeLanguage(key: number): void {
  const main = parentPage();
  const explorer = main?.document.querySelector<HTMLIFrameElement>('#treeFrame')?.contentDocument;
  const cubesToolbar = explorer?.getElementById('CubesToolbar');
  if (main) {
    main.bRefreshStgs = !cubesToolbar || getComputedStyle(cubesToolbar).display === 'none';
    main.userlangkey = key;
  }
  UpdStage('EASMD', `LANG_XWSSep_${key}`);
}
