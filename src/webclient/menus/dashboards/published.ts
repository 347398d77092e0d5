/** Copies of dashboards, and their markup for documents: the server's replies name these. */
import { CopyDash, CopyWait } from './copying';
import {
  getRenameDash,
  getReplaceDash,
  getSetUsers,
  processInfo,
  SetRenameDashModalValues,
  SetReplaceDashModalValues,
  SetUsersModalValues,
} from './copyQuestions';
import { InitializeExportDash, returnExportDash } from './exporting';

export const copies = {
  CopyDash,
  CopyWait,
  InitializeExportDash,
  SetRenameDashModalValues,
  SetReplaceDashModalValues,
  SetUsersModalValues,
  getRenameDash,
  getReplaceDash,
  getSetUsers,
  processInfo,
  returnExportDash,
};
