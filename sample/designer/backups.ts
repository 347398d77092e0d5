/** Earlier versions of the designed dashboard: each save keeps the one before. */
import { type Design, draft, replaceDesign, savedDesign } from './design';

export interface Backup {
  id: string;
  savedAt: Date;
  design: Design;
}

const MOST = 10;
let kept: Backup[] = [];
let count = 0;

/** The latest first. */
export const backups = (): readonly Backup[] => kept;

/** Only where the next save changes something. */
export function keepBackup(): void {
  const design = savedDesign();
  if (JSON.stringify(design) === JSON.stringify(draft())) return;
  count++;
  kept = [{ id: `version${count}`, savedAt: new Date(), design: structuredClone(design) }, ...kept].slice(0, MOST);
}

export function restoreBackup(id: string): void {
  const backup = kept.find((each) => each.id === id);
  if (!backup) return;
  keepBackup();
  replaceDesign(backup.design);
}

export function forgetBackups(): void {
  kept = [];
}
