import type { FileErrorName } from '../../surroundings/device/device';
import { endStart, fileFailure } from '../signIn/startFailure';

/** Phones number the errors of their files. */
const NAMES: Partial<Record<string, FileErrorName>> = {
  1: 'NOT_FOUND_ERR',
  2: 'SECURITY_ERR',
  7: 'INVALID_STATE_ERR',
  9: 'INVALID_MODIFICATION_ERR',
  10: 'QUOTA_EXCEEDED_ERR',
};

interface FileFailure {
  code?: number | string;
  /** Whoever was reading or writing, where the failure comes as an event. */
  target?: { error?: FileFailure | null } | null;
}

/** Tells the user which error of the device's files ended what the app was at, and signs out. */
export function fsXWerrHandler(failure: FileFailure): void {
  const { code = '' } = failure.target?.error ?? failure;
  const name = NAMES[code] ?? Object.values(NAMES).find((known) => known === code) ?? 'UNKNOWN';
  endStart(fileFailure(name));
}
