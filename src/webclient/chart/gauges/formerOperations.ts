/** Pages call these of old. There is nothing left for them to do. */
export const formerOperations = {
  save(_bEAS?: unknown, _SaveFullNeedles?: unknown): void {},
  restore(_saved?: unknown): void {},
  PrintPhpImg(): void {},
  WriteImage(): void {},
  startAnimation(): void {},
  getHotPoints(): void {},
  setFont(_source?: unknown): void {},
  getName(): void {},
};
