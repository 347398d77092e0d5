import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import '../../common/menus/settings';
import { getMenuDescToolBar } from '../../data/catalogue/dimensionMenus/dimensionMenu';
import { frames, isReport } from '../toolbar/pagesAround';
import { isAtLastRow, showArrow } from '../toolbar/scrolling';
import './sharedValues';

/** The menu adds a dimension to the analysis. */
const ADD_DIMENSION = -1;

const STEP_IN_APP = 28;

/** Right of the buttons the arrows need this much. */
const ARROWS = 25;

/** The bar has loaded. */
export function OnLoad(): void {
  const dimensions = page.aDKeys ?? [];
  page.aKeysOrig = [...dimensions];
  page.aKeys = dimensions;
  page.aDescs = getMenuDescToolBar(dimensions, page.Cube ?? 0, ADD_DIMENSION, 0);
  page.subMenuImage = 'images/newoption.gif';
  page.bFromEAS = String(page.Cube ?? 0) !== '0';
  page.bLoading = 1;
  const rows = GetElementWithId('EASToolbar');
  if (!page.bFromEAS) fitButtons(rows);
  else if (rows && !isReport()) showArrow('imgDownEAS', !isAtLastRow(rows));
  page.nStepMoveTB = frames?.sLogginFrom === 'appDashboards' ? STEP_IN_APP : 1;
}

/** On a dashboard the bar is as wide as its buttons. */
function fitButtons(rows: HTMLElement | null): void {
  const width = Number(page.leftpos ?? 0) + ARROWS;
  frames?.document.getElementById('frameeastoolbar')?.style.setProperty('width', `${width}px`);
  rows?.style.setProperty('width', `${width}px`);
  GetElementWithId('restDiv')?.style.setProperty('width', `${ARROWS}px`);
}
