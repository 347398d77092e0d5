/** What a dashboard offers by name of the values that all its scripts share. */
import { ResetAnaTemplates } from './analysisTemplates';
import { ReplaceMLStageVars } from './menuLabels';
import { ReloadStageVars, setToogleFavItem } from './reloading';
import './charts';
import './components';
import './tables';

export const stageState = { ReloadStageVars, ReplaceMLStageVars, ResetAnaTemplates, setToogleFavItem };
