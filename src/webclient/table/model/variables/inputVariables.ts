import { fieldWithId } from '../../../common/elements';

/** What the page's own field says of variables, by their keys as written there. */
export function getInputVariables(): Record<string, string> {
  return Object.fromEntries(readInputVariables(fieldWithId('Variables')?.value ?? ''));
}

export function readInputVariables(saved: string): Map<string, string> {
  if (!saved) return new Map();
  return new Map(
    saved.split('_XWSep_').map((entry) => {
      const [key = '', value = ''] = entry.split('_XWDim_');
      return [key, value];
    }),
  );
}
