/** What the page knows of the data that a report can show. */
import { type PageState, page, pageWith, type ReportPage } from '../../../page';
import type { Option } from '../questions';

/** Its main page has them. */
interface Indicators {
  aInds?: PageState['aInds'];
}

export interface Data {
  /** 0 for a cube; anything else is a concept, which has attributes in place of dimensions. */
  readonly subtype: number;
  readonly cubekey: number;
}

export function models(): Option[] {
  return Object.entries(page.aCubeNames ?? {}).map(([key, name]) => ({ key, name: translated(name ?? '') }));
}

export function concepts(): Option[] {
  return (page.aConceptIds ?? []).map((key) => ({ key: String(key), name: `${page.ML?.[634]} ${key}` }));
}

/** Those that the user may see. */
export function dimensions({ subtype, cubekey }: Data): Option[] {
  if (subtype !== 0) return attributes(cubekey);
  const hidden = new Set((page.aDimKeysNoVisible?.[cubekey] ?? []).map(String));
  const names = page.aDimNames?.[cubekey] ?? [];
  const all = (page.aDimKeys?.[cubekey] ?? []).map((key, at) => ({
    key: String(key),
    name: translated(names[at] ?? ''),
  }));
  return all.filter(({ key }) => !hidden.has(key));
}

export function attributes(concept: number): Option[] {
  const names = page.aAttributeNames?.[concept] ?? [];
  return (page.aAttributeIds?.[concept] ?? []).map((key, at) => ({
    key: String(key),
    name: translated(names[at] ?? ''),
  }));
}

export interface IndicatorOption extends Option {
  readonly format: string;
  readonly cube: string;
}

/** Of one cube, or of all for what lies outside of the sections. */
export function indicators(cube?: number): IndicatorOption[] {
  const all = Object.values((parent as Indicators).aInds ?? {}).flatMap((indicator) => indicator ?? []);
  return all
    .filter(({ cube_key }) => cube === undefined || Number(cube_key) === cube)
    .map(({ ind_key, ind_name, ind_format, cube_key }) => ({
      key: String(ind_key),
      name: translated(ind_name),
      format: ind_format,
      cube: String(cube_key),
    }));
}

function translated(name: string): string {
  return pageWith<ReportPage>(window, 'getMultLanFrase')?.getMultLanFrase(name) ?? name;
}
