/**
 * What people have chosen on a dashboard, and what its figures have to show: in each dimension the latest choice that
 * reaches them. It knows nothing of the client.
 */

/** The form has one field for each of these. */
export type Field = 'region' | 'product' | 'month' | 'divisor' | 'operand';
/** Clicks on these filter, too, and the form doesn't know of them: on the rows of three tables, and on a map. */
export type Clickable = 'row' | 'map' | 'product row' | 'row of both';
export const CLICKED_FIELDS: Readonly<Record<Clickable, readonly ('region' | 'product')[]>> = {
  row: ['region'],
  map: ['region'],
  'product row': ['product'],
  'row of both': ['region', 'product'],
};

/** What a component shows that follows no such field. */
export const WITHOUT_CHOICE: Readonly<Record<Field, string>> = {
  region: '',
  product: '',
  month: '',
  divisor: '1',
  operand: '1',
};

/** Empty for all members. */
interface Choice {
  value: string;
  /** The later one counts. */
  time: number;
}
type Form = Readonly<Record<Field, Choice>>;

/** The members of a clicked row or region. */
export type Clicked = Partial<Record<Field, string>>;

/** What was chosen in a control. */
export interface Made {
  field: Field;
  choice: Choice;
}

/** What the server is asked for. */
interface Question {
  /** It replaces an earlier one about the same thing that still waits. */
  about: string;
  /** The choice for which figures are asked for. */
  made?: Made | undefined;
  /** No figures are asked for: typed values are to be stored, or a choice to be noted. */
  isForServer?: boolean;
  /** What people have chosen since goes on once their typed values are stored, or is taken back. */
  next?: { goOn: () => void; stay: () => void }[];
}

/** The server answers one after the other. */
interface Request extends Question {
  /** When it was asked for. */
  time: number;
  /** The choices that it went with; nothing while it waits. */
  form?: Form;
  /** The server has been silent for long. */
  isSilent?: boolean;
  /** It has made way for others, and goes after them. */
  isAgain?: boolean;
}

export interface Rules {
  /** Clicks filter what follows them, or all figures. Then they take the place of others in their dimension, or of all. */
  clicks: 'for followers' | 'for all' | 'one at a time';
  /** The figures follow filters at once, without the server. */
  followsAtOnce: boolean;
}

export class Expected {
  /** What the server has brought, or the page has filled by itself. */
  private shown: Form;
  /** What was chosen since, and has no figures yet. */
  private open: Made[] = [];
  private clicks: Partial<Record<Clickable, { members: Clicked; time: number }>> = {};
  /** The first is on its way, the others wait for its answer. */
  requests: Request[] = [];
  /** The whole dashboard is on its way: with these choices, and because of some. */
  nextPage: { form: Form; made: Made[] } | undefined;
  private time = 0;

  constructor(
    values: Readonly<Record<Field, string>>,
    private readonly rules: Rules,
  ) {
    this.shown = eachField((field) => ({ value: values[field], time: 0 }));
  }

  /** What the form holds, and the controls say. */
  get form(): Form {
    return this.formAt(this.time);
  }

  private formAt(time: number): Form {
    return eachField((field) => {
      const open = this.open.filter((made) => made.field === field && made.choice.time <= time);
      return latestOf([this.shown[field], ...open.map(({ choice }) => choice)]);
    });
  }

  choose(field: Field, value: string): Made {
    const made = { field, choice: { value, time: ++this.time } };
    this.open.push(made);
    if (this.rules.followsAtOnce) this.endClicks([field]);
    return made;
  }

  /** The figures show the choice, and none that was made before it in the same field. */
  fill({ field, choice }: Made): void {
    this.show({ ...this.shown, [field]: choice });
  }

  private show(form: Form): void {
    this.shown = eachField((field) => latestOf([form[field], this.shown[field]]));
    this.open = this.open.filter(({ field, choice }) => choice.time > this.shown[field].time);
  }

  /** Whether the figures are still of something else than the controls say. */
  hasOpenChoices(): boolean {
    return this.open.length > 0;
  }

  /** No figures come: neither for this choice, nor for those that it has taken the place of. */
  takeBack({ field, choice }: Made): void {
    this.open = this.open.filter((made) => made.field !== field || made.choice.time > choice.time);
  }

