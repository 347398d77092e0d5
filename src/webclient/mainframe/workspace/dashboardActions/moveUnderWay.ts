/** A copy into another group, after which the original is deleted. Whatever ends it, the next copy is a plain one. */
import { page } from '../../../../page';
import '../../../common/windows/designerWindow';
import type { Key } from '../../../data/catalogue/cubes';
import { selectedStage } from '../stageGroup';
import { setBusy } from '../stageRequests';

declare module '../../../../page' {
  interface PageState {
    moveStage: boolean;
    /** Where the copy goes; empty for the group of the original. */
    stageToMove: Key;
  }
}
page.moveStage ??= false;
page.stageToMove ??= '';

let original: string | undefined;

/** What the last answer about a copy is about. Before it came, people may have selected another one. */
export const copiedStage = (): string | undefined => original ?? selectedStage();

export function noteCopiedStage(item: string | undefined): void {
  original = item;
}

export function beginMove(group: Key): void {
  Object.assign(page, { moveStage: true, stageToMove: group });
}

export function endMove(): void {
  Object.assign(page, { moveStage: false, stageToMove: '' });
  original = undefined;
}

let isAsking = false;

/** Asks in the workspace's window. Who closes it without an answer wants no copy. */
export function askAboutCopy(ask: () => void): void {
  ask();
  isAsking = true;
  page.objWDDialog?.on?.('close', () => {
    if (!isAsking) return;
    isAsking = false;
    endMove();
    setBusy(false);
  });
}

export function noteAnswer(): void {
  isAsking = false;
}
