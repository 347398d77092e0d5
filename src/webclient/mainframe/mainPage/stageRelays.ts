/** The explorer, the phone app and the menus ask for dashboards here: the open dashboard makes way for the next. */
import { type DesignerPage, page, pageWith, type StagePage } from '../../../page';
import { call } from '../../common/attempt';
import { isInPhoneApp } from '../../common/pageContext';
import { isInWorkspace } from '../../common/pageKind';
import { isWhole } from '../../common/requests/kindOfAnswer';
import { numberOfStage } from '../../common/requests/stagePages';
import { isSet } from '../../common/values/flags';
import { closeWDDialog_ } from '../../common/windows/designerWindow';
import type { Key } from '../../data/catalogue/cubes';
import { explorerWith, frameElement, stageWith } from './frames';
import { loadStageAfresh } from './nextStage';
import './sharedValues';

/** `address`: such as "JOVREL_STAGE_12.php". It opens afresh where no dashboard has started that can make way for it. */
export function Stage(address: string): void {
  if (!isInPhoneApp()) closeWDDialog_();
  const open = stageWith('Stage');
  if (open && (isInPhoneApp() || makesWay(open))) {
    open.Stage(address, null, null, null, true);
    return;
  }
  page.nStageExpand = numberOfStage(address);
  loadStageAfresh(`${page.repository}/${address}`);
}

/** Not one that still starts or came only in part. In the designer, the server may still have to learn of changes. */
function makesWay(open: StagePage): boolean {
  const hasStarted = isSet(open.bLoading ?? 1) || pageWith<DesignerPage>(open, 'queueLeaving') !== undefined;
  return hasStarted && isWhole(open.document, 'Initialize');
}

export function MainMenu(option: string | number, stage?: number | string): void {
  if (isInPhoneApp()) stageWith('MainMenu')?.MainMenu?.(option);
  else stageWith('MainMenu')?.MainMenu?.(option, stage);
}

export function MainMenu2(event: Event, option: string | number): void {
  stageWith('MainMenu2')?.MainMenu2?.(event, option);
}

/** Opens a dashboard that only the designer can show. */
export function GoStageNotExported(stage: number): void {
  if (!isInPhoneApp()) closeWDDialog_();
  if (isInWorkspace()) call(window, { doChangeTab: ['design'] }); // the open one may ask about its changes there
  stageWith('GoStageNotExported')?.GoStageNotExported?.(stage);
}

export function refreshTree(): void {
  frameElement('treeFrame')?.setAttribute('src', 'stagetree.php');
}

export function ReloadTrees(): void {
  explorerWith('ReloadTrees')?.ReloadTrees?.();
}

/** Marks the open dashboard in the explorer. */
export function MainMarkStage(): void {
  if (page.nStageExpand !== undefined) explorerWith('MarkStage')?.MarkStage?.(page.nStageExpand, 0);
}

/** A dashboard has started, so it can be clicked again. -1: the one that was clicked last. */
export function checkLoadedStage(stage: Key): void {
  const clicked = Number(stage) === -1 ? page.currentStageClicked : `Stage_${stage}`;
  if (clicked in page.aLoadedClickedStage) page.aLoadedClickedStage[clicked] = true;
}
