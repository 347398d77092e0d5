/** What pages with charts offer by name to the server's pages. */
import './data/tableChart';
import { definitionPieces } from './definition/defaults';

export const chart = { ...definitionPieces };
