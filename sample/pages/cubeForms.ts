/** What pages with a tree of cubes ask for its branches with, and the dates that it offers. */
import { sales } from '../business/cube';
import { type Finished, globals, html } from '../server/markup';

/** Of a cube with data of all periods together. */
export const CUBE_TYPE = 2;

/** What the form for members holds between two requests. */
const MEMBER_FIELDS: Readonly<Record<string, string>> = {
  pIdNode: '-1',
  pFunctionTree: '',
  p2FunctionTree: '',
  pCube: '-1',
  pDim: '-1',
  pFilter: '',
  pLevel: '0',
  pNewFilter: '',
  pInds: '',
  pPeriod: '',
  pLike: '',
};

/** The dates that trees offer. */
export function periodLists(): Finished {
  return globals({
    aTCubes: { [sales.key]: CUBE_TYPE },
    EASPeriodFuture: 0,
    EASPeriodHistory: 3,
    aPeriodInfo: { 4: [4, 1, 0, '2022-01-01'], 5: [5, 1, 0, '2022-01-01'] },
  });
}

/** With which a tree, the page's first or a later one, asks for members; a frame "branches" gets them. */
export function memberForm(tree = 0): Finished {
  return formFor('UpdDimForm', 'treedims.php', { ...MEMBER_FIELDS, pBitTreeId: String(tree) });
}

/** The same for the parts of cubes, with that frame. */
export function branchForms(tree: number): Finished {
  return html`${memberForm(tree)}
${formFor('UpdForm', 'treecube.php', { nCubeUpd: '0', pBitTreeId: String(tree) })}
<iframe name="branches" hidden></iframe>`;
}

function formFor(id: string, action: string, fields: Readonly<Record<string, string>>): Finished {
  return html`<form id="${id}" method="post" action="${action}" target="branches" hidden>${Object.entries(fields).map(
    ([name, value]) => html`<input type="hidden" id="${name}" name="${name}" value="${value}">`,
  )}</form>`;
}
