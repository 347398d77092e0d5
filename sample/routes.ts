/*
 * Maps each address to the function that answers it, and holds the few decisions that depend on
 * more than the address. A name in braces stands for a varying piece of the path, which the page
 * finds in the parts of its request: updateList reads parts.list, storedMapPage reads
 * parts.component. Most entries name a page directly; others pick between two pages by looking at
 * the request, either in place or through the helpers above the table. The three patterns for
 * pictures in temp differ just in the name in braces, and that name keeps them separate keys of
 * the object.
 */
import { saveGuests } from './designer/guests';
import { deleteAnalysis, saveAnalysis } from './pages/analysesAndReports';
import { analysisReply } from './pages/analysis/analysis';
import { analysisDropBarPage } from './pages/analysis/dropBar';
import { asksForFile, exportedAnalysis } from './pages/analysis/exported';
import { analysisFramesPage } from './pages/analysis/frames';
import { namePage } from './pages/analysis/naming';
import { analysisOnDevicePage, deviceDataPage } from './pages/analysis/onDevice';
import { chartPropertiesPage } from './pages/analysis/panel/chart';
import { dimensionPropertiesPage, valuePropertiesPage } from './pages/analysis/panel/column';
import { tablePropertiesPage } from './pages/analysis/panel/table';
import { sideTreePage } from './pages/analysis/sideTree';
import { analysisToolbarPage, changeAnalysisToolbar, chooseButtonsPage } from './pages/analysis/toolbar';
import { analysisInAppPage, preparedAnalysisPage } from './pages/analysisInApp';
import { templatesPage } from './pages/analysisTemplates/list';
import { firstDimensionPage } from './pages/analysisTemplates/menu';
import { templateWizardPage } from './pages/analysisTemplates/wizard';
import { askDataPage } from './pages/askData';
import { bubblePicture, drawBubbles } from './pages/bubbles';
import { cellPicture, drawnCellPictures } from './pages/cellPictures';
import { hotPointsPage, keptPicture, pictureOfRows } from './pages/chartPictures';
import { chartsPage } from './pages/charts';
import { chartSettingsReceived, chartWizardPage } from './pages/chartWizard';
import { checkReply } from './pages/check';
import { advancedOrderPage } from './pages/columnDialogs/advancedOrder';
import { bubbleUpPage } from './pages/columnDialogs/bubbleUp';
import { coloursPage } from './pages/columnDialogs/colours';
import { conditionalFormatsPage } from './pages/columnDialogs/conditionalFormats';
import { filterPage } from './pages/columnDialogs/filter';
import { formulaCheck, formulaInLayoutPage, formulaPage } from './pages/columnDialogs/formula';
import { indicatorPage } from './pages/columnDialogs/indicator';
import { monthsPage } from './pages/columnDialogs/months';
import { orderPage } from './pages/columnDialogs/order';
import { columnPeriodPage } from './pages/columnDialogs/period';
import { periodColumnsPage } from './pages/columnDialogs/periodColumns';
import { pivotDatesPage } from './pages/columnDialogs/pivotDates';
import { memberOrderPage, periodOrderPage } from './pages/columnDialogs/pivotOrder';
import { previousPeriodsPage } from './pages/columnDialogs/previousPeriods';
import { progressBarPage } from './pages/columnDialogs/progressBar';
import { rangesPage } from './pages/columnDialogs/ranges';
import { rowFilterPage } from './pages/columnDialogs/rowFilter';
import { tableTemplatePage } from './pages/columnDialogs/tableTemplate';
import { textPage } from './pages/columnDialogs/text';
import { tickedListPage } from './pages/columnDialogs/tickedList';
import { comboListPage, comboPage } from './pages/combo';
import { copyDashboard } from './pages/copies';
import {
  newBannerPage,
  newChartPage,
  newFilterPage,
  newGaugePage,
  newMapPage,
  newPeriodFilterPage,
  newPicturePage,
  newProgressBarPage,
  newTablePage,
  newTextPage,
  newValuePage,
} from './pages/creationWizards';
import { cubeReply, cubesPage, memberSearchPage, membersReply } from './pages/cubes';
import { answerData, dataOnDevice } from './pages/dataOnDevice';
import { numberPage, rangePage } from './pages/dateDialogs';
import { deletedCachePage } from './pages/deletedCache';
import { calculatedPage, columnPage } from './pages/designedProperties/column';
import { componentPage } from './pages/designedProperties/component';
import { isInDesigner } from './pages/designedProperties/page';
import { designerPage } from './pages/designer';
import { backupsPage, thumbnailReply } from './pages/designerDialogs/backups';
import { colourPage } from './pages/designerDialogs/colour';
import { framedPage, linkedAddressPage } from './pages/designerDialogs/internet';
import { dashboardTargetPage, savedTargetPage } from './pages/designerDialogs/linkTargets';
import { looksPage } from './pages/designerDialogs/looks';
import { masterFilterPage } from './pages/designerDialogs/masterFilter';
import { picturePage } from './pages/designerDialogs/pictures';
import { templateChooserPage } from './pages/designerDialogs/templates';
import { explorerPage } from './pages/explorer';
import { exportedStage } from './pages/exportedStage';
import { favouritePicturePage } from './pages/favouritePicture';
import { toggleFavourite } from './pages/favourites';
import { filtersInAppPage } from './pages/filtersInApp';
import { galleryPage } from './pages/gallery';
import { geofenceChoicePage, geofencePage, geofencesReply } from './pages/geofences';
import { infoForApp } from './pages/infoForApp';
import { mainPage, mainPageOnDevice } from './pages/main';
import { deleteDashboard, moveDashboard } from './pages/managedDashboards/changing';
import { askAboutCopy } from './pages/managedDashboards/copying';
import { addDashboard } from './pages/managedDashboards/firstSave';
import { dashboardPicture, groupsPage, homePage } from './pages/managedDashboards/lists';
import { dashboardNamePage, newDashboardPage } from './pages/managedDashboards/newDashboard';
import { mapLayersPage, mapServerPage } from './pages/mapServer';
import { markerMapOnMapKitPage, markerMapPage } from './pages/markerMap';
import {
  dimensionsPage,
  indicatorsPage,
  modelPage,
  periodPage,
  reportTypePage,
  resultNamePage,
} from './pages/newAnalysis/steps';
import { newAnalysisPage, newAnalysisWizard } from './pages/newAnalysis/wizard';
import { palettePage } from './pages/palette';
import { printPage } from './pages/print';
import { printedCommentsPage } from './pages/printedComments';
import { radiusPage, radiusReply } from './pages/radius';
import { loadingPage, receivedPage } from './pages/received';
import { asksForReport } from './pages/reports/asked';
import { elementListPage } from './pages/reports/charts/elementList';
import { gaugePage } from './pages/reports/charts/gaugeDialog';
import { groupBreakPage } from './pages/reports/dialogs/groupBreak';
import { linkedReportPage } from './pages/reports/dialogs/linkedReport';
import { reportFramesPage } from './pages/reports/frames';
import { reportPage } from './pages/reports/page';
import { pivotMembersPage } from './pages/reports/pivotMembers';
import { deleteTemplate, isTemplate, saveTemplate, templatePage } from './pages/reports/templates';
import { removeScorecard, scorecardDialog, scorecardTree, viewScorecard } from './pages/scorecards';
import { sendingPage } from './pages/sending';
import { saveSetting } from './pages/settings';
import { severalComponentsPage } from './pages/severalComponents';
import { signedOutPage } from './pages/signedOut';
import { signInReply, versionReply } from './pages/signIn';
import {
  commentCommand,
  openStage,
  saveTable,
  stageOnDevicePage,
  stagePage,
  stageUpdate,
  tableCommand,
  typedCommand,
} from './pages/stage';
import { storedMapPage, storedMapPicture } from './pages/storedMap';
import { saveValues } from './pages/typedValues';
import { updateList } from './pages/updateLists';
import { workbenchColumnsPage, workbenchPage, workbenchTablePage } from './pages/workbench';
import { type Answer, type PageRequest, redirect } from './server/request';
import type { Page, Routes } from './server/router';
import { isSignedIn } from './server/visitor';

