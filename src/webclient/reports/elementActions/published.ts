/** What menus do with single elements, by the names that they call it by. */
import { DelElement } from './deleting';
import { dcb_SetFilterRep_menuComp, SetFilterRep } from './filter';
import { dcb_Linker_Reports_menucomponent, Link_Section, Linker_Reports, SetLinkSectModalValues } from './links';
import { dcb_SetSeeDupAs_menucomponent, SetSeeDupAs } from './seenAs';

export const elementActions = {
  DelElement,
  Link_Section,
  Linker_Reports,
  SetFilterRep,
  SetLinkSectModalValues,
  SetSeeDupAs,
  dcb_Linker_Reports_menucomponent,
  dcb_SetFilterRep_menuComp,
  dcb_SetSeeDupAs_menucomponent,
};
