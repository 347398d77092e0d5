/**
 * What was chosen in a dashboard in the phone app. The app asks for a dashboard with its choices and then fetches its
 * files, whose names say nothing of them: a cookie of the visitor's has them in between.
 */
import type { Person } from '../business/people';
import type { PageRequest } from '../server/request';
import { visitorOf } from '../server/visitor';

/** The number of the dashboard that an address asks for, and its choices. */
export function askedStage(address: string): { stage: number; choices: URLSearchParams } {
  const [path = '', query = ''] = address.split('?');
  const stage = Number(/\/JOVREL_STAGE_(\d+)[^/]*\.php$/.exec(path)?.[1]);
  return { stage, choices: new URLSearchParams(query) };
}

/** People who share a phone don't get each other's. */
export function rememberChoices(stage: number, choices: URLSearchParams, { key }: Person): string {
  return `choices${stage}=${key}:${encodeURIComponent(choices.toString())}; Path=/; SameSite=Lax`;
}

/** The request as if the choices had been posted with it. */
export function withChoices(request: PageRequest): PageRequest {
  const { key } = visitorOf(request);
  const cookie = new RegExp(`(?:^|;\\s*)choices${request.parts.stage}=${key}:([^;]*)`).exec(
    request.headers.cookie ?? '',
  );
  return { ...request, form: new URLSearchParams(decodeURIComponent(cookie?.[1] ?? '')) };
}
