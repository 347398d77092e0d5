/** Where a link button leads, and a value: people choose the kind of target in the menu, and then mostly which one. */
import { page } from '../../../page';
import { call } from '../../common/attempt';
import '../../common/texts/table';
import { PLACES } from '../../common/components/componentSettings';
import { settingsOf } from '../layout/components';
import { type Choice, changeDesign, designedVariables, designer, type MenuComponent } from './changeComponent';

declare module '../../../page' {
  interface PageState {
    /** The dashboard's variables, for the page about a link to an address. */
    aVars: string[];
    /** What the installation proposes for links: the sign-in of the other product, an address and its caption. */
    sVorrinAddress: string;
    sLinkAddress: string;
    sLinkCaption: string;
  }
}
page.aVars ??= [];
page.sVorrinAddress ??= '';
page.sLinkAddress ??= '';
page.sLinkCaption ??= '';

/** The kinds of targets, as link buttons have them. */
const DASHBOARD = 0;
const FAVOURITE = 2;
const DASHBOARD_GROUP = 3;
const OPERAND = 10;
const DIVISOR = 11;
const REPORT = 12;
const OTHER_PRODUCT = 18;
const VORRIN = 19;
const ADDRESS = 20;
/** From the next one on, buttons act on other components. They are counted from here. */
const BEFORE_COMPONENTS = 12;
const ON_COMPONENTS = [13, 14, 15, 16, 21, 22, 23, 24];

const NONE = -1;
const BETWEEN_VALUES = '_XWSep2_';

export const links: Readonly<Record<string, Choice>> = {
  CLINK: linkValue,
  LINK: linkButton,
};

/** What a value leads to has numbers of its own. */
function linkValue({ id }: MenuComponent, kind: string): void {
  const current = settingsOf(id, PLACES.value).linkTarget || NONE;
  if (kind === '3') call(designer, { LinkStg: [id, current, false, false] });
  else if (kind === '4') call(designer, { LinkFav: [id, current, false] });
  else changeDesign(id, 'LINK', `${kind},`);
}

function linkButton(component: MenuComponent, key: string): void {
  const { element, id } = component;
  const kind = Number(key);
  if (kind === DASHBOARD || kind === DASHBOARD_GROUP) {
    const current = targetOf(id, DASHBOARD, DASHBOARD_GROUP);
    call(designer, { LinkStg: [id, current, false, kind === DASHBOARD_GROUP] });
  } else if (kind === FAVOURITE) call(designer, { LinkFav: [id, targetOf(id, FAVOURITE), false] });
  else if (kind === REPORT) {
    const given = designer.aCompsInfo?.SYNC[id];
    call(designer, { LinkOthers: [id, targetOf(id, REPORT), false, null, given, '?type=1', 'LINK', `${REPORT},`] });
  } else if (kind === OPERAND || kind === DIVISOR) {
    const { link, target, usualOperand } = settingsOf(id, PLACES.text);
    const [current, first] = Number(link) === kind ? [target, usualOperand] : ['', 0];
    call(designer, { ShowList: [element, current, kind, first] });
  } else if (ON_COMPONENTS.includes(kind)) {
    call(designer, { SyncComps: [element, false, null, id, kind - BEFORE_COMPONENTS] });
  } else if (DIALOGS[kind]) describeTarget(component, kind, DIALOGS[kind]());
  else changeDesign(id, 'LINK', `${key},`);
}

/** None, when the button leads to something of another kind. */
function targetOf(id: string, ...kinds: number[]): unknown {
  const { link, target } = settingsOf(id, PLACES.text);
  return kinds.includes(Number(link)) && target ? target : NONE;
}

interface LinkDialog {
  address: string;
  title: string;
  size: readonly [width: number, height: number];
  /** For a button that has no such target yet. */
  proposed: string;
}

const DIALOGS: Readonly<Record<number, () => LinkDialog>> = {
  [OTHER_PRODUCT]: () => ({ address: 'new_stage.php?type=1', title: 'Bexlor', size: [400, 250], proposed: '-1,-1' }),
  [VORRIN]: () => ({
    address: 'props_repurl.php?type=1',
    title: 'Vorrin',
    size: [400, 270],
    proposed: `${page.sVorrinAddress},build_page.php?theApplicationID=1,0,1,1,0`,
  }),
  [ADDRESS]: () => ({
    // The page knows this form of the list: only the first comma is written otherwise.

    address: `urlprops.php?cubes=${(designer.sCubes ?? '').replace(',', 'c')}`,
    title: page.ML[411],
    size: [420, 470],
    proposed: [page.sLinkAddress, page.sLinkCaption].join(BETWEEN_VALUES),
  }),
};

function describeTarget({ id }: MenuComponent, kind: number, { address, title, size, proposed }: LinkDialog): void {
  const stored = Number(settingsOf(id, PLACES.text).link) === kind ? designer.aCompsInfo?.SYNC[id] : undefined;
  page.aVars = designedVariables();
  const variables = kind === ADDRESS ? page.aVars : [];
  const definition = [stored ?? proposed, ...variables].join(BETWEEN_VALUES);
  call(designer, {
    OpenWDDialog: [id, address, title, 'ENLCOMP', `${kind}_XWSep_0_XWSep_`, definition, ...size],
  });
}
