/** The main page of people who design dashboards. The browser keeps in a cookie who does. */

import { sales } from '../business/cube';
import { author, groupsOfPeople, people } from '../business/people';
import { comeBackTo, isSaved, opened } from '../designer/design';
import { palette } from '../designer/palette';
import { sideButtons, sideFrames } from '../designer/sideFrames';
import { type Language, languageOf, languages, translated } from '../server/language';
import { type Finished, globals, html, lines, script } from '../server/markup';
import type { PageRequest } from '../server/request';
import { savedLists } from './analysesAndReports';
import { templateLists } from './analysisTemplates/saved';
import { dashboardValues, phraseTable } from './catalogue';
import { copiesIn } from './copies';
import { favouriteLists } from './favourites';
import { indicators, personValues } from './person';
import { settingsIn } from './settings';

/** Under which the client saves who designs. */
const SETTING = 'checkXylarDesigner';

/**
 * Reads back what keepDesigning wrote. A browser without the cookie, or one that sends no cookies
 * at all, counts as not designing.
 */
export function designs({ headers }: PageRequest): boolean {
  // The name must stand at the start of the header or after a semicolon and a space, so a cookie
  // whose name merely ends in designs does not count.
  return /(?:^|; )designs=1/.test(headers.cookie ?? '');
}

/** The cookie that keeps the choice, if it is this one. */
export function keepDesigning({ query }: PageRequest): string | undefined {
  // Undefined tells the caller that the request saves some other setting and that there is no
  // cookie to send for it.
  if (query.get('NOM_CONFIGURA') !== SETTING) return undefined;
  // A missing bShowDIP is null and becomes 0, which means out of the workspace. Text that is not a
  // number becomes NaN, which designs reads as no too. The cookie lasts 31536000 seconds, which is
  // 365 days, and Path=/ makes it reach every address of the server.
  return `designs=${Number(query.get('bShowDIP'))}; Path=/; SameSite=Lax; Max-Age=31536000`;
}

/** Leads into the workspace, or out of it. */
export function wayToDesigner(language: Language, isIn: boolean): Finished {
  // The link asks for the opposite of the present state: inside the workspace it sends bShowDIP=0,
  // outside it sends 1. Its two parameters are the ones keepDesigning looks for, and both sides
  // use SETTING, so the name can be changed in one place.
  const address = `update_data.php?NOM_CONFIGURA=${SETTING}&bShowDIP=${Number(!isIn)}`;
  return html`<a id="design" href="${address}">${isIn ? translated('Leave the designer', language) : language.texts.Design}</a>`;
}

/** The other kind of main page takes the place of this one. */
export const loadMainPage = html`<!DOCTYPE html><script>top.location.replace("main.php");</script>`;

