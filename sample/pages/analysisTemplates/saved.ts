/** The templates that people have made. The server keeps them while it runs, and each browser knows its own by a cookie. */
import { globals } from '../../server/markup';
import type { PageRequest } from '../../server/request';

export interface Template {
  /** As the drill menu offers it, "A101". */
  key: string;
  name: string;
  dimensions: number;
  /** Each as the client writes it, "11¬0_1¬2¬0". */
  columns: readonly string[];
  chart: string;
  showsZeros: boolean;
}

const saved = new Map<string, Template>();
const FIRST_KEY = 101;

export function templateWith(key: string): Template | undefined {
  return saved.get(key);
}

export function templatesOf({ headers }: PageRequest): Template[] {
  const keys = /(?:^|; )analysisTemplates=([\w.]+)/.exec(headers.cookie ?? '')?.[1]?.split('.') ?? [];
  return keys.flatMap((key) => saved.get(key) ?? []);
}

/** "Sales view|REI|2|REI|0¬-2¬1@2¬-2¬1|REI|2|7|REI|1¬line¬0" */
export function keepTemplate(text: string): Template {
  const [name = '', dimensions = '', columns = '', , options = ''] = text.split('|REI|');
  const [isCharted, gallery = '', zeros] = options.split('¬');
  const template = {
    key: `A${FIRST_KEY + saved.size}`,
    name,
    dimensions: Number.parseInt(dimensions, 10),
    columns: columns.split('@').filter(Boolean),
    chart: isCharted === '1' ? gallery : '',
    showsZeros: zeros === '1',
  };
  saved.set(template.key, template);
  return template;
}

export function listsOf(templates: readonly Template[]) {
  return {
    keys_Ana_Templates: templates.map(({ key }) => key),
    descs_Ana_Templates: templates.map(({ name }) => name),
  };
}

/** For pages from which dashboards and analyses copy what belongs to the person. */
export function templateLists(request: PageRequest) {
  return globals(listsOf(templatesOf(request)));
}
