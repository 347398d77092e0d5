/** What can be added, by the keys of the palette: some at once, for most a page of the server asks first. */
import { page } from '../../../page';
import { PLACES } from '../../common/components/componentSettings';
import {
  FT_LINE,
  FT_MAP,
  FT_OPERANDO,
  FT_OPERANDO_DIVISOR,
  FT_PANEL,
  FT_SLIDE,
} from '../../common/components/componentTypes';
import { getXYCenterDashboard } from '../../common/components/designerComponents';
import type { Texts } from '../../common/texts/table';
import { StgParams } from '../channel/commands';
import { OpendhtmlDialog } from '../dialogs/wizardWindow';
import { settingsOf } from '../layout/components';
import { AddCellCWiz, AddCellWiz, AddChartWiz, AddMapWiz } from './creationWizards';
import { addInternetAddress, addReport } from './framedPages';
import { createComponent } from './sendNewComponent';

/**
 * A function and not a string, so that the texts are read when a title is needed and not while
 * this module loads.
 */
type Label = (texts: Texts) => string;

/**
 * Everything here can be added by `mayAddComp`, but `hDD_WD_TB` takes only kinds with a hint.
 * Giving a kind a hint therefore also makes it something that can be dropped.
 */
export interface Kind {
  add(): void;
  /** Stands in the title while people drag it: only what the palette's frame offers. */
  hint?: Label;
}

/** Where a map goes: under what floats over the dashboard. */
const DROP_PLACE = [0, 38];

/**
 * The keys are what `mayAddComp` and `hDD_WD_TB` receive, so they can't be renamed here alone. A
 * key that is not in the table gives undefined, whatever the type says, and both callers allow for
 * that. Where a `hint` follows a spread, as for TC and ENL, the text shown while dragging differs
 * from the title of the window.
 */
export const kinds: Readonly<Record<string, Kind>> = {
  CellP: { add: AddCellWiz, hint: (ML) => ML.Plus_Cell },
  CellI: wizard('addcellimawiz.php', 350, 250, (ML) => `${ML.Cell} ${ML[361]}`),
  CellC: { add: AddCellCWiz },
  DimF: wizard('adddimwiz.php', 340, 315, (ML) => ML[354], true),
  DimMF: wizard('addmuldimwiz.php', 555, 370, (ML) => ML.muldim),
  OPE: operand(FT_OPERANDO, 'addopewiz.php', (ML) => ML[539]),
  OPD: operand(FT_OPERANDO_DIVISOR, 'addopdwiz.php', (ML) => ML[540]),
  DateF: {
    // The setting is read at each click: 350 high where components follow the same operands,
    // otherwise 550.
    add: () => openWizard('addperwiz.php', 370, isSynchronised() ? 350 : 550, (ML) => ML[756]),
    hint: (ML) => ML[83],
  },
  AutoFilterDashs: wizard('addenlwiz.php?type=26', 400, 520, (ML) => ML.filtapply),

  TD: wizard('addtdwiz.php', 518, 600, (ML) => ML.Dynamic_Table, true),
  TDPL: wizard('addtdwiz.php?bVCM=1', 518, 600, () => 'Page List'),
  TC: { ...wizard('addtcwiz.php', 518, 600, (ML) => ML.Mult_Table), hint: (ML) => ML.Table },
  GAU: wizard('addvelwiz.php', 650, 580, (ML) => ML.Gauge, true),
  PBar: wizard('addpbarwiz.php', 370, 650, (ML) => ML.Progress_Bar, true),
  Banner: wizard('addbanwiz.php', 340, 400, (ML) => ML.Banner, true),
  ...each(['Google', 'XMF', 'BubbleBounce', 'BubbleMap', 'WordCloud'], AddMapWiz),
  ...each(['Chart', 'ChartCell', 'Jerarquico', 'Grafo', 'TreeMap', 'HeatMap', 'Tree', 'Wheel'], AddChartWiz),

  IMG: wizard('addimgwiz.php', 370, 650, (ML) => ML[361], true),
  TXT: wizard('addenlwiz.php?type=1', 400, 520, (ML) => ML[715], true),
  RICHTEXT: wizard('addadvenlwiz.php?type=43', 800, 600, (ML) => `${ML[783]} ${ML.richtext}`),
  HTML: wizard('addhtmlwiz.php', 590, 585, () => 'HTML'),
  REP: { add: addReport, hint: (ML) => ML[575] },
  URL: { add: addInternetAddress, hint: (ML) => ML[730] },

  ENL: { ...linker(0, 650, (ML) => ML.Stage), hint: (ML) => ML.Stage },
  ENLDEF: linker(6, 650, (ML) => ML[46]),
  ENLFAV: linker(5, 650, (ML) => ML[49]),
  ENLREP: linker(27, 650, (ML) => ML[1086]),
  ENLEXIT: linker(40, 520, (ML) => ML.exitapp),
  ENLME: linker(41, 600, (ML) => ML.dashlist),
  ENLREF: linker(42, 600, (ML) => ML[302]),
  ENLREFFIL: wizard('addenlwiz.php?type=44', 400, 600, (ML) => `${ML[302]} ${ML[108]}`),
  ENLTD: action(2, 415, 650, (ML) => ML.Table),
  ENLTD21: action(21, 415, 650, (ML) => `${ML[502]} ${ML[637]}`),
  ENLTD22: action(22, 400, 520, (ML) => `${ML[277]}/${ML[434]} ${ML[398]}`),
  ENLTD23: action(23, 400, 520, (ML) => `${ML[277]}/${ML[434]} ${ML[773]}`),
  ENLTD24: action(24, 415, 650, (ML) => `${ML.Cejilla} ${ML[398]}`),
  ENLEXP: action(3, 415, 650, (ML) => ML[54]),
  ENLOPE: action(4, 415, 650, (ML) => ML[668]),
  ENLTAB: action(15, 420, 650, (ML) => ML.Cejilla),
  ENLLEFTTAB: action(39, 420, 650, (ML) => `${ML.Cejilla} (${ML[478]})`),
  ENLOC: action(16, 420, 650, (ML) => `${ML[277]}/${ML[434]}`),

  LINE: { add: () => addCentred(FT_LINE, 500, 10), hint: (ML) => ML[218] },
  PANEL: { add: () => addCentred(FT_PANEL, 300, 150), hint: (ML) => ML.panel },
  SLIDER: { add: () => addCentred(FT_SLIDE, 300, 150), hint: (ML) => ML.slider },
  MAP: { add: () => createComponent([FT_MAP, ...DROP_PLACE, 400, 400].join()), hint: (ML) => ML.Map },
};

