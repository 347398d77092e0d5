/** Changes the dashboard that is being designed, as the client's commands say. */
import { MONTHLY } from '../business/periods';
import type { Box } from '../dashboards/dashboard';
import { sentTable } from '../dashboards/savedTables';
import { changedBy } from '../pages/analysis/words';
import { restoreBackup } from './backups';
import { changeChart } from './chartLooks';
import { nextId, tableIdOf, typeOf } from './componentIds';
import { BACKGROUND_TYPES } from './components';
import { ASIDE, copy, duplicate, paste } from './copying';
import { componentWith, type Design, type DesignedBox, draft, giveUpDraft } from './design';
import { drawingCommands } from './drawnTables';
import { goOnWithValues, namesOfValues } from './formulaNames';
import { heightOfGauge } from './gauges';
import { changeShown, keysIn } from './indicatorCommands';
import { isUnknownHere, type Link, linkFrom } from './links';
import { saveDesign } from './managingDesigns';
import { fitFilter } from './memberFilters';
import { choose, chosenIn } from './menuChoices';
import { chooseReach } from './reach';
import { remove } from './removing';
import { changeSetting } from './settings';
import { addSlide, addToSlide, joinSlideShows, removeSlide, type ShownSlides, shownSlidesIn } from './slideShows';
import { lookFrom } from './tableTemplates';
import { chartOfValue } from './values';

export interface DesignCommand {
  /** The component, or several. */
  target: string;
  option: string;
  value: string;
  form: URLSearchParams;
}

const SEPARATOR = '_XWSep_';

/** The component that is new, if one is. */
export function carryOut(command: DesignCommand): DesignedBox | undefined {
  const design = draft();
  const names = namesOfValues();
  const added = run(command);
  if (draft() === design) goOnWithValues(names);
  return added;
}

function run(command: DesignCommand): DesignedBox | undefined {
  const { target, option, value } = command;
  if (target === 'Stage' && changeSetting(option, value)) return undefined;
  const chosen = selectedIn(target).filter((component) => choose(component, option, value));
  if (option === 'ShowAsTable') for (const component of chosen) fitFilter(component);
  if (chosen.length > 0) return undefined;
  const component = componentWith(target);
  if (component && changeShown(component, option, value)) return undefined;
  const link = component && linkFrom(option, value);
  if (link) return linkWith(component, link);
  const own = commands[option];
  if (own) return own(command) ?? undefined;
  const field = Array.from(command.form.keys()).find((name) => name.startsWith(`${tableIdOf(target)}Solo_`));
  const before = field && sentTable(command.form, field);
  if (component && [82, 155].includes(typeOf(target)) && before)
    component.definition = changedBy(before, option, value);
  return undefined;
}