  /** The answer fills only what follows the choice: so it goes with what is chosen now, not with what will be until then. */
  ask(question: Question): void {
    const [current, ...waiting] = this.requests;
    const others = waiting.filter(({ about }) => about !== question.about);
    this.requests = [...(current ? [current] : []), ...inTurn([...others, { ...question, time: this.time }])];
    this.makeWay();
    this.sendNext();
  }

  staySilent(): void {
    const [current] = this.requests;
    if (current) current.isSilent = true;
    this.makeWay();
    this.sendNext();
  }

  /** While the server is silent, who waits for figures doesn't hold up what people have chosen since. */
  private makeWay(): void {
    const [current, ...waiting] = this.requests;
    if (!current?.isSilent || current.isForServer || waiting.every(({ isAgain }) => isAgain)) return;
    const { about, made } = current;
    const isReplaced = waiting.some((request) => request.about === about);
    this.requests = isReplaced ? waiting : inTurn([...waiting, { about, made, time: this.time, isAgain: true }]);
  }

  private sendNext(): void {
    const [next] = this.requests;
    if (next) next.form ??= this.formAt(next.time);
  }

  answer(): void {
    const [answered, ...waiting] = this.requests;
    if (answered?.form && !answered.isForServer) this.show(answered.form);
    this.requests = waiting;
    this.sendNext();
  }

  refuse(): void {
    const [refused, ...waiting] = this.requests;
    this.requests = waiting;
    const isReplaced = waiting.some(({ about }) => about === refused?.about);
    if (refused?.made && !isReplaced) this.takeBack(refused.made);
    this.sendNext();
  }

  askForNextPage(...made: Made[]): void {
    this.nextPage = { form: this.form, made: [...(this.nextPage?.made ?? []), ...made] };
  }

  stayOnPage(): void {
    for (const made of this.nextPage?.made ?? []) this.takeBack(made);
    this.nextPage = undefined;
  }

  /** The figures follow at once. Without members, the choice is taken back. */
  click(source: Clickable, members: Clicked): void {
    if (this.rules.clicks === 'one at a time') this.clicks = {};
    if (this.rules.clicks === 'for all') this.endClicks(CLICKED_FIELDS[source]);
    delete this.clicks[source];
    if (Object.values(members).some(Boolean)) this.clicks[source] = { members, time: ++this.time };
  }

  /** A master filter has each field by itself. */
  private endClicks(fields: readonly Field[]): void {
    for (const source of this.clicked()) {
      const { members } = this.clicks[source] ?? {};
      const isReplaced = CLICKED_FIELDS[source].some((field) => fields.includes(field));
      if (isReplaced && !this.rules.followsAtOnce) delete this.clicks[source];
      else for (const field of fields) delete members?.[field];
    }
  }

  private clicked(): Clickable[] {
    return Object.keys(this.clicks) as Clickable[];
  }

  /** What counts for a component that follows these fields and clicks. */
  countingFor(follows: (source: Field | Clickable) => boolean): Record<Field, string> {
    const { clicks, followsAtOnce } = this.rules;
    const inForm = eachField((field): Choice => {
      const isInMasterFilter = followsAtOnce && (field === 'region' || field === 'product');
      if (isInMasterFilter) return this.form[field];
      return follows(field) ? this.shown[field] : { value: WITHOUT_CHOICE[field], time: 0 };
    });
    const reaching = this.clicked().flatMap((source) => {
      const click = clicks !== 'for followers' || follows(source) ? this.clicks[source] : undefined;
      // A filter that takes the place of one member ends the whole click.
      const isLatest =
        followsAtOnce || CLICKED_FIELDS[source].every((field) => inForm[field].time < (click?.time ?? 0));
      return click && isLatest ? click : [];
    });
    return eachField((field) => {
      const inClicks = reaching.flatMap(({ members, time }) => {
        const value = members[field];
        return value === undefined ? [] : { value, time };
      });
      return latestOf([inForm[field], ...inClicks]).value;
    });
  }
}

function latestOf(choices: readonly [Choice, ...Choice[]]): Choice {
  return choices.reduce((one, other) => (other.time > one.time ? other : one));
}

/** What has made way before lets all others go first. */
function inTurn(waiting: readonly Request[]): Request[] {
  return [...waiting.filter(({ isAgain }) => !isAgain), ...waiting.filter(({ isAgain }) => isAgain)];
}

export function eachField<Value>(of: (field: Field) => Value): Record<Field, Value> {
  return {
    region: of('region'),
    product: of('product'),
    month: of('month'),
    divisor: of('divisor'),
    operand: of('operand'),
  };
}
