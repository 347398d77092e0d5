import { removeLayoutLeftBorder, resizeLayOut } from './sizes';
import { doChangeTab, setDetailsTabValues } from './switching';

export const tabs = { doChangeTab, removeLayoutLeftBorder, resizeLayOut, setDetailsTabValues };
