import { DeviceFileError } from '../../surroundings/device/device';

export const space = {
  /** Since the user last opened something, a file has found no room on the device. */
  isFull: false,
};

export function noteSpace(error: unknown): void {
  if (isOutOfSpace(error)) space.isFull = true;
}

export function isOutOfSpace(error: unknown): boolean {
  return error instanceof DeviceFileError && error.code === 'QUOTA_EXCEEDED_ERR';
}
