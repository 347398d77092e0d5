import { call } from '../../server/markup';
import { type PageRequest, pageReply, type Reply } from '../../server/request';
import { dashboardValues } from '../catalogue';
import { copiesIn } from '../copies';

/** Calls the function that the client has named. */
export function replyTo({ query }: PageRequest, values: Readonly<Record<string, unknown>>): Reply {
  return pageReply(call(query.get('jsonpCallback') ?? '', values));
}

/** All dashboards as they are now, each list as a text. */
export function catalogueTexts(request: PageRequest): Record<string, string> {
  const lists = Object.entries(dashboardValues(copiesIn(request)));
  return Object.fromEntries(lists.map(([name, list]) => [`t${name}`, JSON.stringify(list)]));
}
