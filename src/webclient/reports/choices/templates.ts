/** Templates for the top and the foot of the report. */
import { page } from '../../../page';
import type { ReportPart } from '../../../surroundings/reportLayout/parts';
import '../menuState';
import { DelTemplate, GetTemplateDetail, SaveTemplate } from '../templates/requests';
import type { ContainerChoice } from './target';

/**
 * The target of a choice doesn't hold the part itself, so it is read from the page; anything
 * without an `oPart` is passed over. The template is what follows the key, and empty for saving.
 */
const ofPart =
  (run: (part: ReportPart, template: string) => void): ContainerChoice =>
  (_, template) => {
    const part = page.oSectionMenu;
    if (part && 'oPart' in part) run(part, template);
  };

export const templateChoices: Readonly<Record<string, ContainerChoice>> = {
  REP_TMP_SAVE: ofPart(SaveTemplate),
  'REP_TMP_OPEN_*': ofPart(GetTemplateDetail),
  'REP_TMP_DEL_*': ofPart(DelTemplate),
};
