/** The server writes flags as numbers and as texts. */
export function isSet(setting: unknown): boolean {
  return setting !== undefined && ![0, '0', '', 'false', false, null].includes(setting as never);
}
