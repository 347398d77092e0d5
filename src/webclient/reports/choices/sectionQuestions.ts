/** What people are asked about a section. */
import type { Section } from '../../../surroundings/reportLayout/sections/section';
import { SetMinHeight, SetName, SetTotalTitle } from '../sectionSettings/questions';
import type { ContainerChoice } from './target';

/**
 * Turns a question about a section into a choice that does nothing where the target has no
 * section, so the questions themselves can count on one.
 */
const ask =
  (question: (section: Section) => void): ContainerChoice =>
  ({ section }) =>
    section && question(section);

export const sectionQuestions: Readonly<Record<string, ContainerChoice>> = {
  MINHEIGHT: ask(SetMinHeight),
  Name: ask(SetName),
  SETTOTALTITLE: ask(SetTotalTitle),
};
