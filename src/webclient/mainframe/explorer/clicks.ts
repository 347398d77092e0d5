/** What a click on a name of the explorer opens. */
import { page, pageWith, type StagePage } from '../../../page';
import { addActions } from '../../common/actions/allowedCalls';
import { submitForm } from '../../common/requests/forms';
import { numberOfStage, stagePage } from '../../common/requests/stagePages';
import { windowName } from '../../common/windows/windowName';
import type { Key } from '../../data/catalogue/cubes';
import type { JovrelTreeNode } from '../tree/node/node';
import { coversDashboard } from './layout/covering';
import { formBesideStage, mainPage, stageValues, stageWith } from './neighbours';
import { TREES } from './treePlaces';

addActions({ EditDash });

/** Dashboards, analyses and reports. What has these in it opens or closes. */
export function TreeClick(node: JovrelTreeNode, event?: UIEvent): void {
  if (event?.detail === 2) return; // a double click opens it, too
  const { dragValue, key } = node;
  const main = mainPage();
  if (!dragValue) page.jovrelTrees.find((tree) => tree.detectNode_withId(node.id) === node)?.updateTree(node.id);
  if (!dragValue || !main?.bLoading) return;
  const item = dragValue.slice(4);
  if (key === 'STG,2') main.GoStageNotExported?.(numberOfStage(dragValue));
  else if (dragValue.startsWith('STA,')) openStage(numberOfStage(dragValue));
  else if (dragValue.startsWith('EAS_')) openAnalysis(item);
  else if (dragValue.startsWith('ARS_')) openReport(item);
}

/** The picture that opens a dashboard in the designer, on rows that the server's page makes. */
export function EditDash(_event: Event, treeId: number, nodeId: number): void {
  const { dragValue } = page.jovrelTrees[treeId]?.detectNode_withId(nodeId) ?? {};
  const main = mainPage();
  if (!dragValue || !main) return;
  const stage = numberOfStage(dragValue);
  main.GoStageNotExported?.(stage);
  main.nStageExpand = stage;
  page.jovrelTrees[TREES.dashboards]?.mark_Stage_in_tree(`STA,${stagePage(stage)}`);
}

/** A dashboard that still loads is not asked for again, but any other one is. */
export function openStage(stage: Key): void {
  const main = mainPage();
  const id = `Stage_${stage}`;
  if (!main?.aLoadedClickedStage || main.aLoadedClickedStage[id] === false) return;
  const address = stagePage(stage);
  if (pageWith<StagePage>(stageValues(), 'haveDashAccess')?.haveDashAccess(address) === false) {
    alert(page.ML[410]); // the open dashboard would only refuse, and must not make way
    return;
  }
  const { aLoadedClickedStage: loaded, currentStageClicked: before = -1 } = main;
  if (before !== -1) loaded[before] = true;
  main.hideanimatedMainFrame?.();
  main.aLoadedClickedStage[id] = false;
  main.currentStageClicked = id;
  main.Stage?.(address);
  uncoverDashboard();
}

export function uncoverDashboard(): void {
  const main = mainPage();
  if (main && coversDashboard(main)) main.CloseExplorer?.();
}

export function openAnalysis(key: Key): void {
  openSaved(`FAV_OPEN_${key}`, `key=${key}`);
}

export function openReport(key: Key): void {
  openSaved(`REP_OPEN_${key}`, `bRep=1&key=${key}`);
}

/** The dashboard's menu opens it. Where the open page has none, the explorer does. */
function openSaved(choice: string, query: string): void {
  const stage = stageWith('MainMenu');
  if (stage) {
    stage.MainMenu(choice);
    return;
  }
  const name = windowName();
  window.open(`loading.php?lang=${page.lang}`, name, 'menubar=no,toolbar=no,status=no,resizable=yes,scrollbars=no');
  const form = formBesideStage();
  document.body.append(form);
  submitForm(form, name, `openfav.php?${query}`);
  form.remove();
}

/** In the tree of cubes, only the rows with help open something. */
export function TreeEASClick({ dragValue }: JovrelTreeNode): void {
  if (!dragValue?.startsWith('HELP')) return;
  const topic = encodeURIComponent(dragValue.slice(dragValue.indexOf(',') + 1));
  const features = 'width=665,height=565,resizable=yes,menubar=no,toolbar=no,status=no,scrollbars=no';
  window.open(`show_video.php?lang=${page.lang}&linkv=${topic}`, windowName(), features);
}
