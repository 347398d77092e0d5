import { CopyDash, retrieveDashCopy } from './copying';
import { deleteDash, retrieveDeleteStage } from './deleting';

export const copying = { CopyDash, deleteDash, retrieveDashCopy, retrieveDeleteStage };
