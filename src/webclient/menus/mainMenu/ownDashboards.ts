/** What a person can do with whole dashboards: delete one, start with one, have one among the favourites. */

import { type ExplorerPage, page, pageWith } from '../../../page';
import { askYesNo } from '../../common/dialogs/askYesNo';
import { tell } from '../../common/dialogs/tell';
import { GetElementWithId } from '../../common/elements';
import { MoveDivBack } from '../../common/looks/slidingToolbar';
import { formWithId } from '../../common/requests/forms';
import { postIntoFrame } from '../../common/requests/framePosts';
import { sameKey } from '../../common/values/sameKey';
import { parentPage } from '../../common/windows/parentPage';
import '../../common/texts/table';
import type { Key } from '../../data/catalogue/cubes';
import { getDashInfo } from '../../data/catalogue/dashboards';
import { GetStageAct } from '../../stage/lifeCycle/stageNumber';
import '../../stage/lifeCycle/thisStage';
import { GetTargetName, postIntoUpdateFrame } from '../../stage/posts/updateFrame';
import { SetConfig } from '../dashboards/keepSettings';

declare module '../../../page' {
  interface PageState {
    /** The dashboards that the person starts with on a desktop and in the app; -1 for none. */
    StageDefaultWeb: string | number;
    StageDefaultMobile: string | number;
    /** The one of these that holds where the main page runs. */
    StageDefault?: string | number;
  }
}

const STARTS = {
  Web: { value: 'StageDefaultWeb', setting: ['USER_CONF.DEFAULT_SCENARY', 3] },
  Mobile: { value: 'StageDefaultMobile', setting: ['cfESC_DEFAULT_BLACK_BERRY', 40] },
} as const;

const NONE = -1;

/** The stage's number, "_XWSep_" and its name. */
export function deleteStage(text: string): void {
  const [stage = '', name = ''] = text.split('_XWSep_');
  const title = page.ML[759];
  askYesNo({ title, message: `${title}: ${name} ?`, isWarning: true }, () => {
    beginWait();
    const isShown = String(GetStageAct()) === stage;
    const main = parentPage();
    const wasSaved = main?.bDashSaved ?? true;
    const setSaved = (isSaved: boolean) => {
      if (isShown && main) main.bDashSaved = isSaved;
    };
    setSaved(true); // the answer leads on to another dashboard
    const query = new URLSearchParams({ StageDel: stage, bGoDef: isShown ? '1' : '0' });
    const address = `${page.jsDir}delete_stage.php?${query}`;
    const failed = (message: string) => {
      setSaved(wasSaved);
      failWait(message);
    };
    postIntoFrame(formWithId('ScenForm'), GetTargetName(), address, {
      expects: 'confirmation',
      answered: endWait,
      failed,
    });
  });
}

/** Starts with the dashboard from now on, or no longer, when it is the one already. */
export function switchDefaultStage(place: keyof typeof STARTS): void {
  const { value, setting } = STARTS[place];
  const main = parentPage();
  const stage = Number(GetStageAct());
  const isDefault = stage !== NONE && Number(main?.[value] ?? NONE) === stage;
  const question = { title: page.ML[46], message: isDefault ? page.ML[764] : page.ML[763] };
  askYesNo(question, () => {
    beginWait();
    const next = isDefault ? NONE : stage;
    const answered = () => {
      endWait();
      if (main) main[value] = next;
      if (main && place === 'Web') main.StageDefault = next;
      hideMMCustDash(next, place);
    };
    SetConfig(setting[0], setting[1], next, { answered, failed: failWait });
  });
}

export function switchFavourite(): void {
  const button = GetElementWithId('btnMMSetFavDash');
  const isFavourite = button?.getAttribute('fav') !== '0';
  const stage = Number(GetStageAct());
  const key = stage * (isFavourite ? -1 : 1);
  postIntoUpdateFrame(`${page.jsDir}toggleFav.php?stagekey=${key}`, {
    expects: 'confirmation',
    answered() {
      showFavouriteButton(stage, !isFavourite);
      const explorer = pageWith<ExplorerPage>(Reflect.get(parentPage() ?? {}, 'treeFrame'), 'showStageFavourite');
      explorer?.showStageFavourite?.(stage, !isFavourite);
    },
  });
}

/** Among the settings, which may stay open while the explorer changes the favourites. */
export function showFavouriteButton(stage: Key, isFavourite: boolean): void {
  const button = GetElementWithId('btnMMSetFavDash');
  if (!button || !sameKey(stage, GetStageAct())) return;
  button.setAttribute('fav', isFavourite ? '1' : '0');
  const picture = isFavourite ? 'dashfav16.png' : 'dashfav16_0.png';
  button.querySelector('img')?.setAttribute('src', `${page.jsDir}images/${picture}`);
}

/** Nothing else can be chosen until the server has answered. */
function beginWait(): void {
  setReady(0);
  MoveDivBack(`${page.jsDir}images/progressbar.gif`);
}

function endWait(): void {
  setReady(1);
  MoveDivBack(`${page.jsDir}images/mainmenu.gif`);
}

function failWait(message: string): void {
  endWait();
  tell(message);
}

function setReady(bLoading: 0 | 1): void {
  page.bLoading = bLoading;
  const main = parentPage();
  if (main) main.bLoading = bLoading;
}

/** Brings the page of settings up to date. Who starts with no dashboard any more can choose the open one there again. */
export function hideMMCustDash(stage: number, place: string): void {
  GetElementWithId(`btnMMSetCustDash${place}`)?.style.setProperty('display', stage === NONE ? '' : 'none');
  const [groupLabel, label] = ['lbl_mm_gpo_dash_def', 'lbl_mm_dash_def'].map((id) => GetElementWithId(id + place));
  const [groupName, name] = namesOfStart(stage);
  if (!groupLabel || !label) return;
  groupLabel.textContent = groupName;
  label.textContent = name;
}

/** The group and the name of a dashboard to start with; empty where there is none, or one that the page doesn't know. */
export function namesOfStart(stage: Key): [groupName: string, name: string] {
  const names = getDashInfo(stage);
  return names.every(Boolean) ? names : ['', ''];
}
