/** Who asks. People sign in to the phone app, whose browser keeps in a cookie who they are; the others are the author. */
import { author, colleagues, type Person } from '../business/people';
import type { PageRequest } from './request';

export function visitorOf({ headers }: Pick<PageRequest, 'headers'>): Person {
  const key = Number(/(?:^|;\s*)person=(\d+)/.exec(headers.cookie ?? '')?.[1]);
  return colleagues.find((colleague) => colleague.key === key) ?? author;
}

/** The app has lost its cookie when its sign-in has ended. Nobody signs in to the client in a browser. */
export function isSignedIn({ headers }: PageRequest): boolean {
  return /(?:^|;\s*)person=/.test(headers.cookie ?? '');
}

/** The cookie that keeps it. */
export function rememberVisitor(key: number): string {
  return `person=${key}; Path=/; SameSite=Lax`;
}
