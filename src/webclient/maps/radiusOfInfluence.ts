/** Maps that show what lies near a place. */
import type { StagePage } from '../../page';

const stage = window as unknown as StagePage;

export function ScsHasMapRI(): boolean {
  return Object.values(stage.oXylarMaps ?? {}).some(({ bRadioEnabled }) => bRadioEnabled === true);
}
