/** Copies of dashboards. Those of the person stand beside the first one; the browser keeps them in a cookie. */
import { author } from '../business/people';
import type { Dashboard } from '../dashboards/dashboard';
import { dashboards, dashboardWith, groups } from '../dashboards/dashboardList';
import { call, type Finished, globals, html, lines, script } from '../server/markup';
import { type Answer, notFound, type PageRequest, pageReply } from '../server/request';
import { dashboardValues } from './catalogue';

/** The key of the original, and the name of its copy. */
type Copy = readonly [original: number, name: string];

/** The key of the first copy. */
const FIRST = 900;
const COOKIE = /(?:^|; )copies=([^;]+)/;

export function copiesIn(request: PageRequest): Dashboard[] {
  return asDashboards(savedIn(request));
}

/** The first step of a copy: the person may have to say what becomes of a name that is taken. */
export function copyDashboard(request: PageRequest): Answer {
  const { form } = request;
  const User = form.get('BftUser') ?? '';
  const option = form.get('EASOption');
  const all = [...dashboards(), ...copiesIn(request)];
  const Stage = /\d+/.exec(form.get('Stage') ?? '')?.[0] ?? '';
  const DashName = form.get('EASNewValue') || all.find(({ key }) => key === Number(Stage))?.name;
  if (!DashName) return notFound;
  const isTaken = Number(User) === author.key && all.some(({ name }) => name === DashName);
  if (isTaken && option === 'RENAME') return reply(answer(`RENAME_DASH:${DashName}`, { User }));
  if (isTaken && option !== 'REPLACE') {
    const GpoDashName = groupOf(originalOf(Number(Stage), savedIn(request)));
    return reply(answer(`REPLACE_RENAME:${DashName}`, { GpoDashName, User }));
  }
  return reply(answer('EXPORT_DASH:', { User, Stage, DashName }));
}

/** The second step makes the copy, which the designer opens then. */
export function exportCopy(request: PageRequest): Answer {
  const { form } = request;
  if (Number(form.get('BftUser')) !== author.key) return reply(answer('EXPORTPHPEND'));
  const saved = savedIn(request);
  const name = form.get('EASNewValue') ?? '';
  const replaced = [...dashboards(), ...asDashboards(saved)].find((dashboard) => dashboard.name === name);
  const key = replaced?.key ?? FIRST + saved.length;
  const copies = [...saved];
  // The first dashboards have no other version: they are replaced by themselves.
  if (key >= FIRST) copies[key - FIRST] = [originalOf(Number(form.get('CompNewValue')), saved), name];
  const lists = Object.entries(dashboardValues(asDashboards(copies)));
  const changes = [
    globals(Object.fromEntries(lists.map(([list, values]) => [`parent.parent.${list}`, values]))),
    script`if (parent.parent.refreshTree) parent.parent.refreshTree();`,
    answer('EXPORTPHPEND', { ReloadTree: '1', CveDash: `${key}` }),
  ];
  const cookie = `copies=${encodeURIComponent(JSON.stringify(copies))}; Path=/; SameSite=Lax; Max-Age=31536000`;
  return reply(lines(changes), { 'Set-Cookie': cookie });
}

function savedIn({ headers }: PageRequest): readonly Copy[] {
  const saved = COOKIE.exec(headers.cookie ?? '')?.[1];
  return saved ? (JSON.parse(decodeURIComponent(saved)) as Copy[]) : [];
}

function asDashboards(copies: readonly Copy[]): Dashboard[] {
  return copies.flatMap(([original, name], index) => {
    const dashboard = dashboardWith(original);
    return dashboard ? [{ ...dashboard, key: FIRST + index, name }] : [];
  });
}

function originalOf(stage: number, copies: readonly Copy[]): number {
  return copies[stage - FIRST]?.[0] ?? stage;
}

function groupOf(stage: number): string {
  return groups().find((group) => group.dashboards.some(({ key }) => key === stage))?.name ?? '';
}

function answer(word: string, info: Readonly<Record<string, string>> = {}): Finished {
  const pieces = Object.entries(info).map(([name, value]) => `${name}::${value.replaceAll('::', '_XWSep::_')}`);
  return call('parent.CopyWait', word, pieces.join('_XWSep_'));
}

function reply(changes: Finished, headers?: Record<string, string>): Answer {
  return pageReply(html`<!DOCTYPE html><script>${changes}</script>`, headers);
}
