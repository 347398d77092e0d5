/**
 * Templates for the top and the foot of reports. The server keeps them while it runs, and each browser knows its own by
 * a cookie. The page gets them as finished menus.
 */
import { REPORT } from '../../../src/surroundings/reportLayout/definition/marks';
import { languageOf } from '../../server/language';
import { Finished, globals, html, script } from '../../server/markup';
import { type PageRequest, pageReply, type Reply } from '../../server/request';

interface Template {
  key: number;
  name: string;
  type: Type;
  band: string;
}

type Type = '4' | '5';

const HEADER = '4';
const FOOT = '5';
const FIRST_KEY = 201;
const saved: Template[] = [];

/** What is saved tells by its beginning what it is. */
export function isTemplate({ form }: PageRequest): boolean {
  const definition = form.get('EASMD') ?? '';
  return /^[45],/.test(definition) && !definition.includes(REPORT);
}

/** The frame that gets the answer is one of those around the report. */
export function saveTemplate(request: PageRequest): Reply {
  const name = request.form.get('sNameFav') ?? '';
  const definition = request.form.get('EASMD') ?? '';
  const type: Type = definition.startsWith(HEADER) ? HEADER : FOOT;
  const own = templatesOf(request);
  const template = { key: FIRST_KEY + saved.length, name, type, band: definition.slice(2) };
  saved.push(template);
  const others = own.filter((each) => each.name !== name || each.type !== type);
  return renewed(request, 'parent.frames.framebody', [...others, template]);
}

export function deleteTemplate(request: PageRequest): Reply {
  const key = Number(request.form.get('key'));
  return renewed(
    request,
    'parent',
    templatesOf(request).filter((each) => each.key !== key),
  );
}

/** Fills the part of the report that waits for it. */
export function templatePage(request: PageRequest): Finished {
  const template = templatesOf(request).find(({ key }) => key === Number(request.form.get('key')));
  const apply = template && script`parent.oSectionRestore.oPart.applyTemplate(${template.band});`;
  return html`<!DOCTYPE html><script>${apply}</script>`;
}

export function templateLists(request: PageRequest): Finished {
  return globals(menusOf(request, templatesOf(request)));
}

function templatesOf({ headers }: PageRequest): Template[] {
  const keys = /(?:^|; )reportTemplates=([\d.]+)/.exec(headers.cookie ?? '')?.[1]?.split('.') ?? [];
  return saved.filter(({ key }) => keys.includes(String(key)));
}

/** The report that is open gets its lists anew. */
function renewed(request: PageRequest, report: string, templates: readonly Template[]): Reply {
  const page = new Finished(report);
  const change = script`Object.assign(${page}, ${page}.structuredClone(${menusOf(request, templates)}));`;
  const cookie = `reportTemplates=${templates.map(({ key }) => key).join('.')}; Path=/; SameSite=Lax; Max-Age=31536000`;
  return pageReply(html`<!DOCTYPE html><script>${change}</script>`, { 'Set-Cookie': cookie });
}

function menusOf(request: PageRequest, templates: readonly Template[]) {
  const ofHeader = menuOf(request, templates, HEADER);
  const ofFoot = menuOf(request, templates, FOOT);
  return {
    aKeysREPSTmp_0: ofHeader.keys,
    aNamsREPSTmp_0: ofHeader.labels,
    aKeysREPSTmp_3: ofFoot.keys,
    aNamsREPSTmp_3: ofFoot.labels,
  };
}

function menuOf(request: PageRequest, templates: readonly Template[], type: Type) {
  const { 90: save, 193: remove, 432: open, 570: title } = languageOf(request).texts;
  const ofType = templates.filter((each) => each.type === type);
  if (ofType.length === 0) return { keys: ['REP_TMP_SAVE'], labels: [title, save] };
  const keysFor = (verb: string) => ofType.map(({ key }) => `REP_TMP_${verb}_${key}`);
  const names = ofType.map(({ name }) => name);
  return {
    keys: ['REP_TMP_SAVE', keysFor('OPEN'), keysFor('DEL')],
    labels: [title, save, [open, ...names], [remove, ...names]],
  };
}
