/*
 * Gathers the functions that copy, delete and move dashboards into one object for use from
 * elsewhere.
 */
import { CopyDash, retrieveDashCopy } from './copying';
import { deleteDash, retrieveDeleteStage } from './deleting';
import { moveDash, retrieveMoveDash, retrieveRenameMoveDash } from './moving';

export const dashboardActions = {
  CopyDash,
  deleteDash,
  moveDash,
  retrieveDashCopy,
  retrieveDeleteStage,
  retrieveMoveDash,
  retrieveRenameMoveDash,
};
