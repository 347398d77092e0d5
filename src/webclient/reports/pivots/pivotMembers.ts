/** The members of pivot dimensions, which formulas, charts and the order of columns offer. The server knows them. */
import { page } from '../../../page';
import type { Section } from '../../../surroundings/reportLayout/sections/section';
import '../../analysis/page/sharedValues';
import '../../analysis/reports/layout/designer';
import { logFailure } from '../../common/log';
import { postIntoFrame } from '../../common/requests/framePosts';
import { keysIn } from '../../table/model/keyList';
import { dimensionNameIn } from '../sectionData';

type MembersOfDimensions = readonly (readonly string[])[];

declare module '../../../page' {
  /** By section: its pivot dimensions with their names, and of each the members' keys and names. */
  interface PageState {
    sPivotsSections: Record<string, readonly string[]>;
    nomPivotsSections: Record<string, readonly string[]>;
    aDimsPivsKSections: Record<string, MembersOfDimensions>;
    aDimsPivsNSections: Record<string, MembersOfDimensions>;
    /** Those whose members are still to be asked for, one after the other. */
    aSectionsStarPivot: Section[];
    bSetPivotSectionStart: boolean;
  }
}
page.sPivotsSections ??= {};
page.nomPivotsSections ??= {};
page.aDimsPivsKSections ??= {};
page.aDimsPivsNSections ??= {};
page.aSectionsStarPivot ??= [];
page.bSetPivotSectionStart ??= false;

/** Asks for the members of the next section that waits. A server's page may call it once for each. */
export function SetPivotInfoStart(): void {
  const next = page.aSectionsStarPivot.shift();
  page.bSetPivotSectionStart = page.aSectionsStarPivot.length > 0;
  if (next) SetPivotInfo(next);
}

export function SetPivotInfo(section: Section): void {
  const { id, cubekey, sPivots } = section.divSection;
  const pivots = keysIn(sPivots);
  page.sPivotsSections[id] = pivots;
  page.nomPivotsSections[id] = pivots.map((dimension) => dimensionNameIn(section, dimension));
  FillPivotDims([], [], id);
  page.nPivots = pivots.length;
  page.sPivOrderDescs = '';
  if (pivots.length > 0) askForMembers(id, cubekey, sPivots);
}

export function FillPivotDims(keys: MembersOfDimensions, names: MembersOfDimensions, section: string): void {
  page.aDimsPivsKSections[section] = structuredClone(keys); // the frame that they come from will load again
  page.aDimsPivsNSections[section] = structuredClone(names);
}

function askForMembers(section: string, cube: number, pivots: string): void {
  const form = document.forms.namedItem('FDim_pivot');
  if (!form) return;
  const period = page.arrParamRep.split(',').slice(2, 5).join();
  const fields = {
    pd_pCube: cube,
    pd_Dim: pivots,
    pd_Period: period,
    pd_FunctionTree: 'FillPivotDims',
    pIdNode: section,
  };
  for (const [name, value] of Object.entries(fields)) {
    const field = form.elements.namedItem(name);
    if (field instanceof HTMLInputElement) field.value = String(value);
  }
  postIntoFrame(form, form.target, form.action, {
    subject: section,
    expects: 'data',
    // The report can be edited without them, and the next section may have more luck.
    failed: (message) => {
      logFailure('SetPivotInfo', message);
      if (page.bSetPivotSectionStart) SetPivotInfoStart();
    },
  });
}