/** Analyses and the designer have panels whose pages share their addresses. */
function inPanel(ofAnalysis: Page, ofDesigner: Page): Page {
  // Called while the table is built, but the choice is made anew for each request, so one address
  // can serve both panels in turn. For example, /edittdwiz.php gives componentPage when
  // isInDesigner says yes and tablePropertiesPage otherwise. Both parameters have the same type,
  // so the compiler does not notice if they are swapped: the page for analyses comes first. The
  // chosen page gets the request unchanged and its answer is returned as it is, whether or not it
  // is a promise.
  return (request) => (isInDesigner(request) ? ofDesigner : ofAnalysis)(request);
}

/** What only the app asks for. */
function forSignedIn(page: Page): Page {
  // The check runs at each request, before the page does, so a page wrapped here is not called at
  // all for somebody who is not signed in; they are sent to the main page with LoginError=4
  // instead. The target is a relative address. The addresses that use this wrapper,
  // /checkappstage.php, /getInfoForApp.php and, through openFavourite, /openfav.php, lie at the
  // root beside main.php. Wrapping a page gives a Page again, so it can stand in the table like
  // any other.
  return (request) => (isSignedIn(request) ? page(request) : redirect('main.php?LoginError=4'));
}

/** The app has a date in the address of what it keeps. */
function openFavourite(request: PageRequest): ReturnType<Page> {
  // What counts is that d is present, not what it holds, so an empty d leads to the prepared page
  // too. The check for a signed-in person belongs to that branch; a request without d goes
  // straight to framesAround. Here the wrapper is applied inside the function, as the choice has
  // to come first, and is called at once with the same request. The return type is that of a Page
  // because the wrapped page may answer in whichever way a Page can.
  return request.query.has('d') ? forSignedIn(preparedAnalysisPage)(request) : framesAround(request);
}