/** The address says which dashboard this tab has open. */
export function workspacePage(request: PageRequest): Finished {
  const language = languageOf(request);
  // This has to come before the next line and before isSaved further down, since those read the
  // dashboard that is open now. Without nStage, or with an empty one, the page stays with the
  // dashboard already open. As several tabs can have different dashboards open, each load of this
  // page switches to the one its own address names.
  comeBackTo(Number(request.query.get('nStage') || opened().key));
  const { group, key } = opened();
  const { texts } = language;
  const [name, explorer] = ['Designer', 'Explorer'].map((words) => translated(words, language));
  // The toolbar hands the id of a pressed button to doActionToolbarLy in the client, so an id
  // changed here must be changed there. The id add has a second meaning in layout, where it also
  // opens the palette next to its button.
  const buttons = [
    { id: 'add', label: texts[157], picture: 'images/agregar.gif' },
    { id: 'save', label: texts[90], picture: 'images/save.png', beginsGroup: true },
    { id: 'refresh', label: texts[302], picture: 'images/mm_refresh.png' },
    { id: 'preview', label: texts.preview, picture: 'images/visibility.gif' },
    { id: 'copy', label: texts[529], picture: 'images/copy.gif', beginsGroup: true },
    { id: 'paste', label: texts[660], picture: 'images/paste.gif' },
    { id: 'duplicate', label: texts[682], picture: 'images/duplicate.png' },
    { id: 'remove', label: texts[193], picture: 'images/delete.gif' },
  ];
  // The first value of each pair is the name doChangeTab receives in the browser. The assertion
  // keeps each pair a tuple of known length, so that taking it apart below gives an id and a
  // label.
  const names = [
    ['design', texts.Design],
    ['details', texts.dashboard_details],
    ['users', texts.invite_users],
    ['usergroups', texts.invite_groups],
  ] as const;
  // The design tab starts as the selected one. The class is more than looks: a rule in look hides
  // the side buttons unless the tab named design carries it, so renaming either the tab or the
  // class would make them vanish.
  const tabs = names.map(
    ([id, label]) =>
      html`<button tabName="${id}"${id === 'design' ? html` class="linktdSelected"` : undefined} onclick="doChangeTab('${id}')">${label}</button>`,
  );
  // The values in the head come after workspace.js and are set before the body is read. The frames
  // treeFrame and mainFrame stand here without an address, because the last script first moves
  // them into the layout and then lets them load. That script looks its elements up by id as it
  // runs, so it must stay below them. The group to unfold goes out with a prefix: group 3 becomes
  // GST_3.
  return html`<!DOCTYPE html>
<html lang="${language.locale}"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>${name}</title>
<link rel="stylesheet" href="css/client.css">${look}
<script src="js/${language.code}.js"></script>
<script src="js/workspace.js"></script>
<script>
${lines([phraseTable(language), globals({ sLogginFrom: 'XYLAR', StageDefault: -1, StageDefaultWeb: -1 }), personValues(language), globals(settingsIn(request)), savedLists(request), templateLists(request), favouriteLists(request), globals(dashboardValues(copiesIn(request))), indicators(language)])}
${globals({ bWebDesigner: true, bDashEditionMode: true, bDashSaved: isSaved(), nGroupStageExpand: `GST_${group}`, nStageExpand: key, bAllowPanelCollapse: true })}
${globals(attributeLists(language))}
${globals({ ...people, aRolUser: peopleIn(language), userxylaradmin: 1 })}
aMenuConf[1023] = true;
</script></head>
<body onresize="resizeLayOut()">
<header><img id="menucollapse" src="images/menubars2.png" alt="${explorer}" onclick="showHideTree(true)"><span id="logoXylar">${name}</span><button id="home" title="${translated('Home', language)}" onclick="showHome()"><img src="images/mm_defaultdashboard.png" alt="${translated('Home', language)}"></button>${wayToDesigner(language, true)}<button id="mainMenu" title="${author.name}" onclick="showOwnMenu(event)">${author.name}<img src="images/downarrowtb.png" alt=""></button></header>
<main id="divBody"></main>
<iframe id="treeFrame" name="treeFrame" title="${explorer}" style="visibility:hidden;width:0"></iframe>
<div id="divDesign">
 <div id="divDesignHeader"><div><b id="divDesHeaderDashName"></b><nav>${tabs}</nav>${sideButtons(language)}</div></div>
 <div id="divDesignTBG9"></div>
 <div id="divDesignTabs"></div>
 <div id="divDesignBody">${sideFrames(language)}<iframe id="mainFrame" name="mainFrame" title="${texts.Stage}"></iframe></div>
</div>
<div id="palette">${palette(language).map(({ id, picture, label }) => html`<button onclick="doActionToolbarLy('${id}')"><img src="${picture}" alt="">${label}</button>`)}</div>
<div id="divInviteUsersParent" class="guests" hidden><div id="divInviteUsers"></div></div><div id="divInviteGroupsParent" class="guests" hidden><div id="divInviteGroups"></div></div>
<div id="winVP"></div><input type="hidden" id="ckid" value="0">
<iframe id="easFrame" name="easFrame" title="${texts.analisis}" style="display:none;visibility:hidden"></iframe><iframe id="frameUsageStat" name="frameUsageStat" hidden></iframe>
<script>
${ownMenu(language)}
${layout(buttons, texts[101], texts.Design, key)}
</script>
</body></html>`;
}

/** The groups of people, by their keys. */
function peopleIn(language: Language): Record<string, string> {
  // Keeps the keys and replaces just the names, so the client can still match people to groups in
  // any language.
  return Object.fromEntries(Object.entries(groupsOfPeople).map(([key, name]) => [key, translated(name, language)]));
}

/** What dashboards can offer as their own filters. */
function attributeLists(language: Language): Record<string, unknown> {
  const { key, name, dimensions } = sales;
  // The cube's key appears three times and has to be the same: as the value in the list of models,
  // as the property under which its attributes are found, and as the first half of each
  // attribute's key. With cube 1 and dimension 4, the attribute is 1_4.
  return {
    aUserModels: [{ value: key, text: translated(name, language) }],
    aUserModelsAttrs: {
      [key]: dimensions.map((dimension) => [`${key}_${dimension.key}`, translated(dimension.name, language)]),
    },
    strIconDim: '<img src="images/ndimension.gif" alt="">',
  };
}

/** The dashboard has the person's menu. Where none is in sight, this page offers what has nothing to do with one. */
function ownMenu({ code, texts }: Language): Finished {
  // A star before a name marks the language in use, as the menus of the workbench do for the
  // chosen mask.
  const names = languages.map((each) => `${each.code === code ? '*' : ''}${each.name}`);
  // The dashboard's menu wins if its frame has loaded one and is visible; the option
  // visibilityProperty makes a frame hidden by visibility count as out of sight too. The keys and
  // labels run in parallel, except that the labels have one more entry in front: the key -1
  // belongs to the dividing line, and the empty key belongs to the last label. That empty key is
  // what choose takes as signing out. A language goes into a cookie first and the page is then
  // loaded again, since the server writes the texts.
  return script`
function showOwnMenu(event) {
  const dashboard = document.getElementById("mainFrame");
  if (dashboard.contentWindow.ShowEscMenu && dashboard.checkVisibility({ visibilityProperty: true }))
    return dashboard.contentWindow.ShowEscMenu(event);
  const choose = (language) => {
    if (!language) return location.assign("logout.php");
    document.cookie = "language=" + language + "; Path=/; SameSite=Lax";
    location.reload();
  };
  const { left, bottom } = event.currentTarget.getBoundingClientRect();
  popUpQuickMenu(event, choose, ${[...languages.map((each) => each.code), -1, '']}, ${['', ...names, '---', texts[712]]}, left, bottom + 4);
}`;
}

