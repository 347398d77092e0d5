/** What the page around this frame tells about the filter: elements whose ids begin with the frame's name, "DIM3_MD_C". */
import type { StagePage } from '../../../page';
import { filterInValue } from '../../data/filterText/terms';

/** The page that the filter belongs to, a dashboard or an analysis. The latter lacks much of what is published here. */
export const holder = parent as unknown as StagePage;

/** The name of this frame, "DIM3", and the filter's number in it. */
export const filterId = window.name;
export const filterNumber = Number(filterId.slice(3));

export function GetParentElementWithId(id: string): HTMLElement | null {
  return holder.document.getElementById(id);
}

/** The style of this frame, as the dashboard's designer set it. */
export function frameStyle(): Partial<CSSStyleDeclaration> {
  return GetParentElementWithId(filterId)?.style ?? {};
}

/** The content of a setting as it stands in the page, in markup; `undefined` when the filter lacks it. */
export function setting(name: string): string | undefined {
  return GetParentElementWithId(filterId + name)?.innerHTML;
}

/** The names of the fields of the filters that narrow this one; none when that is a fixed filter text. */
export function parentFields(): string[] | undefined {
  const text = setting('_MD_F') ?? '';
  return text.startsWith('paramDim_') ? text.split(',') : undefined;
}

/** The filter texts in these fields of the page, by field. Fields without a choice are left out. */
export function choicesIn(fields: readonly string[]): Map<string, string> {
  const choices = new Map<string, string>();
  for (const id of fields) {
    const choice = filterInValue((GetParentElementWithId(id) as HTMLInputElement | null)?.value ?? '');
    if (choice) choices.set(id, choice);
  }
  return choices;
}

export function isInPhoneApp(): boolean {
  return holder.sLogginFrom === 'appDashboards';
}

/** Our pages say which they are. A page that doesn't is none of ours, and counts as one. */
export function isInAnalysis(): boolean {
  return holder.IsEAS !== 0;
}
