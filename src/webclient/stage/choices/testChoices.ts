/**
 * Random series on a dashboard where people choose in all kinds of controls, and take back what they have chosen in others,
 * while answers, refusals, silence and new data come in any order. After each step, every figure is what was sold in the
 * members that count, and the controls say what was chosen.
 */
import { expect } from 'vitest';
import { newSeries } from '../../chart/figures/testSeries';
import { postPartialUpdate } from '../posts/partialUpdates';
import { ApplyFilters } from './applyAllFilters';
import { chooseInDialog, clickOn, controls, heldByForm, saidByControls } from './testControls';
import { FOLLOWERS, figures, openDashboard, VALUES, WHOLE_DASHBOARD } from './testDashboard';
import { CLICKED_FIELDS, type Clickable, type Clicked, Expected, eachField, type Field } from './testExpected';
import { KINDS } from './testKinds';
import { ALL_MONTHS, BETWEEN_ROWS, type Chosen, MEMBERS, MONTHS, memberIn, soldIn } from './testSales';
import { TestServer } from './testServer';
import { ANSWERS, answerQuestion, isAskedToSave, typeIntoTable } from './testTypedTable';

const STEPS = 10;
const CHOICES: Readonly<Record<Field, readonly string[]>> = {
  region: ['', ...MEMBERS.region],
  product: ['', ...MEMBERS.product],
  month: [...MONTHS, ALL_MONTHS],
  divisor: ['1', '2', '4'],
  operand: ['1', '3', '5'],
};
const FIRST = { region: '', product: '', month: '2024-03-01', divisor: '1', operand: '1' };
const SAVE = 'typed values';

type ControlName = keyof typeof controls;