/** The frames load once they stand in their cells, as some browsers load a frame again that moves. */
function layout(buttons: readonly object[], properties: string, design: string, stage: number): Finished {
  // The order is the point here. The layout is made first, then divDesign goes into the middle
  // cell, then the tab inside it takes divDesignBody, which holds mainFrame; addresses are set at
  // the very end, when nothing moves any more. The cell for properties starts collapsed. In the
  // toolbar's handler, wasOpen is read before the action runs, so pressing add while the palette
  // is open does not show it again.
  return script`
function window_unload() { frames.mainFrame.endSession(); }
objMainLayout = ui.layout(document.getElementById("divBody"), { row: ["a", "b", "c"] }, { c: { collapsed: true, title: ${properties} } });
objMainLayout.on("splitterEnd", function () { Redim_Tree(objMainLayout.cells("a").width); });
ly_properties = objMainLayout.cells("c");
objMainLayout.cells("a").mount(document.getElementById("treeFrame"));
objMainLayout.cells("b").mount(document.getElementById("divDesign"));
ly_properties.mount(document.getElementById("winVP"));
ly_properties.arrow = false;
objFormTabs = ui.tabs(document.getElementById("divDesignTabs"), { isUnnamed: true });
objFormTabs.add("design", ${design}).mount(document.getElementById("divDesignBody"));
obj_ly_toolbar_mainFrame = ui.toolbar(document.getElementById("divDesignTBG9"), ${buttons});
objAddPopUp = ui.popup(document.getElementById("palette"));
obj_ly_toolbar_mainFrame.on("click", function (id) {
  const wasOpen = objAddPopUp.visible;
  doActionToolbarLy(id);
  if (id === "add" && !wasOpen) objAddPopUp.show(obj_ly_toolbar_mainFrame.item("add"));
});
CloseExplorer();
document.getElementById("treeFrame").src = "stagetree.php";
document.getElementById("mainFrame").src = ${`loadeditstage.php?nStage=${stage}`};`;
}

/**
 * Some rules carry behaviour. The dashboard's name has a shrink factor of 1000, so it gives way
 * long before the tabs do, down to 2em. The toolbar drops its labels by its own width, not the
 * window's, because the splitter beside the explorer can make it narrow on a wide screen. The
 * constant stands below workspacePage but is filled when the module loads, before a request can
 * call that function.
 */
const look = html`<style>
body { display: flex; flex-direction: column; height: 100vh }
header { position: relative; display: flex; flex: none; align-items: center; gap: 16px; height: 50px; padding: 0 16px 0 44px; border-bottom: 1px solid var(--line-soft); color: var(--text-soft) }
#menucollapse { position: absolute; left: 10px !important; top: 13px !important; width: 24px !important; height: 24px !important; cursor: pointer }
#logoXylar { flex: 1; margin: 0 !important; color: var(--text); font-size: var(--text-size-large); font-weight: 700 }
#home { display: flex; padding: 6px; border: 0 }
#home img { width: 20px; height: 20px }
#mainMenu { display: flex; align-items: center; gap: 8px; border: 0; color: var(--text-soft) }
#divBody { flex: 1; min-height: 0 }
#treeFrame { min-width: 100%; max-width: 100% }
#divDesign { display: flex; flex-direction: column; width: 100%; height: 100% }
#divDesignHeader { flex: none; padding: 8px 16px }
#divDesHeaderDashName { flex: 0 1000 auto; min-width: 2em; overflow: hidden; font-size: 18px; line-height: 30px; text-overflow: ellipsis; white-space: nowrap }
#divDesignHeader nav { display: flex; flex: 1 1 auto; gap: 4px; margin-left: 24px; overflow: auto }
#divDesignHeader:not(:has([tabName=design].linktdSelected)) #sideButtons { visibility: hidden }
#divDesignHeader [tabName] { min-height: var(--control-height); padding: 0 10px; border: 0; white-space: nowrap }
#divDesignHeader .linktdSelected { font-weight: 700 }
#divDesignTabs { flex: 1; min-height: 0 }
.guests { height: 100%; overflow: auto }
.guests > div { max-width: 820px; padding: 24px }
#divDesignTBG9 { container-type: inline-size; flex: none; padding: 4px 8px; border-bottom: 1px solid var(--line-soft) }
@container (width < 820px) { .ui-toolbar button { gap: 0; font-size: 0 } } /* the pictures say enough */
#divDesignBody { display: flex; flex-direction: column; height: 100% }
#mainFrame { flex: 1 1 0; width: 100%; min-height: 100%; border: 0 }
#palette { display: grid; grid-template-columns: repeat(3, 1fr); gap: 4px }
#palette button { display: flex; flex-direction: column; align-items: center; gap: 6px; min-width: 96px; padding: 12px 8px; border: 0 }
#winVP { width: 100%; height: 100% }
</style>`;
