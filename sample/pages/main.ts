/** The page that holds the tree of dashboards and the open one. Each dashboard copies the person's values from it. */
import { sales } from '../business/cube';
import { today } from '../business/periods';
import { dashboards } from '../dashboards/all';
import { languageOf } from '../server/language';
import { created, type Finished, globals, html, lines } from '../server/markup';
import type { PageRequest } from '../server/request';
import { dashboardLists, phraseTable, repository, stageOnDevice, user } from './catalogue';

/** Where the page runs, as the client names it, and the file in which it finds a dashboard there. */
interface Place {
  sLogginFrom: 'XYLAR' | 'appDashboards';
  fileOf(stage: number): string;
}

export function mainPage(request: PageRequest): Finished {
  return wholePage(request, { sLogginFrom: 'XYLAR', fileOf: (stage) => `JOVREL_STAGE_${stage}.php` });
}

/** The copy that the phone app keeps. */
export function mainPageOnDevice(request: PageRequest): Finished {
  return wholePage(request, { sLogginFrom: 'appDashboards', fileOf: stageOnDevice });
}

function wholePage(request: PageRequest, { sLogginFrom, fileOf }: Place): Finished {
  const language = languageOf(request);
  return html`<!DOCTYPE html>
<html lang="${language.locale}"><head><meta charset="utf-8"><title>Web client</title>
<link rel="stylesheet" href="css/client.css">
<script src="js/${language.code}.js"></script>
<script src="js/main.js"></script>
<script>
${lines([phraseTable(language), globals({ sLogginFrom }), person(language.key), menus(), dashboardLists(), indicators()])}
</script></head>
<body>
<div style="height:32px;padding:4px 8px"><img id="menucollapse" src="images/menubars2.png" alt="Menu" style="height:24px;cursor:pointer" onclick="showHideTree(true)"><img id="logoXylar" src="images/transparent.gif" alt=""></div>
<iframe id="treeFrame" name="treeFrame" src="stagetree.php" style="position:absolute;visibility:hidden;width:0;height:calc(100vh - 40px)"></iframe>
<iframe id="mainFrame" name="mainFrame" src="${repository}/${fileOf(dashboards[0].key)}" style="width:100%;height:calc(100vh - 44px)"></iframe>
<iframe id="easFrame" name="easFrame" style="display:none;visibility:hidden"></iframe><iframe id="frameUsageStat" name="frameUsageStat" hidden></iframe>
</body></html>`;
}

function person(languageKey: number): Finished {
  return globals({
    CurrentUserKey: user.key,
    sUserName: user.name,
    userlangkey: languageKey,
    sFechaActual: today,
    bChangePass: true,
    bHaveNewMsgs: false,
    bHaveAdvsTasks: false,
    userxylaradmin: 0,
    connType: 1,
    repository,
    nStageExpand: dashboards[0].key,
    nGroupStageExpand: -1,
  });
}

/** What the menus offer, and what the person may do. */
function menus(): Finished {
  const [{ key, name }] = dashboards;
  return globals({
    aMenuConf: {},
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
    aKeysFAVS: [[], []],
    aNamsFAVS: ['Favourites', ['Open'], ['Delete']],
    aKeysFAVSxUSR: [key],
    aNamsFAVSxUSR: [name],
    aImgsFAVSxUSR: [1],
    aKeysFAVSxUSREAS: [],
    aNamsFAVSxUSREAS: [],
    aImgsFAVSxUSREAS: [],
    aKeysFAVSxUSRARS: [],
    aNamsFAVSxUSRARS: [],
    aImgsFAVSxUSRARS: [],
  });
}

function indicators(): Finished {
  const records = sales.indicators.map(({ key, name, format, alarms }) => {
    const alarmRecords = alarms.map((alarm) => created('clsAlarm', alarm.key, alarm.target === 'target', false));
    const record = created('clsIndicator', key, name, 80, false, format, sales.key, 1, false, false, alarmRecords);
    return globals({ [`aInds[${key}]`]: record });
  });
  return lines([globals({ aInds: {} }), ...records]);
}
