/**
 * The script that takes the place of a map service: a page that loads it before its own script shows its markers over
 * the outlines of the world. It brings the outlines along, so it is large.
 */
import { page } from '../page';
import { outlines } from '../surroundings/mapping/outlines/outlines';

page.outlineEngine = outlines;
