/** What the client must know of the person. Dashboards copy it from the page around them, if that has it. */
import { amount, canBeDivided, sales } from '../business/cube';
import { author, type Person } from '../business/people';
import { today } from '../business/periods';
import { salesOverview } from '../dashboards/salesOverview';
import { type Language, translated } from '../server/language';
import { created, type Finished, globals, lines } from '../server/markup';
import { repository } from './catalogue';

export function personValues(language: Language, visitor = author): Finished {
  return lines([person(language, visitor), menus()]);
}

function person({ key: userlangkey }: Language, { key, name }: Person): Finished {
  return globals({
    CurrentUserKey: key,
    sUserName: name,
    userlangkey,
    sFechaActual: today,
    bChangePass: true,
    bHaveNewMsgs: false,
    bHaveAdvsTasks: false,
    userxylaradmin: 0,
    connType: 1,
    repository,
    nStageExpand: salesOverview.key,
    nGroupStageExpand: -1,
  });
}

/** Entries of the main menu for which this server has no pages: learning, tasks, the forum, the designer. */
const missing = [1007, 1010, 1011, 1023];

/** What the menus offer, and what the person may do. */
function menus(): Finished {
  return globals({
    aMenuConf: Object.fromEntries(missing.map((code) => [code, false])),
    bSep_Exp_Print: true,
    bMenuExplorer: true,
    bshowEASToolbar: false,
    gbExpress: false,
    ghProduction: false,
    bGJDOffline: true,
    bMultipleWindows: false,
    ucfFLOATING_MENUS: false,
    ucfDISABLE_REPORT_EDITION: false,
    ucfDISABLE_FAV_EDITION: false,
    ucfCERCAS_EDITION: true,
    CF_ENABLE_USAGE_STATISTICS_IN_MD: false,
    bWebDesigner: false,
    bDashEditionMode: false,
    bDashSaved: true,
    sDesignTemplateMD: '',
    nTempt: '',
    transitionOptions: '',
    keys_Ana_Templates: [],
    descs_Ana_Templates: [],
    aKeysBPM: [],
    aNamsBPM: [],
    aKeysREPS: [],
    aNamsREPS: [],
  });
}

/** The alarms that columns can be given. */
export function alarmLists(language: Language): Record<string, unknown> {
  const { alarms } = amount;
  return {
    aAlarmKeys: alarms.map(({ key }) => key),
    aAlarmDescs: alarms.map(({ name }) => translated(name, language)),
    aAlarmImgs: alarms.map(({ image }) => image ?? ''),
  };
}

/** The indicators with their alarms. */
export function indicators(language: Language): Finished {
  const records = sales.indicators.map((indicator) => {
    const { key, name, format, alarms } = indicator;
    const alarmRecords = alarms.map((alarm) => created('clsAlarm', alarm.key, alarm.target === 'target', false));
    const settings = [key, name, 80, false, format, sales.key, 1, canBeDivided(indicator), false] as const;
    const record = created('clsIndicator', ...settings, alarmRecords);
    return globals({ [`aInds[${key}]`]: record });
  });
  return lines([globals({ aInds: {}, ...alarmLists(language) }), ...records]);
}