/** The title goes on with the label, which `isHint` shows while people drag it, too. */
function wizard(address: string, width: number, height: number, label: Label, isHint = false): Kind {
  // Spreading `false` adds nothing, so without `isHint` the kind has no hint and can't be dropped.
  return { add: () => openWizard(address, width, height, label), ...(isHint && { hint: label }) };
}

/**
 * The number goes only into the address: 6 opens `addenlwiz.php?type=6`. It is not the component
 * type that the commands begin with. The text before the label is part of the title, so a kind
 * that wants the bare label while dragging sets its own hint, as ENL does.
 */
function linker(type: number, height: number, label: Label): Kind {
  return wizard(`addenlwiz.php?type=${type}`, 400, height, (ML) => `${ML[783]} ${label(ML)}`);
}

/**
 * Uses the same page as `linker`, with another word in the title and a width of its own: type 22
 * opens at 400x520 as "Add - Actions Hide/Show Columns".
 */
function action(type: number, width: number, height: number, label: Label): Kind {
  return wizard(`addenlwiz.php?type=${type}`, width, height, (ML) => `${ML.actions} ${label(ML)}`);
}

/**
 * The key is also the argument: Google calls `AddMapWiz('Google')`, which puts it into the address
 * as `Opt=Google`. So these keys are values that the server's page gets, too. They have no hints.
 */
function each(keys: readonly string[], open: (key: string) => void): Record<string, Kind> {
  return Object.fromEntries(keys.map((key) => [key, { add: () => open(key) }]));
}

function openWizard(address: string, width: number, height: number, label: Label): void {
  OpendhtmlDialog(address, width, height, `${page.ML[157]} - ${label(page.ML)}`);
}

/** Where all components follow the same operands, there is nothing to ask. */
function operand(type: number, address: string, label: Label): Kind {
  return {
    hint: label,
    // The setting is read when the operand is added, not when the table is built, so a change on
    // the dashboard counts at once.
    add() {
      // On a dashboard of 800x600 this sends `141,300,278,200,43,New_XWSSyncF_`: the usual five
      // fields, then the part that replaces the answers of the page.
      if (isSynchronised()) StgParams('', 'NewComp', `${centred(type, 200, 43)},New_XWSSyncF_`, 1);
      else openWizard(address, 370, 650, label);
    },
  };
}

function addCentred(type: number, width: number, height: number): void {
  createComponent(centred(type, width, height));
}

/**
 * Gives the five fields that a new component begins with: type, left, top, width, height. The
 * position depends on the size but stands before it. A panel of 300x150 on a dashboard of 800x600
 * gets 250 and 225; in an open slide show the middle is that of the slide show.
 */
function centred(type: number, width: number, height: number): string {
  return [type, ...getXYCenterDashboard(width, height), width, height].join();
}

function isSynchronised(): boolean {
  // A dashboard that has not stored this counts as not synchronised, so the pages ask.
  return settingsOf('Stage', PLACES.stage).synchronisesComponents ?? false;
}
