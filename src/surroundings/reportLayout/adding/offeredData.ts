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
  return (page.aConceptIds ?? []).map((key, at) => ({
    key: String(key),
    name: translated(page.aConceptName?.[at] ?? `${page.ML?.[634]} ${key}`),
  }));
}

/** Those that the user may see. */
export function dimensions({ subtype, cubekey }: Data): Option[] {
  if (subtype !== 0) return attributes(cubekey, false);
  const hidden = new Set((page.aDimKeysNoVisible?.[cubekey] ?? []).map(String));
  const names = page.aDimNames?.[cubekey] ?? [];
  const all = (page.aDimKeys?.[cubekey] ?? []).map((key, at) => ({
    key: String(key),
    name: translated(names[at] ?? ''),
  }));
  return all.filter(({ key }) => !hidden.has(key));
}

/** Of the members of a cube, or of a concept: some of these are numbers to add up. */
export function attributes(owner: number, areNumbers?: boolean): Option[] {
  const names = page.aAttributeNames?.[owner] ?? [];
  const numbers = page.aAttributeMetrics?.[owner] ?? [];
  const all = (page.aAttributeIds?.[owner] ?? []).map((key, at) => ({
    key: String(key),
    name: translated(names[at] ?? ''),
  }));
  return areNumbers === undefined ? all : all.filter((_, at) => Boolean(numbers[at]) === areNumbers);
}

export interface IndicatorOption extends Option {
  readonly format: string;
  readonly cube: string;
}

/** Of a section's data, or of all cubes for what lies outside of the sections. */
export function indicators(data?: Data): IndicatorOption[] {
  const cube = data?.cubekey;
  if (data && data.subtype !== 0)
    return attributes(data.cubekey, true).map((option) => ({ ...option, format: '', cube: String(cube) }));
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
