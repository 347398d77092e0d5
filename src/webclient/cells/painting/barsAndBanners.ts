/** Progress bars and scrolling banners paint themselves; a cell hands them its value. */
import { type MainPage, pageWith } from '../../../page';
import { setBannerData } from '../banners/banner';
import { setPBarData } from '../progressBars/progressBar';
import type { Painting } from './painting';

export function handToProgressBar({ elementId, value, number, format, place, periodText }: Painting): void {
  setPBarData(elementId, number ?? 0, format, value?.sAlarmedKeys ?? '', place, periodText);
}

export function handToBanner({ elementId, value, number, format, place, periodText, cell }: Painting): void {
  const { getOperandName } = pageWith<MainPage>(parent, 'getOperandName') ?? {};
  const operand = Number(cell.Operand) === -1 ? '' : (getOperandName?.(cell.Operand) ?? '');
  setBannerData(elementId, number ?? 0, format, value?.sAlarmedKeys ?? '', place, periodText, operand);
}
