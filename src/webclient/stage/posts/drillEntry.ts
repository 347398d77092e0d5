import type { StagePage } from '../../../page';
import { call } from '../../common/attempt';

/** Runs a choice of the drill menu for one cell of a table. */
export function EASSoloNav(cube: string | number, choice: string | number, cellText: string): void {
  const stage = window as unknown as StagePage;
  stage.EASCube = cube;
  stage.EASComp = ''; // of an earlier click
  stage.EASMD = cellText;
  call(window, 'EASNav', choice);
}

/** Server pages call it where nothing is to happen. */
export function eas(): void {}
