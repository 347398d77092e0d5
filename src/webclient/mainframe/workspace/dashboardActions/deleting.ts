/** Deletes a dashboard of the group that shows. The page that offers it has asked before. */
import { page } from '../../../../page';
import { isSet } from '../../../common/values/flags';
import '../../../data/catalogue/dashboards';
import { type CatalogueReply, takeCatalogue } from '../catalogueReply';
import { showStagesGroup } from '../home/groups';
import { removeItem, stageGroup, stageOfItem } from '../stageGroup';
import { requestAboutStage, setBusy } from '../stageRequests';
import { endMove } from './moveUnderWay';

interface DeleteReply extends CatalogueReply {
  error?: boolean;
  errmsg?: string;
  itemDataView?: string;
}

export function deleteDash(selected: string): void {
  const fields = { deleteStage: '', StageDel: stageOfItem(selected), bGoDef: '0', newwd: '1', itemDataView: selected };
  const handler = { handler: retrieveDeleteStage, handlerName: 'retrieveDeleteStage' };
  void requestAboutStage({ name: 'delete_stage', address: 'delete_stage.php', ...handler, fields, failed: endMove });
}

export function retrieveDeleteStage(reply: DeleteReply): void {
  const { error, errmsg, itemDataView } = reply;
  setBusy(false);
  if (isSet(error)) alert(`ERROR: ${errmsg}`);
  else if (itemDataView) {
    removeItem(itemDataView);
    takeCatalogue(reply);
    const [firstGroup] = page.aEscGroupKeys;
    if (stageGroup().objListDataViewStages?.ids().length === 0 && firstGroup !== undefined) showStagesGroup(firstGroup);
  }
  endMove();
  stageGroup().editCancel?.();
}
