/** What the server's page tells of the cube, besides the lists that all pages with trees have. */
import { page } from '../../../page';
import type { Key } from '../../data/catalogue/cubes';

declare module '../../../page' {
  interface PageState {
    /** The groups of indicators, and by group the keys and names of its indicators, in parallel. */
    aGpoNams: string[];
    aGpoIndK: Record<string, Key[] | undefined>;
    aGpoIndN: Record<string, string[] | undefined>;
    /** How wide the tree and the bar above it begin, in pixels. */
    nWTree?: number;
  }
}
page.aGpoNams ??= [];
page.aGpoIndK ??= {};
page.aGpoIndN ??= {};

page.bLoading ??= 1; // dialogs open at once
