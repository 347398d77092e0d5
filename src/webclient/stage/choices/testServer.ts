/** A server of sales for random series. It answers when it is told to. */
import { vi } from 'vitest';
import { page } from '../../../page';
import { AddParamDateMove } from '../../cells/periodControl/periodControl';
import { onLoadedGJDGroupCell } from '../../cells/requests/arrival';
import { initializeCellFill } from '../../cells/requests/requesting';
import { GroupFillCells } from '../../cells/sharedRequests/groupCells';
import { declareCell } from '../../cells/testCells';
import { GetElementWithId, setFieldValue } from '../../common/elements';
import { LONG_SILENCE, LONGEST_SILENCE } from '../../common/requests/patience';
import { dataFrame } from '../../data/dataPage/dataFrame';
import { keepTableSetting } from '../../data/stageState/tableSettings';
import { tableWithId } from '../../table/model/tablesOfPage';
import { updateLoadingComponent } from '../dataFrames/awaitedData';
import { answerWithSales, type MonthlySale } from '../periods/testValue';
import { askToSaveTyped, hasTypedValues } from '../typedValues/unsaved';
import { ALL_MONTHS_FIELD, FIELDS, FOLLOWERS, VALUES } from './testDashboard';
import { eachField, type Field, WITHOUT_CHOICE } from './testExpected';
import { ALL_MONTHS, type Chosen, MONTHS, memberIn, soldIn, termOf } from './testSales';
import { paintTypedTable } from './testTypedTable';

/** The page holds so many months to either side of the one that the server has brought. */
const REACH = 1;

export class TestServer {
  /** The addresses that were posted to. */
  posted: string[] = [];
  /** The whole dashboard was asked for, with these choices. */
  nextPage: Chosen | undefined;
  /** The members for which typed values were to be stored last, as a filter text. */
  storedFor = '';
  private frameName = '';
  /** What the form said; none where figures aren't asked for. */
  private asked: Chosen | undefined;
  /** What the latest figures were asked for. */
  private brought: Chosen | undefined;
  /** For data, which come by themselves. */
  private readonly questions: { frameId: string; filter: string; operand: number }[] = [];

