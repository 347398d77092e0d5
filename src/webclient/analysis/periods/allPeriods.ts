import { page } from '../../../page';
import '../../common/texts/table';
import '../../data/catalogue/cubes';
import '../page/sharedValues';

const ALL_PERIODS = -99;

/** An analysis can also show all periods together, unless its cube has none. */
export function AddAllPeriods(): void {
  const { aPeriodKeys, aPeriodDescs, aPeriodFormats, aPeriodCatVars, nCube, nCubeType, ML } = page;
  const keys = aPeriodKeys[nCube];
  if (Number(nCubeType) === 0 || !keys) return;
  keys.push(ALL_PERIODS);
  aPeriodDescs[nCube]?.push(ML[431]);
  aPeriodFormats[nCube]?.push('');
  aPeriodCatVars[nCube]?.push(false);
}
