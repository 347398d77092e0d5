import { removeLayoutLeftBorder, resizeLayOut } from './sizes';
import { doChangeTab, setDetailsTabValues, showStoredDetails } from './switching';

export const tabs = { doChangeTab, removeLayoutLeftBorder, resizeLayOut, setDetailsTabValues, showStoredDetails };
