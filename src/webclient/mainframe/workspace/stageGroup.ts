/** The server's page in the dashboard's frame that shows the dashboards of a group. */
import type { Tiles } from '../../../surroundings/ui/tiles';
import { stageIn } from '../../common/requests/stagePages';
import { valuesOf } from '../mainPage/frames';

interface StageGroupPage {
  /** Each has the id of its dashboard: "STA,JOVREL_STAGE_12.php". */
  objListDataViewStages?: Tiles;
  /** The names of the dashboards, by the same ids. */
  aDashNames?: Record<string, string>;
  /** Ends what people have begun to change on the page. */
  editCancel?(): void;
}

export function stageGroup(): StageGroupPage {
  return (valuesOf('mainFrame') as StageGroupPage | undefined) ?? {};
}

export function selectedStage(): string | undefined {
  return stageGroup().objListDataViewStages?.selected;
}

export function stageOfItem(id: string): string {
  return stageIn(id.replace('STA,', ''));
}

export function removeItem(id: string): void {
  const { objListDataViewStages, aDashNames } = stageGroup();
  objListDataViewStages?.remove(id);
  if (aDashNames) delete aDashNames[id];
}
