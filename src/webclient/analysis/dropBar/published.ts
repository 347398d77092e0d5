/** What the bar of a person's own buttons offers by name to its markup. */
import { page } from '../../../page';
import { analysisWith } from '../toolbar/pagesAround';
import { DragEvent, hDD_EAS_TB } from './drops';
import { MoveTB, TimerMoveTB } from './rows';
import { OnLoad } from './starting';

function ShowDims(press: MouseEvent): void {
  analysisWith('AddDimMenu')?.AddDimMenu(press, page.aKeys, page.aDescs);
}

function AddInd(press: MouseEvent): void {
  analysisWith('AddIndMenu')?.AddIndMenu(press);
}

function AddCalcCol(): void {
  analysisWith('addCalColumn')?.addCalColumn(0, '', 0, '', '', false);
}

export const dropBar = { AddCalcCol, AddInd, DragEvent, MoveTB, OnLoad, ShowDims, TimerMoveTB, hDD_EAS_TB };
