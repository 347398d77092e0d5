/** Progress bars and scrolling banners paint themselves; a cell hands them its value. */
import { type MainPage, pageWith, type StagePage } from '../../../page';
import type { Painting } from './painting';

export function handToProgressBar({ elementId, value, number, format, place }: Painting): void {
  const { setPBarData } = pageWith<StagePage>(window, 'setPBarData') ?? {};
  setPBarData?.(elementId, number ?? 0, format, value?.sAlarmedKeys ?? '', place);
}

export function handToBanner({ elementId, value, number, format, place, periodText, cell }: Painting): void {
  const { setBannerData } = pageWith<StagePage>(window, 'setBannerData') ?? {};
  const { getOperandName } = pageWith<MainPage>(parent, 'getOperandName') ?? {};
  const operand = Number(cell.Operand) === -1 ? '' : (getOperandName?.(cell.Operand) ?? '');
  setBannerData?.(elementId, number ?? 0, format, value?.sAlarmedKeys ?? '', place, periodText, operand);
}