/**
 * Shared by /easmain.php, /easmain2.php and the branch of openFavourite without d, so these give
 * the same frames for the same kind of request. It is declared as a function, which lets
 * openFavourite above refer to it.
 */
function framesAround(request: PageRequest): Answer {
  // Reports are recognised from the request, not from the address, since both kinds come in by the
  // same ones. Whatever asksForReport does not claim is treated as an analysis, so that is also
  // where a request with missing parameters ends up if the test turns it down.
  return asksForReport(request) ? reportFramesPage(request) : analysisFramesPage(request);
}

/** Every address that this server answers; built scripts, pictures and styles come besides. */
export const routes: Routes = {
  '/': () => redirect('main.php'),
  '/main.php': mainPage,
  '/favicon.ico': () => redirect('images/dashs_icon20x20.png'),
  '/stagetree.php': explorerPage,
  '/sc_tree.php': scorecardTree,
  '/sc_view_sc.php': viewScorecard,
  '/sc_rmv_obj.php': removeScorecard,
  '/sc_scorecard.php': scorecardDialog,
  '/toggleFav.php': toggleFavourite,
  '/projects/{repository}/JOVREL_STAGE_{stage}.php': stagePage,
  '/projects/{repository}/JOVREL_STAGE_{stage}_{change}.php': stageUpdate,
  '/projects/{repository}/checkstage.php': openStage,
  '/eassolo.php': tableCommand,
  '/eas_comm.php': commentCommand,
  '/eas_ulvr_comm.php': typedCommand,
  '/save_esc.php': saveTable,
  '/saveTC.php': saveValues,
  '/deviceanalysis.html': analysisOnDevicePage,
  '/devicedata.html': deviceDataPage,
  '/data.php': answerData,
  '/projects/{repository}/offline/data_user_{user}/appcache_data_frameAppCache{stage}_{component}.html': dataOnDevice,
  '/projects/{repository}/offline/data_user_{user}/gmXylarOffline_{component}.html': storedMapPage,
  '/projects/{repository}/offline/data_user_{user}/Map_{stage}_{component}.png': storedMapPicture,
  '/dimension.htm': comboPage,
  '/dimension.php': comboListPage,
  '/mapServer.php': mapServerPage,
  '/mapdata_properties.php': mapLayersPage,
  '/gmXylar.php': markerMapPage,
  '/gmXylarAppleMaps.php': markerMapOnMapKitPage,
  '/gmSaveCercas.php': geofencesReply,
  '/gmCercas.php': geofencePage,
  '/gmFilteringCercas.php': geofenceChoicePage,
  '/gmRadioInfluencia.php': radiusPage,
  '/gmRadioInfluenciaAppleMaps.php': radiusPage,
  '/gmFiltersForLatLng.php': radiusReply,
  '/gallery.html': galleryPage,
  '/charts.html': chartsPage,
  '/cubes.html': cubesPage,
  '/palette.html': palettePage,
  '/treecube.php': cubeReply,
  '/treedims.php': membersReply,
  '/getLikeData.php': memberSearchPage,
  '/xylar/genvi/dashboardsSumbraService.php': signInReply,
  '/Ipadg6/sbrDashboardServiceJSON.php': signInReply,
  '/xylar_version.php': versionReply,
  '/appUpdates/{list}.txt': updateList,
  '/check.php': checkReply,
  '/appcache_xylarmain_{repository}_{user}.html': mainPageOnDevice,
  '/appcache_eas_{repository}_{user}_{favourite}.html': analysisInAppPage,
  '/appcache_easmain_{repository}_{user}_{favourite}.html': analysisInAppPage,
  '/projects/{repository}/appcache_{stage}_{user}.html': stageOnDevicePage,
  '/projects/{repository}/appcache_{stage}_{checksum}_{user}.html': stageOnDevicePage,
  '/projects/{repository}/appDashboards/app_JOVREL_STAGE_{stage}.html': stageOnDevicePage,
  '/checkappstage.php': forSignedIn(exportedStage),
  '/getInfoForApp.php': forSignedIn(infoForApp),
  '/appfilters.php': filtersInAppPage,
  '/appfavourite.php': analysisInAppPage,
  '/eas.php': (request) => (asksForFile(request) ? exportedAnalysis(request) : analysisReply(request)),
  '/easmain.php': framesAround,
  '/easmain2.php': framesAround,
  '/eastree.php': sideTreePage,
  '/eastoolbar.php': analysisDropBarPage,
  '/xylartoolbarN.php': analysisToolbarPage,
  '/updateeastoolbar.php': changeAnalysisToolbar,
  '/config_toolbar.php': chooseButtonsPage,
  '/report.php': reportPage,
  '/reportclient.php': reportPage,
  '/collab_ana.php': receivedPage,
  '/add_task2.php': receivedPage,
  '/show_video.php': receivedPage,
  '/new_ent_ana_0.php': reportTypePage,
  '/new_ent_ana_1.php': modelPage,
  '/new_ent_ana_2.php': periodPage,
  '/new_ent_ana_3.php': dimensionsPage,
  '/new_ent_ana_4.php': indicatorsPage,
  '/new_ent_ana_5.php': resultNamePage,
  '/new_ent_ana_end.php': newAnalysisPage,
  '/suggest.php': receivedPage,
  '/menulink.php': receivedPage,
  '/gen_info.php': receivedPage,
  '/openfav.php': openFavourite,
  '/addtdcolCwiz.php': formulaInLayoutPage,
  '/edittdwiz.php': inPanel(tablePropertiesPage, componentPage),
  '/edittdcolwiz.php': inPanel(valuePropertiesPage, columnPage),
  '/edittdcolCwiz.php': inPanel(valuePropertiesPage, calculatedPage),
  '/edittdcolDwiz.php': inPanel(dimensionPropertiesPage, columnPage),
  '/editchartwiz.php': inPanel(chartPropertiesPage, componentPage),
  '/addbanwiz.php': newBannerPage,
  '/addimgwiz.php': newPicturePage,
  '/editimgwiz.php': componentPage,
  '/addcellwiz.php': newValuePage,
  '/addchartwiz.php': newChartPage,
  '/addmapwiz.php': newMapPage,
  '/addvelwiz.php': newGaugePage,
  '/editvelwiz.php': componentPage,
  '/addpbarwiz.php': newProgressBarPage,
  '/addperwiz.php': newPeriodFilterPage,
  '/adddimwiz.php': newFilterPage,
  '/addenlwiz.php': newTextPage,
  '/addtdwiz.php': newTablePage,
  '/editbanwiz.php': componentPage,
  '/editpbarwiz.php': componentPage,
  '/editcellwiz.php': componentPage,
  '/editdimwiz.php': componentPage,
  '/editenlwiz.php': componentPage,
  '/editlinewiz.php': componentPage,
  '/editMapWiz.php': componentPage,
  '/editpanelwiz.php': componentPage,
  '/editperwiz.php': componentPage,
  '/editsliderwiz.php': componentPage,
  '/edittcwiz.php': componentPage,
  '/edittccolwiz.php': columnPage,
  '/edittccolCwiz.php': calculatedPage,
  '/edittccolDwiz.php': columnPage,
  '/edittccolRIwiz.php': columnPage,
  '/edittcrowwiz.php': columnPage,
  '/edittcrowCwiz.php': calculatedPage,
  '/edittxtwiz.php': componentPage,
  '/saveas.php': namePage,
  '/saveas2.php': (request) => (isTemplate(request) ? saveTemplate : saveAnalysis)(request),
  '/del_ana_fav.php': (request) => (request.query.has('key') ? deleteAnalysis : deleteTemplate)(request),
  '/get_report_template.php': templatePage,
  '/bpm/bpmContainer.php': receivedPage,
  '/neweaswiz.php': newAnalysisWizard,
  '/reporter_admin.php': receivedPage,
  '/ana_templates.php': templatesPage,
  '/new_ana_template.php': templateWizardPage,
  '/sel_dimension.php': firstDimensionPage,
  '/publish_fav.php': receivedPage,
  '/publish_rep.php': receivedPage,
  '/help/BE/index.html': receivedPage,
  '/help/BE/video_help.html': receivedPage,
  '/help/ES/index.html': receivedPage,
  '/help/ES/video_help.html': receivedPage,
  '/bookprinter.php': receivedPage,
  '/export_pdf_book.php': receivedPage,
  '/export_pdf_book_phantom.php': receivedPage,
  '/export_pdf_list.php': receivedPage,
  '/indicators_by_user.php': receivedPage,
  '/savepassword.php': receivedPage,
  '/about.php': receivedPage,
  '/elim_temp.php': deletedCachePage,
  '/dash_copy.php': (request) => (request.query.has('jsonpCallback') ? askAboutCopy : copyDashboard)(request),
  '/move_dash.php': moveDashboard,
  '/delete_stage.php': deleteDashboard,
  '/home.php': homePage,
  '/loadgroupsandstages.php': groupsPage,
  '/addstagewiz.php': newDashboardPage,
  '/new_stage.php': dashboardNamePage,
  '/addnewstage.php': addDashboard,
  '/projects/{repository}/images/dashboards/BS_{stage}.png': dashboardPicture,
  '/loadeditstage.php': designerPage,
  '/color_dialog.php': colourPage,
  '/link_stage.php': dashboardTargetPage,
  '/link_fav.php': savedTargetPage,
  '/sel_image.php': picturePage,
  '/props_repurl.php': framedPage,
  '/urlprops.php': linkedAddressPage,
  '/wd_sel_comp_template.php': templateChooserPage,
  '/restorestagewiz.php': backupsPage,
  '/gen_dash_thumbnail.php': thumbnailReply,
  '/editstagewiz.php': looksPage,
  '/masterfilter.php': masterFilterPage,
  '/processUpdateRequest.php': saveGuests,
  '/mmanager/': receivedPage,
  '/mmanager/main.php': receivedPage,
  '/mmanager/globalSettings.php': receivedPage,
  '/mmanager/getModelIndicatorsGroup.php': receivedPage,
  '/getModelProperties.php': receivedPage,
  '/viewUploadOptions.php': receivedPage,
  '/editmultiselwiz.php': severalComponentsPage,
  '/sendmailwiz.php': sendingPage,
  '/addFavImage.php': favouritePicturePage,
  '/update_data.php': saveSetting,
  '/logout.php': signedOutPage,
  '/loading.php': loadingPage,
  '/ask_data.php': askDataPage,
  '/printtable.htm': printPage,
  '/comment.php': textPage,
  '/previous_period_page.php': previousPeriodsPage,
  '/filter_page.php': rowFilterPage,
  '/editind.htm': indicatorPage,
  '/calculatedcolumn.htm': formulaPage,
  '/formulacheck.php': formulaCheck,
  '/EditColorCol.php': coloursPage,
  '/colper.htm': columnPeriodPage,
  '/colperwiz.php': monthsPage,
  '/bubbleup_prop.php': bubbleUpPage,
  '/filterwiz.php': filterPage,
  '/rep_filter_sel_dims.php': tickedListPage,
  '/dyn_prop.php': conditionalFormatsPage,
  '/element_prop.php': progressBarPage,
  '/ranges.htm': rangesPage,
  '/order_cols.php': orderPage,
  '/adv_ord_cols.php': advancedOrderPage,
  '/order_cols_dims_piv.php': memberOrderPage,
  '/order_cols_piv.php': periodOrderPage,
  '/piv_dates.php': pivotDatesPage,
  '/add_dates_cols.php': periodColumnsPage,
  '/set_table_template.php': tableTemplatePage,
  '/print_comment.html': printedCommentsPage,
  '/madeImage.php': drawBubbles,
  '/projects/{repository}/temp/{bubble}.png': bubblePicture,
  '/projects/{repository}/temp/{picture}.png': keptPicture,
  '/projects/{repository}/temp/{cellPicture}.png': cellPicture,
  '/createimagecharttrend.php': drawnCellPictures,
  '/getimagecharttablerow.php': pictureOfRows,
  '/getChartMetadata.php': hotPointsPage,
  '/chart_session.php': chartSettingsReceived,
  '/dim_pivot.php': pivotMembersPage,
  '/graf_properties.php': chartWizardPage,
  '/graf_colors.php': chartWizardPage,
  '/rep_edit_graph.php': elementListPage,
  '/rep_linker.php': linkedReportPage,
  '/section_prop.php': groupBreakPage,
  '/veloc_properties.php': gaugePage,
  '/rangedates.htm': rangePage,
  '/rangedatesmodal.htm': rangePage,
  '/jovrelpromptdialog.htm': numberPage,
  '/workbench.php': workbenchPage,
  '/workbench_columns.php': workbenchColumnsPage,
  '/workbench_table.php': workbenchTablePage,
};