  constructor(private readonly sales: readonly MonthlySale[]) {
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
    const receive = (form: HTMLFormElement) => this.receive(form);
    vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
      receive(this);
    });
    const submitGJD = (frameId: string, ...request: string[]) => {
      updateLoadingComponent(true, frameId, (request[10] ?? '').split(', '));
      this.questions.push({ frameId, filter: request[4] ?? '', operand: Number(request[9]) });
      return true;
    };
    const getKeysWhoSync = () => '1,2';
    const setJovrelTable2 = (id: string) => id === 'TD2' && this.paintTable();
    Object.assign(window, { submitGJD, getKeysWhoSync, updateLoadingComponent, setJovrelTable2 });
    Object.assign(window, { hasTypedValues, askToSaveTyped, stop: () => {} });
  }

  private receive(form: HTMLFormElement): void {
    const sent = new FormData(form);
    const read = (field: Field) => String(sent.get(FIELDS[field]));
    const chosen = {
      ...eachField(read),
      month: sent.get(ALL_MONTHS_FIELD) === '1' ? ALL_MONTHS : read('month'),
      region: memberIn(read('region'), 'region'),
      product: memberIn(read('product'), 'product'),
    };
    const address = form.getAttribute('action') ?? '';
    this.posted.push(address);
    if (form.target === '_self') {
      this.nextPage = chosen;
      return;
    }
    this.frameName = form.target;
    this.storedFor = String(sent.get('valuesToSaveTC') ?? '').split('_XWSepTC_')[3] ?? '';
    this.asked = address.includes('JOVREL_STAGE') ? chosen : undefined;
  }

  /** Declares all values anew, as it was asked for them. Their data come later. */
  bring(chosen: Chosen): void {
    this.brought = chosen;
    this.showMonth(chosen.month);
    if (chosen.month === ALL_MONTHS) declareValues('', chosen, MONTHS[0], MONTHS.at(-1));
    else declareMonths(chosen);
    updateLoadingComponent(true, 'TD2');
    GroupFillCells();
    initializeCellFill();
  }

  /** Whether the page has the figures of this month. */
  holds(month: string): boolean {
    const brought = this.brought?.month ?? '';
    const areMonths = [month, brought].every((each) => MONTHS.includes(each));
    return areMonths && Math.abs(MONTHS.indexOf(month) - MONTHS.indexOf(brought)) <= REACH;
  }

  /** The control is made anew, and counts its steps from this month. For all months it keeps the steps that it has. */
  private showMonth(month: string): void {
    const control = GetElementWithId('DFI_1');
    if (control) control.innerHTML = `<b id="DFI_1_LBL">${month}</b>`;
    setFieldValue(ALL_MONTHS_FIELD, month === ALL_MONTHS ? '1' : '0');
    if (month !== ALL_MONTHS) {
      setFieldValue(FIELDS.month, month);
      page.aParamDates = {};
    } else if (!page.aParamDates[1]) AddParamDateMove(1, 0, month, month, 4, false, month);
  }

  async answer(): Promise<void> {
    const bring = () => (this.asked ? this.bring(this.asked) : this.paintTable());
    Object.assign(window, { testAnswer: bring });
    await this.load('<script>parent.testAnswer(); parent.objUpd</script>');
    this.bringData();
  }

  async refuse(): Promise<void> {
    await this.load('<h1>Out of memory</h1>');
  }

  /** Nothing comes for so long that others go first; or that nothing will come. */
  async staySilent(isForever = false): Promise<void> {
    await vi.advanceTimersByTimeAsync(isForever ? LONGEST_SILENCE : LONG_SILENCE);
  }

  bringData(): void {
    if (this.questions.length > 0) this.bringTable();
    for (const { frameId, filter, operand } of this.questions.splice(0)) {
      const sales = this.sales.filter((sale) => passes(sale, filter));
      answerWithSales(
        frameId,
        sales.map((sale) => ({ ...sale, sold: sale.sold && sale.sold * operand })),
      );
      Object.assign(dataFrame(frameId) ?? {}, { sFilter: filter });
      onLoadedGJDGroupCell(frameId);
    }
  }

  private bringTable(): void {
    if (!this.brought) return;
    const { sFilter, Levels } = filteredBy(this.brought);
    Object.assign(tableWithId('TD2') ?? {}, { sFilter, sLevelsF: Levels });
    keepTableSetting('TD2', 'filters', `|||${sFilter}`);
    this.paintTable();
    updateLoadingComponent(false, 'TD2');
  }

  /** Where the page has the table's data, rows that people click filter it, too. */
  private paintTable(): void {
    if (!this.brought) return;
    const filter = tableWithId('TD2')?.sFilter ?? filteredBy(this.brought).sFilter;
    const members = { region: memberIn(filter, 'region'), product: memberIn(filter, 'product') };
    paintTypedTable(soldIn(this.sales, seenBy('TD2', { ...this.brought, ...members })));
  }

  private async load(markup: string): Promise<void> {
    const frame = GetElementWithId(this.frameName) as HTMLIFrameElement;
    const loaded = new Promise((resolve) => frame.addEventListener('load', resolve, { once: true }));
    frame.srcdoc = markup;
    await loaded;
    await vi.advanceTimersByTimeAsync(1);
  }
}

/** Those near the one that shows have values in the page. */
function declareMonths(chosen: Chosen): void {
  for (const [place, date] of MONTHS.entries()) {
    const move = place - MONTHS.indexOf(chosen.month);
    const isInPage = Math.abs(move) <= REACH;
    AddParamDateMove(1, move, date, date, 4, !isInPage, date);
    if (isInPage) declareValues(move === 0 ? '' : `_paramDate_1_${move}`, chosen, date, date);
  }
}

function declareValues(step: string, chosen: Chosen, InitialDate?: string, FinalDate?: string): void {
  for (const id of VALUES) declareCell(id + step, { ...settingsFor(id, chosen), InitialDate, FinalDate });
}

/** A component knows only of what it follows. */
function seenBy(component: string, chosen: Chosen): Chosen {
  return eachField((field) => (FOLLOWERS[field].includes(component) ? chosen[field] : WITHOUT_CHOICE[field]));
}

function settingsFor(value: string, chosen: Chosen) {
  const seen = seenBy(value, chosen);
  const numbers = { is_divisor: true, Divisor: Number(seen.divisor), Operand: Number(seen.operand) };
  return { ...filteredBy(seen), ...numbers, sFormat: '0.00' };
}

function filteredBy({ region, product }: Chosen): { sFilter: string; Levels: string } {
  const terms = [region && termOf('region', region), product && termOf('product', product)];
  const levels = [region && '1', product && '2'];
  return { sFilter: terms.filter(Boolean).join(' AND '), Levels: levels.filter(Boolean).join() };
}

function passes({ region, product }: MonthlySale, filter: string): boolean {
  return ['', region].includes(memberIn(filter, 'region')) && ['', product].includes(memberIn(filter, 'product'));
}
