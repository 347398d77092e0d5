/** Progress bars and scrolling banners paint themselves; a cell hands them its value. */
import { type ExplorerPage, type MainPage, pageWith } from '../../../page';
import { parentPage } from '../../common/windows/parentPage';
import type { Key } from '../../data/catalogue/cubes';
import { nameOperand, setBannerData } from '../banners/banner';
import { setPBarData } from '../progressBars/progressBar';
import type { Painting } from './painting';

export function handToProgressBar({ elementId, value, number, format, place, periodText }: Painting): void {
  setPBarData(elementId, number ?? 0, format, value?.sAlarmedKeys ?? '', place, periodText);
}

export function handToBanner({ elementId, value, number, format, place, periodText, cell }: Painting): void {
  const operand = operandName(cell.Operand);
  setBannerData(elementId, number ?? 0, format, value?.sAlarmedKeys ?? '', place, periodText, operand);
  if (operand || Number(cell.Operand) === -1) return;
  // The explorer knows the names, and the first dashboard is there before it.
  const explorer = parentPage()?.document.getElementById('treeFrame') as HTMLIFrameElement | null | undefined;
  if (pageWith<ExplorerPage>(explorer?.contentWindow, 'MarkStage')?.document.readyState === 'complete') return;
  explorer?.addEventListener('load', () => nameOperand(elementId, operandName(cell.Operand)), { once: true });
}

function operandName(operand: Key): string {
  return Number(operand) === -1 ? '' : (pageWith<MainPage>(parent, 'getOperandName')?.getOperandName(operand) ?? '');
}
