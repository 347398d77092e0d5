/** What the designer offers by name on the page of its dashboard: to the server's pages, its replies and other frames. */
import { StgParams } from './channel/commands';
import { queueLeaving } from './channel/leaving';
import { AddNewCubes, appendInput, appendNewComponent, checkCubes } from './channel/pageUpdates';
import { callOffLeaving, isDesignSettled, isSavingDesign } from './channel/queue';
import './components/metadata';
import { designedComponents } from './components/published';
import { DelComponent, deleteOnly, mayDelComp, mayDelCompNotIE } from './deleting/deletion';
import { deleteSlideComp } from './deleting/slideShows';
import { deleteComp } from './deleting/takingOffPage';
import { DefaultSourceForComponent, GaugeProperties, LineProperties, OpenWDDialog } from './dialogs/propertyDialogs';
import { closeWDDialog, OpendhtmlDialog } from './dialogs/wizardWindow';
import { cb_mayAddMisc_wdDragdropToolbar, mayAddMisc } from './drops/drops';
import { showComponentGallery, showMapConfigData } from './gallery/gallery';
import { layout } from './layout/published';
import { isGoogleMap, mapMove, mapRePaint } from './maps/repainting';
import { PasteComp, setMenuStg } from './menuChoices/stageMenu';
import { GetStgMenu } from './menus/stage/stageMenu';
import { AddCellCWiz, AddCellWiz, AddChartWiz, AddMapWiz } from './newComponents/creationWizards';
import { newComponents } from './newComponents/published';
import { showPropsLayout } from './panel/relay';
import { body_keydown, body_keyup } from './startUp/keyboard';
import { ClearImg, dlgCallBack_SelImageDynProp, SelImg, set_BackgroundImage } from './startUp/picturesOnDialogs';
import { DropComponent, PaintComponent } from './startUp/placingPaletteItem';
import { RegObjects } from './startUp/registration';
import { setFavRepJs } from './startUp/savedLists';
import { OnStart } from './startUp/start';
import { synchronisation } from './synchronisation/published';
import {
  dcb_getCompTemplate_webdesigner,
  getCompTemplate,
  nix_getCompTemplate_webdesigner,
} from './templates/choosing';
import { wizards } from './wizards/published';

export const designer = {
  ...designedComponents,
  ...layout,
  ...newComponents,
  ...wizards,
  AddCellCWiz,
  AddCellWiz,
  AddChartWiz,
  AddMapWiz,
  DefaultSourceForComponent,
  GaugeProperties,
  LineProperties,
  OpenWDDialog,
  OpendhtmlDialog,
  PasteComp,
  closeWDDialog,
  setMenuStg,
  ...synchronisation,
  AddNewCubes,
  ClearImg,
  DelComponent,
  DropComponent,
  GetStgMenu,
  OnStart,
  PaintComponent,
  RegObjects,
  SelImg,
  StgParams,
  appendInput,
  appendNewComponent,
  body_keydown,
  body_keyup,
  callOffLeaving,
  cb_mayAddMisc_wdDragdropToolbar,
  checkCubes,
  dcb_getCompTemplate_webdesigner,
  deleteComp,
  deleteOnly,
  deleteSlideComp,
  dlgCallBack_SelImageDynProp,
  getCompTemplate,
  isDesignSettled,
  isSavingDesign,
  isGoogleMap,
  mapMove,
  mapRePaint,
  mayAddMisc,
  mayDelComp,
  mayDelCompNotIE,
  nix_getCompTemplate_webdesigner,
  queueLeaving,
  setFavRepJs,
  set_BackgroundImage,
  showComponentGallery,
  showMapConfigData,
  showPropsLayout,
};
