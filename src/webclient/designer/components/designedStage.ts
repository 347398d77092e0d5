import { fieldWithId, textOf } from '../../common/elements';

/** The number of the dashboard that is being designed, which stands in a field or as a text. */
export function designedStage(): string {
  return fieldWithId('nStage')?.value ?? textOf('nStage');
}