/** Fails with the seed and what led to a wrong figure. */
export async function checkChoices(seed: number, kinds = KINDS): Promise<void> {
  const { pick, ...series } = newSeries(seed, 60);
  // Whole numbers stay exact when they are multiplied and halved.
  const sales = series.sales.map((sale) => ({
    ...sale,
    sold: sale.sold && Math.round(sale.sold * 1e6),
    month: pick(MONTHS),
  }));
  const kind = pick(kinds);
  const { typedTable } = kind;
  const { bApplyFilters = 0, bMaySincFilters = true, bOffline = false } = kind.modes ?? {};
  const done: string[] = [kind.name];
  const server = new TestServer(sales);
  let expected = open(FIRST);
  /** What people have typed into the table, until it is painted anew. */
  let typed: string | undefined;
  await settle();
  check();
  for (let step = 0; step < STEPS || expected.requests.length > 0; step++) {
    server.posted = [];
    await pick(step < STEPS ? possibleSteps() : [answer, answer, refuse])();
    await settle();
    check();
  }

  function open(chosen: Chosen): Expected {
    openDashboard(kind, chosen);
    server.bring(chosen);
    server.bringData();
    return new Expected(chosen, kind);
  }

  function possibleSteps(): (() => void | Promise<void>)[] {
    const isBusy = expected.requests.length > 0;
    return [
      choose,
      choose,
      choose,
      choose,
      click,
      click,
      click,
      askForData,
      ...(bOffline && isBusy ? [] : [chooseForAll]),
      ...(isBusy ? [answer, answer, refuse, staySilent] : []),
      ...(typedTable && !isBusy ? [type, type] : []),
      ...(bApplyFilters ? [applyAll] : []),
      ...(expected.nextPage ? [loadNextPage] : []),
      ...(expected.nextPage && !isBusy ? [stayOnPage] : []),
    ];
  }

  function choose(): void {
    const name = pick(possibleControls());
    const { field, change, choose } = controls[name];
    const areAllMonths = expected.form[field].value === ALL_MONTHS; // chosen once more, they would make way for one
    const value = pick(areAllMonths ? MONTHS : CHOICES[field]);
    done.push(`${name}: ${value || 'all'}`);
    const isForLater = isLeftForLater(name, value);
    const made = expected.choose(field, value);
    choose(value);
    const goOn = () => {
      const isAsked = server.posted.some((address) => address.endsWith(`_${change}.php`));
      if (!bMaySincFilters && server.posted.includes(WHOLE_DASHBOARD)) expected.askForNextPage(made);
      else if (isAsked || expected.requests.length > 0) expected.ask({ about: change, made });
      else expected.fill(made);
    };
    if (!isForLater) afterTyping(FOLLOWERS[field].includes('TD2'), goOn, () => expected.takeBack(made));
    else if (name === 'months') expected.ask({ about: 'month noted', isForServer: true });
  }

  function possibleControls(): ControlName[] {
    const isSaving = expected.requests.some(({ about }) => about === SAVE);
    const isThere: Partial<Record<ControlName, boolean>> = {
      divisors: !isSaving, // they don't wait for that, and would go with choices that do
      map: !bOffline,
      'list of regions': kind.hasListOfRegions ?? false,
    };
    return (Object.keys(controls) as ControlName[]).filter((name) => isThere[name] ?? true);
  }

  function chooseForAll(): void {
    const pickOther = (field: Field) => pick(CHOICES[field].filter((value) => value !== expected.form[field].value));
    const chosen = { region: pickOther('region'), product: pickOther('product') };
    done.push(`dialog: ${chosen.region || 'all'}, ${chosen.product || 'all'}`);
    const made = [expected.choose('region', chosen.region), expected.choose('product', chosen.product)];
    chooseInDialog(chosen);
    const goOn = () => {
      if (!bOffline) expected.askForNextPage(...made);
      else for (const each of made) expected.fill(each);
    };
    const stay = () => {
      for (const each of made) expected.takeBack(each);
    };
    afterTyping(true, goOn, stay);
  }

  /** What the page can show by itself, it does. */
  function isLeftForLater(name: ControlName, value: string): boolean {
    if (!bApplyFilters) return false;
    if (name === 'filter') return !bMaySincFilters;
    const isInPage = name === 'divisors' || (name === 'months' && server.holds(value));
    return !isInPage || expected.requests.length > 0;
  }

  /** What would take the place of typed values waits until people have said what becomes of these. */
  function afterTyping(isReplacing: boolean, goOn: () => void, stay: () => void): void {
    const saving = expected.requests.find(({ about }) => about === SAVE);
    const isAsked = isReplacing && typed !== undefined && !saving;
    expect(isAskedToSave(), `seed ${seed}: ${done.join('; ')}, asked about typed values`).toBe(isAsked);
    const answer = isAsked ? pick(Object.keys(ANSWERS) as (keyof typeof ANSWERS)[]) : undefined;
    if (answer) done.push(answer);
    if (answer) answerQuestion(answer);
    if (answer === 'save') checkStored();
    if (answer === 'give up') typed = undefined;
    if (answer === 'stay') stay();
    else if (answer === 'save') expected.ask({ about: SAVE, isForServer: true, next: [{ goOn, stay }] });
    else if (saving && isReplacing) saving.next?.push({ goOn, stay });
    else goOn();
  }

  /** For the members that the table shows, not for those that people have chosen just now. */
  function checkStored(): void {
    const { region, product } = countingFor('TD2');
    const stored = [memberIn(server.storedFor, 'region'), memberIn(server.storedFor, 'product')];
    expect(stored, `seed ${seed}: ${done.join('; ')}, stored for`).toEqual([region, product]);
  }

  function type(): void {
    typed = `${pick([111, 222, 333])}`;
    done.push(`typed ${typed}`);
    typeIntoTable(typed);
  }

  function click(): void {
    const source = pick(Object.keys(CLICKED_FIELDS) as Clickable[]);
    const isTakenBack = pick([true, false, false, false]);
    const members: Clicked = {};
    const rows = source === 'row of both' && !isTakenBack && !typedTable ? pick([1, 2]) : 1;
    for (const field of CLICKED_FIELDS[source]) {
      const ofRows = Array.from({ length: rows }, () => (isTakenBack ? '' : pick(MEMBERS[field])));
      members[field] = ofRows.join(BETWEEN_ROWS);
    }
    done.push(`click on ${source}: ${isTakenBack ? 'taken back' : Object.values(members).join()}`);
    clickOn[source](members);
    const isReplacing = typedTable === 'page' && FOLLOWERS[source].includes('TD2');
    afterTyping(
      isReplacing,
      () => expected.click(source, members),
      () => {},
    );
  }

  function askForData(): void {
    done.push('new data');
    postPartialUpdate('values');
    afterTyping(
      true,
      () => expected.ask({ about: 'data' }),
      () => {},
    );
  }

  async function answer(): Promise<void> {
    const [request] = expected.requests;
    if (!request) return;
    done.push(`answered: ${request.about}`);
    expected.answer();
    if (request.about !== 'month noted') typed = undefined;
    await server.answer();
    for (const { goOn } of request.next ?? []) goOn();
  }

  async function refuse(): Promise<void> {
    const [request] = expected.requests;
    if (!request) return;
    done.push(`refused: ${request.about}`);
    expected.refuse();
    await server.refuse();
    for (const { stay } of request.next ?? []) stay();
  }

  async function staySilent(): Promise<void> {
    done.push('silence');
    expected.staySilent();
    await server.staySilent();
  }

  function applyAll(): void {
    done.push('apply all');
    ApplyFilters();
    expected.askForNextPage();
  }

  function loadNextPage(): void {
    done.push('the next page');
    const chosen = eachField((field) => expected.nextPage?.form[field].value ?? '');
    expect(inWords(server.nextPage ?? FIRST), `seed ${seed}: ${done.join('; ')}, asked for`).toBe(inWords(chosen));
    server.nextPage = undefined;
    typed = undefined;
    expected = open(chosen);
  }

  async function stayOnPage(): Promise<void> {
    done.push('no next page');
    expected.stayOnPage();
    server.nextPage = undefined;
    await server.staySilent(true);
  }

  /** What the server has painted stays as it is until an answer comes. */
  function countingFor(component: string): Chosen {
    const isPainted = component === 'TD2' && typedTable === 'server';
    return expected.countingFor(
      (source) => FOLLOWERS[source].includes(component) && !(isPainted && source in CLICKED_FIELDS),
    );
  }

  function check(): void {
    for (const message of document.querySelectorAll('dialog')) if (!isAskedToSave()) message.remove();
    const series = `seed ${seed}: ${done.join('; ')}`;
    const counting = (id: string) => soldIn(sales, countingFor(id));
    const sold = [...VALUES.map(counting), typedTable ? (typed ?? counting('TD2')) : 'no table'];
    expect(figures().join(' | '), series).toBe(sold.join(' | '));
    const isAwaited = expected.requests.length > 0 || expected.nextPage || bApplyFilters;
    if (!isAwaited) expect(expected.hasOpenChoices(), `${series}, figures are missing`).toBe(false);
    const chosen = inWords(eachField((field) => expected.form[field].value));
    expect(inWords(heldByForm()), `${series}, in the form`).toBe(chosen);
    expect(inWords(saidByControls()), `${series}, in the controls`).toBe(chosen);
  }
}

function inWords(chosen: Chosen): string {
  return Object.entries(chosen)
    .map(([field, value]) => `${field}: ${value || 'all'}`)
    .join(', ');
}

async function settle(): Promise<void> {
  for (let turn = 0; turn < 3; turn++) await Promise.resolve();
}
