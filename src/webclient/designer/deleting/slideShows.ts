/** A slide show is deleted with its components, or leaves them on the dashboard. */
import { getFT_Component } from '../../common/components/designedIds';
import { StgParams } from '../channel/commands';
import { BETWEEN_IDS } from '../layout/selectionState';
import { deleteComp } from './takingOffPage';

const WITH_COMPONENTS = 1;

/** `action`: 1 with its components, 2 without. */
export function deleteSlideComp(action: number, slideShowId: string): void {
  const members = document.getElementById(slideShowId)?.dataset.groupcomponents?.split(',').filter(Boolean) ?? [];
  deleteComp(null, slideShowId);
  const goesAlong = Number(action) === WITH_COMPONENTS;
  for (const id of members)
    if (goesAlong) deleteComp(null, id);
    else leaveOnDashboard(id);
  const deleted = [...(goesAlong ? members : []), slideShowId].map(getFT_Component);
  StgParams(deleted.join(BETWEEN_IDS), 'Delete', '', 1);
}

function leaveOnDashboard(id: string): void {
  const component = document.getElementById(id);
  if (!component) return;
  component.style.visibility = '';
  component.removeAttribute('data-slide');
  component.removeAttribute('data-activeslide');
}
