/** Earlier versions of the designed dashboard: each save keeps the one before. */
import { type Design, draft, opened, replaceDesign, savedWith } from './design';

export interface Backup {
  id: string;
  /** The key of its dashboard. */
  dashboard: number;
  savedAt: Date;
  design: Design;
}

const MOST = 10;
let kept: Backup[] = [];
let count = 0;

/** The latest first. */
export const backupsOf = (dashboard: number): readonly Backup[] => kept.filter((each) => each.dashboard === dashboard);

/** Only where the next save changes something. */
export function keepBackup(): void {
  const { key: dashboard } = opened();
  const design = savedWith(dashboard)?.design;
  if (!design || JSON.stringify(design) === JSON.stringify(draft())) return;
  count++;
  kept = [{ id: `version${count}`, dashboard, savedAt: new Date(), design: structuredClone(design) }, ...kept].slice(
    0,
    MOST,
  );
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
