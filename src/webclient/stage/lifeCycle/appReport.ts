/** In the phone app: a dashboard that has started fits itself to the device and tells the app's page. */
import { page, pageWith, type ShellPage } from '../../../page';
import { attempt } from '../../common/attempt';
import { GetElementWithId } from '../../common/elements';
import { isFromWebDesigner } from '../../common/pageKind';
import '../../data/stageState/components';
import { fitStageToDeviceScreen, onChangeDeviceOrientation } from '../fitting/fitting';
import { deleteFullScreenContainers } from '../fullScreen/view';
import { updateCurrentDimFilters } from '../insideApp/currentFilters';
import { isFirstPicture } from './thisStage';

/** The app's frame for first pictures of dashboards. */
const SKELETON_FRAME = 'XWSkeletonFrame';
const APP_FRAMES = ['', SKELETON_FRAME, 'mainFrame', 'XWFrame'];

/** By then the page shows. */
const SHOWING_TIME = 500;

export function reportToApp(): void {
  const shell = prepareForDevice();
  const background = isFromWebDesigner() ? GetElementWithId('backimgstg') : document.body;
  const lendBackground = () => {
    const app = pageWith<ShellPage>(shell, 'setBackgroundStyleToPage');
    if (background) app?.setBackgroundStyleToPage(background);
    else if (!page.objUpd) app?.resetToDefaultSettings(); // that of the dashboard before would stay
  };
  if (isFirstPicture()) {
    lendBackground();
    return;
  }
  const isShown = window.name === 'mainFrame' || window.name.includes('frameUpdate');
  if (!isShown || !pageWith<ShellPage>(shell, 'switchToXWFrame')) return;
  lendBackground();
  setTimeout(() => {
    const report = { bIsWDScs: Number(isFromWebDesigner()), bOffline: Number(page.bOffline) };
    pageWith<ShellPage>(shell, 'switchToXWFrame')?.switchToXWFrame(report);
  }, SHOWING_TIME);
}

/** The app's page, as seen from here: a reply stands one frame further inside. */
function prepareForDevice(): Window {
  const { objUpd } = page;
  if (objUpd && !APP_FRAMES.includes(window.name)) {
    attempt({ deleteFullScreenContainers: () => deleteFullScreenContainers(objUpd) });
    return objUpd.parent.parent;
  }
  window.addEventListener('orientationchange', onChangeDeviceOrientation);
  attempt({ fitStageToDeviceScreen });
  if (window.name !== SKELETON_FRAME) attempt({ updateCurrentDimFilters });
  const around = objUpd?.parent ?? window.parent;
  return window.name === 'mainFrame' ? around.parent : around;
}
