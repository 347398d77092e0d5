/** An element is copied from its menu, and pasted where another menu is opened. */
import { page } from '../../../page';
import '../../common/menus/settings';
import '../menuState';
import type { ContainerChoice, ElementChoice } from './target';

export const copying: Readonly<Record<string, ElementChoice>> = {
  COPYELEM: ({ element, node }) => {
    page.sMetaCopy = element.save();
    page.sTypeCopy = node.Rep_type;
  },
};

export const pasting: Readonly<Record<string, ContainerChoice>> = {
  PASTEELEM: ({ band }) => {
    const { sTypeCopy, sMetaCopy, jovrelXPos, jovrelYPos } = page;
    if (sMetaCopy) band?.Paste(sTypeCopy, sMetaCopy, jovrelXPos, jovrelYPos);
  },
};
