/** Smaller services of the main menu. */
import { page } from '../../../page';
import { askYesNo } from '../../common/dialogs/askYesNo';
import { tell } from '../../common/dialogs/tell';
import { fieldWithId } from '../../common/elements';
import { isInPhoneApp } from '../../common/pageContext';
import { getckIdparam } from '../../common/requests/addresses';
import { ANYTHING } from '../../common/requests/expectedAnswers';
import { postIntoFrame } from '../../common/requests/framePosts';
import { hiddenFrame } from '../../common/requests/hiddenFrames';
import { stageIn } from '../../common/requests/stagePages';
import { parentPage } from '../../common/windows/parentPage';
import '../../common/texts/table';
import '../../data/stageState/userValues';
import { hidePageConfigMM } from '../../stage/menusInView/hidingIconMenu';
import '../../stage/lifeCycle/thisStage';
import { StageNW } from '../../stage/posts/newWindows';
import { hidePogressPage, ShowPogressPage } from '../../stage/posts/waitOverlay';
import { UpdStage } from '../../stage/posts/wholeStage';
import { openWindow, openWindowAt } from './serverPages';

/** What the answer of a task's dialog leaves in the window. */
interface TaskWindow extends Window {
  returnValue?: string | number | null;
}

export function openEnterpriseManager(folder: string | number = 0): void {
  const address = `reporter_admin.php?RefreshOnLoad=1&tipo=0&foldersKey=${folder}`;
  // Added only where the option is set, and only for the window; the phone app gets the address
  // without it.
  const log = page.sSwitchLogOpt ? `&SwitchLogOpt=${page.sSwitchLogOpt}` : '';
  hidePageConfigMM();
  if (isInPhoneApp()) StageNW(page.jsDir + address);
  else openWindow(address + log + getckIdparam(), [750, 500]);
}

/** Of a dashboard that was never saved there is nothing to do. */
export function openTask(isNew: boolean): void {
  const stage = fieldWithId('Stage')?.value ?? '';
  // Only a new task is refused here; the existing ones can be managed from a blank dashboard too.
  // Where the field is missing the text is empty and the command goes on.
  if (isNew && stage.includes('blank.php')) {
    alert(page.ML[498]);
    return;
  }
  const answered = window as TaskWindow;
  const query = new URLSearchParams({
    type: 'EAS',
    nStage: stageIn(stage),
    Task: String(answered.returnValue ?? -1),
  });
  // Cleared only after the query has taken it, so that the next task starts from -1 and not from
  // an old answer. An answer of 0 is kept, because `??` replaces just null and undefined.
  answered.returnValue = null;
  const name = isNew ? `${page.jsDir}add_task.php` : 'add_taskEdit.php'; // this one lies beside the dashboard
  // `openWindow` would put `page.jsDir` in front once more, so the finished address goes to
  // `openWindowAt`.
  openWindowAt(`${name}?${query}&_child=:child:${getckIdparam()}`, [430, 290]);
}

export function changeLanguage(key: number): void {
  const main = parentPage();
  const explorer = main?.document.querySelector<HTMLIFrameElement>('#treeFrame')?.contentDocument;
  const cubesToolbar = explorer?.getElementById('CubesToolbar');
  if (main) {
    // The lists are marked for refreshing unless the explorer shows its toolbar of cubes. An
    // explorer that isn't there, or can't be read, counts as not showing it.
    main.bRefreshStgs = !cubesToolbar || getComputedStyle(cubesToolbar).display === 'none';
    main.userlangkey = key;
  }
  // The key travels inside the text, so key 2 is posted as "LANG_XWSSep_2". The main page has been
  // told before, since this post updates the dashboard.
  UpdStage('EASMD', `LANG_XWSSep_${key}`);
}

/**
 * Nothing happens until the person agrees. The progress display then stays until the server
 * answers, whatever the answer is, and a failure removes it too before its message is shown.
 */
export function deleteCache(): void {
  askYesNo({ title: page.ML[560], message: `${page.ML[560]} ?`, isWarning: true }, () => {
    hidePageConfigMM();
    ShowPogressPage(false);
    postIntoFrame(cacheForm(), hiddenFrame('frameUpdate').name, `${page.jsDir}elim_temp.php`, {
      expects: ANYTHING,
      answered: hidePogressPage,
      failed(message) {
        hidePogressPage();
        tell(message);
      },
    });
  });
}

/**
 * Makes the form once and finds it by its name afterwards, so later calls send the values of the
 * first.
 */
function cacheForm(): HTMLFormElement {
  const made = document.forms.namedItem('fDelCache');
  if (made) return made;
  const form = document.createElement('form');
  Object.assign(form, { name: 'fDelCache', id: 'fDelCache', method: 'post', action: `${page.jsDir}elim_temp.php` });
  // The server gets the folder without its prefix: "projects/sales" becomes "sales".
  const sDir = page.repository.replace('projects/', '');
  for (const [name, value] of Object.entries({ sDir, sEnd: page.ML[144], bAll: '1', nCube: '-1', sFechas: '' })) {
    form.append(Object.assign(document.createElement('input'), { type: 'hidden', name, value }));
  }
  // A browser submits only a form that is part of the document, and `namedItem` finds it only
  // there.
  document.body.append(form);
  return form;
}

/** How dashboards take each other's place. `takeBack`: the server doesn't keep it. */
export function saveTransitions(save: (effects: string, takeBack: () => void) => void): void {
  const main = parentPage();
  const combo = page.oAnimationCombo;
  if (!combo || main?.transitionOptions === undefined) return;
  const before = main.transitionOptions;
  // The main page takes the new effects at once, as one text with commas. If saving fails,
  // `takeBack` restores both this text and the ticks in the list from `before`.
  main.transitionOptions = combo.getChecked().join(',');
  save(main.transitionOptions, () => {
    main.transitionOptions = before;
    combo.setChecked(before.split(','));
  });
}

declare module '../../../page' {
  interface PageState {
    /** The list of effects on the page of settings. */
    oAnimationCombo?: { getChecked(): string[]; setChecked(effects: readonly string[]): void };
  }
}
