import { designerFrame } from '../designedStage';

/** The page comes anew with the change, or the server only notes it. */
export const SHOWN = 1;
export const NOTED = 0;

/** Whether a dashboard is open that takes the change. */
export function changeStage(option: string, value: string, flag?: typeof SHOWN | typeof NOTED): boolean {
  const designer = designerFrame();
  designer?.StgParams('Stage', option, value, flag);
  return designer !== undefined;
}