const commands: Partial<Record<string, (command: DesignCommand) => DesignedBox | undefined>> = {
  ...drawingCommands,
  DB({ value }) {
    if (value === 'Load') giveUpDraft();
    if (value === 'Save') saveDesign();
    return undefined;
  },
  /** "1024x768" */
  Res({ value }) {
    const [width = 0, height = 0] = value.split('x').map(Number);
    return changeDashboard({ width, height });
  },
  BackColor: ({ value }) => changeDashboard({ colour: /^[\da-f]{6}$/i.test(value) ? value : undefined }),
  Cache: ({ value }) => changeDashboard({ cache: Number(value) }),
  HPer: ({ value }) => changeDashboard({ periods: Number(value) }),
  Offline: () => changeDashboard({ isPreloaded: !draft().isPreloaded }),
  /** The table beside its chart. */
  ShowHideTable: showOrHideTable,
  Date: setPeriod,
  PeriodKind: setPeriodKind,
  Components({ target, value }) {
    const component = componentWith(target);
    if (component) chooseReach(component, value.split(',').filter(Boolean), draft().components);
    return undefined;
  },
  Name: rename,
  SETTEXT: rename,
  VarName: rename,
  RestoreStage({ value }) {
    restoreBackup(value);
    return undefined;
  },
  save_globaldims({ value }) {
    draft().filters = value;
    return undefined;
  },
  /** What it works with, its name, the formula and the format stand behind the id 0. */
  CalcCell({ target, value }) {
    const [, , , formula = '', format = ''] = value.split(SEPARATOR);
    return change(target, { formula, format });
  },
  CalcCellDisabled: ({ target }) => change(target, { formula: undefined }),
  CellChart: turnChartOfValue,
  /** Only with its alarms does a value show them: its first condition turns these on. */
  DynProps({ target, value }) {
    const looks = value.split('_ImgDef_').at(-1) ?? '';
    const component = componentWith(target);
    if (component && looks && !component.looks && chosenIn(component, 'ViewAlarm') === 0)
      choose(component, 'ViewAlarm', '');
    return change(target, { looks });
  },
  /** Its levels stand before it. */
  Filter: ({ target, value }) => change(target, { filter: value.split(SEPARATOR)[1] ?? '' }),
  GraphCells: ({ target, value }) => change(target, { charted: value.split(',').filter(Boolean) }),
  TemplateObj: ({ target, value }) => change(target, { template: value || undefined }),
  Properties: ({ target, value }) => change(target, { frame: frameOf(value) }),
  IMAGE_SEL: ({ target, value }) => change(target, { picture: value }),
  IMAGE_DEL: ({ target }) => change(target, { picture: '' }),
  /** Its cube stands before it: "3,2" */
  Dimension: ({ target, value }) =>
    change(target, { dimension: Number(value.split(',')[1]), offered: undefined, further: undefined }),
  ElemUtil: ({ target, value }) => change(target, { offered: value ? value.split(',') : undefined }),
  DimTree: (command) => addDimensions(command, false),
  DimTreeM: (command) => addDimensions(command, true),
  editwizchart({ target, value }) {
    const chart = componentWith(target);
    if (chart) changeChart(chart, value);
    return undefined;
  },
  /** "2,#d5dde8" */
  editwizline({ target, value }) {
    const [thickness = '', colour = ''] = value.split(',');
    if (Number(thickness) > 0 && /^#[\da-f]{6}$/i.test(colour))
      change(target, { line: { thickness: Number(thickness), colour } });
    return undefined;
  },
  /** The dialog answers with all that it was given: the fifth property is the colour. */
  WIZARD_Line({ target, value }) {
    const [, colour] = /_#XWProps#_(?:[^,]*,){4}(#[\da-f]{6}),/i.exec(value) ?? [];
    const thickness = componentWith(target)?.line?.thickness ?? 2;
    return colour ? change(target, { line: { thickness, colour } }) : undefined;
  },
  BorderType: ({ target, value }) => change(target, { border: Number(value) }),
  /** All of them get what the first one hasn't. */
  SETBLOCKED({ target }) {
    const components = selectedIn(target);
    const isLocked = !components[0]?.isLocked;
    for (const component of components) component.isLocked = isLocked;
    return undefined;
  },
  Move: move,
  MoveChart: move,
  multiselwizaction({ value }) {
    const boxes = JSON.parse(value) as ({ compID: string } & Box)[];
    const inSlideShows = boxes.flatMap(({ compID, ...box }) => alongWith(compID, box));
    for (const { compID, left, top, width, height } of [...inSlideShows, ...boxes])
      place(compID, [left, top, width, height]);
    return undefined;
  },
  Delete({ target }) {
    for (const id of target.split(SEPARATOR)) remove(id);
    return undefined;
  },
  DeleteChart({ target }) {
    remove(target);
    return undefined;
  },
  NewComp: ({ value, form }) => added(value, shownSlidesIn(form)),
  AddSlide({ target }) {
    const show = componentWith(target);
    if (show) addSlide(show);
    return undefined;
  },
  /** "2,1": its number, and whether the components there go with it. */
  RemoveSlide({ target, value }) {
    const [slide = 0, takesAll = 0] = value.split(',').map(Number);
    const show = componentWith(target);
    const components = show ? removeSlide(show, slide) : [];
    if (takesAll) for (const id of components) remove(id);
    return undefined;
  },
  COPY({ target }) {
    copy(selectedIn(target));
    return undefined;
  },
  Duplicate: ({ target }) => duplicate(selectedIn(target)),
  /** "10,50": where they begin. */
  Paste({ target }) {
    const [left = 0, top = 0] = target.split(',').map(Number);
    return paste(left, top);
  },
};

function selectedIn(target: string): DesignedBox[] {
  return target.split('_XWSepId_').flatMap((id) => componentWith(id) ?? []);
}

/** Behind the box of a new component stands what was asked about it. */
const answers: Partial<Record<number, (answers: readonly string[]) => Partial<DesignedBox>>> = {
  20: ([picture = '']) => ({ picture }),
  10: ([text = '']) => ({ text: text.replaceAll('_#XWComa#_', ',') }),
  100: ([value, whole]) => ({ indicators: [Number(value), Number(whole)] }),
  104: ([indicators]) => ({ indicators: keysIn(indicators) }),
  115: ([indicator]) => ({ indicators: [Number(indicator)] }),
  120: ([periodKey]) => ({ periodKey: Number(periodKey) }),
  140: ([dimension]) => ({ dimension: Number(dimension) }),
  155: ([dimension, indicators, template]) => ({
    dimension: Number(dimension),
    indicators: keysIn(indicators),
    look: lookFrom(template),
  }),
  170: ([, , kind]) => ({ kind }),
  175: ([indicators]) => ({ indicators: keysIn(indicators) }),
  180: ([indicator]) => ({ indicators: [Number(indicator)] }),
  310: (report) => ({ frame: frameOf(report.join().replace(/_XWSepWizard_.*/s, '')) }),
  320: ([page = '']) => ({ frame: frameOf(page.replaceAll('_#XWComa#_', ',')) }),
  335: () => ({ slides: [[]] }),
};

function frameOf(properties: string): DesignedBox['frame'] {
  const [address = '', ...settings] = properties.split(',');
  return [address, ...settings];
}

/** "176,20,30,500,10"; the slide show that it goes into may follow. */
function added(value: string, shown: ShownSlides): DesignedBox {
  const [fields = '', slideShow = ''] = value.split('_XWSepSlide_');
  const [type = 0, left = 0, top = 0, width = 0, height = 0] = fields.split(',').map(Number);
  const place = { ...freePlace(left, top), width, height };
  const isBehind = BACKGROUND_TYPES.includes(type) && !slideShow;
  const box = { id: nextId(type, draft().components), ...(isBehind ? uncovered(place) : place) };
  const chosen = fields.split(',').slice(5);
  const component: DesignedBox = { ...box, ...answers[type]?.(chosen) };
  if (type === 170) {
    const table = { ...box, id: box.id.replace('170_', '155_'), isHidden: true };
    draft().components.push({ ...table, ...answers[155]?.(chosen) });
  }
  draft().components.push(component);
  const show = componentWith(slideShow);
  if (show) addToSlide(show, shown(slideShow), component.id);
  return component;
}

/** Beside what begins there, as that would be covered. */
function freePlace(left: number, top: number): Pick<DesignedBox, 'left' | 'top'> {
  const isTaken = draft().components.some((each) => !each.isHidden && each.left === left && each.top === top);
  return isTaken ? freePlace(left + ASIDE, top + ASIDE) : { left, top };
}

/** Below whatever would hide all of it. */
function uncovered(place: Box): Box {
  const { left, top, width, height } = place;
  const cover = draft().components.find(
    (each) =>
      !(each.isHidden || BACKGROUND_TYPES.includes(typeOf(each.id))) &&
      each.left <= left &&
      each.top <= top &&
      each.left + each.width >= left + width &&
      each.top + each.height >= top + height,
  );
  return cover ? uncovered({ ...place, top: cover.top + cover.height + ASIDE }) : place;
}

/** Where there is only its chart, people would look for it in vain behind that. */
function showOrHideTable({ target, form }: DesignCommand): undefined {
  const table = componentWith(target);
  if (!table) return;
  change(target, { isHidden: !table.isHidden, ...(table.isHidden && freePlace(table.left, table.top)) });
  joinSlideShows([table], draft(), shownSlidesIn(form));
}

function move({ target, value }: DesignCommand): undefined {
  const places = value.split(SEPARATOR);
  target.split(SEPARATOR).forEach((id, index) => {
    place(id, places[index]?.split(',').map(Number) ?? []);
  });
}

/** What a slide show holds, where that goes elsewhere as it is. */
function alongWith(id: string, { left, top, width, height }: Box): ({ compID: string } & Box)[] {
  const show = componentWith(id);
  if (!show?.slides || show.width !== width || show.height !== height) return [];
  const right = left - show.left;
  const down = top - show.top;
  return show.slides.flat().flatMap((member) => {
    const box = componentWith(member);
    return box ? [{ ...box, compID: member, left: box.left + right, top: box.top + down }] : [];
  });
}

function changeDashboard(changes: Partial<Design>): undefined {
  Object.assign(draft(), changes);
}

/** Below the value, until somebody moves it. */
function turnChartOfValue({ target }: DesignCommand): undefined {
  const value = componentWith(target);
  const id = chartOfValue(target);
  if (!value) return;
  const others = draft().components.filter((component) => component.id !== id);
  const hadChart = others.length < draft().components.length;
  const { left, top, width, height } = value;
  const chart = { id, left, top: top + height + 10, width, height: 180 };
  draft().components = hadChart ? others : [...others, chart];
}

/** The filter shows the same day in its new kind of periods. */
function setPeriodKind({ target, value, form }: DesignCommand): undefined {
  form.set('paramDate_1_PK', value);
  change(target, { periodKey: Number(value) });
}

/** Its menu changes that in the form alone. */
export function takePeriodKind(form: URLSearchParams): void {
  const kind = Number(form.get('paramDate_1_PK')) || MONTHLY;
  const filters = draft().components.filter(({ id }) => typeOf(id) === 120);
  for (const filter of filters) if ((filter.periodKey ?? MONTHLY) !== kind) filter.periodKey = kind;
}

/** A value keeps the period; the filter of periods goes there. Dates may have no hyphens. */
function setPeriod({ target, value, form }: DesignCommand): undefined {
  const period = value.replace(/(?<=_)(\d{4})(\d\d)(\d\d)(?=_|$)/g, '$1-$2-$3');
  if (typeOf(target) === 115) return change(target, { period });
  const [key = '', date = ''] = period.split(SEPARATOR);
  if (typeOf(target) !== 120 || !date) return undefined;
  form.set('paramDate_1_PK', key);
  form.set('paramDate_1', date);
  return change(target, { periodKey: Number(key) });
}

/** The dialog for an address asks for the caption, too. */
function linkWith(component: DesignedBox, link: Link): undefined {
  if (isUnknownHere(link)) return;
  const [, text] = link.on?.split('_XWSep2_') ?? [];
  Object.assign(component, { link, ...(text && { text }) });
}

function addDimensions({ target, value }: DesignCommand, isHierarchy: boolean): undefined {
  const filter = componentWith(target);
  if (!filter) return;
  filter.further = value ? { keys: value.split(',').map(Number), isHierarchy } : undefined;
  fitFilter(filter);
}

function rename({ target, value }: DesignCommand): undefined {
  change(target, { text: value });
}

function change(id: string, changes: Partial<DesignedBox>): undefined {
  Object.assign(componentWith(id) ?? {}, changes);
}

function place(id: string, [left = 0, top = 0, width = 0, height = 0]: readonly number[]): void {
  const component = componentWith(id);
  const isGauge = component && typeOf(id) === 175;
  change(id, { left, top, width, height: isGauge ? heightOfGauge(component, width) : height });
}
