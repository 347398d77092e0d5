/** What the toolbar and the dialogs ask of a report as a whole. All else people change on its own page. */
import { readReport, reportText, type StoredSection } from '../../../src/surroundings/reportLayout/definition/report';
import { NEW_SECTION, PAGE_SIZES } from '../../../src/surroundings/reportLayout/definition/sections';
import { readKnown } from '../../../src/surroundings/reportLayout/definition/settings';
import { tableIn } from '../../dashboards/tableDefinition';
import { defined } from '../analysis/asked';
import { changedBy } from '../analysis/words';
import { FIRST, LAST, PERIOD } from './reading/period';

/** Where the parameters of a report have what can be changed, besides its period. */
const HEIGHT = 15;
const WIDTH = 16;
const PIVOT_GAP = 18;
const TITLE_ALONE = 19;
const EXPORT_GAP = 22;

type Change = (parameters: readonly string[], value: string) => Partial<Record<number, string>>;

const changes: Partial<Record<string, Change>> = {
  PageSize(_, value) {
    const [width, height] = sizeIn(value);
    return { [WIDTH]: `${width}`, [HEIGHT]: `${height}` };
  },
  /** It is told to change, not what to. */
  bTitleAlone: (parameters) => ({ [TITLE_ALONE]: parameters[TITLE_ALONE] === '1' ? '0' : '1' }),
  setPivSep: (_, gap) => ({ [PIVOT_GAP]: gap }),
  setXLSSep: (_, gap) => ({ [EXPORT_GAP]: gap }),
};

const PERIODS = ['AddBackPer', 'AddForePer', 'ChangeDate', 'MovePeriod', 'RangeDates', 'setChangePeriod'];
for (const word of PERIODS) changes[word] = (parameters, value) => movedPeriod(parameters, word, value);

export function changedReport(definition: string, word: string, value: string): string {
  const change = changes[word];
  if (!change) return definition;
  const end = definition.indexOf('_#XWRep#_');
  const parameters = definition.slice(0, end).split(',');
  const changed = Object.assign([...parameters], change(parameters, value)).join() + definition.slice(end);
  return word === 'PageSize' ? withSectionsOf(changed, parameters, value) : changed;
}

/** Sections whose pages have been as large as the report's get its new size; others have one of their own. */
function withSectionsOf(definition: string, before: readonly string[], value: string): string {
  const [nPageW, nPageH] = sizeIn(value);
  const size = { nPageSize: value in PAGE_SIZES ? Number(value) : 0, nPageW, nPageH };
  const { sections, ...report } = readReport(definition);
  const resized = sections.map((section): StoredSection => {
    const known = readKnown(section.settings, NEW_SECTION);
    const [width, height] = PAGE_SIZES[known.nPageSize] ?? [known.nPageW, known.nPageH];
    const follows = width === Number(before[WIDTH]) && height === Number(before[HEIGHT]);
    return follows ? { ...section, settings: { ...section.settings, ...size } } : section;
  });
  return reportText({ ...report, sections: resized });
}

/** One of the usual sizes by its number, or width and height in pixels. */
function sizeIn(value: string): readonly [width: number, height: number] {
  const [width = 0, height = 0] = value.split('_XWSep_').map(Number);
  return PAGE_SIZES[Number(value)] ?? [width, height];
}

/** As an analysis of that period would move. */
function movedPeriod(parameters: readonly string[], word: string, value: string): Partial<Record<number, string>> {
  const { [PERIOD]: key, [FIRST]: oFI = '', [LAST]: oFF = '' } = parameters;
  const moved = tableIn(changedBy(defined([], [], { nPeriodKey: Number(key), oFI, oFF }), word, value));
  return { [PERIOD]: `${moved.nPeriodKey}`, [FIRST]: `${moved.oFI}`, [LAST]: `${moved.oFF}` };
}
