/** The page in the dashboard's frame: the designer's, the start page, or the groups with their dashboards. */
import { page, type StagePage } from '../../../../page';
import { postForNextPage } from '../../../stage/posts/nextPage';
import '../../../common/windows/designerWindow';
import { frameElement, valuesOf } from '../../mainPage/frames';
import { showhideToolbarG9 } from '../../mainPage/layoutParts';
import '../../mainPage/sharedValues';
import { designerFrame, NEW_STAGE } from '../designedStage';
import { showGuestTabs } from './guestTabs';
import { returnToEditing } from './leaving';

export function fieldOfStage(id: string): HTMLInputElement | null {
  return frameElement('mainFrame')?.contentDocument?.querySelector<HTMLInputElement>(`input#${id}`) ?? null;
}

/** Fields that the page lacks stay out. */
export function fillStage(fields: Readonly<Record<string, string>>): void {
  for (const [id, value] of Object.entries(fields)) {
    const field = fieldOfStage(id);
    if (field) field.value = value;
  }
}

export function formOfStage(id = 'ScenForm'): HTMLFormElement | null {
  return frameElement('mainFrame')?.contentDocument?.forms.namedItem(id) ?? null;
}

/** What is known of the dashboard in the frame. */
export interface EditState {
  bDashEditionMode: boolean;
  bDashSaved: boolean;
}

export const editState = (): EditState => {
  const { bDashEditionMode, bDashSaved } = page;
  return { bDashEditionMode, bDashSaved };
};

/** Shows one of the server's pages in the frame. When it doesn't come, people go on with the dashboard as it was. */
export function leadStageTo(address: string, before: EditState): void {
  const stage = valuesOf('mainFrame') as StagePage | undefined;
  const form = formOfStage();
  if (!stage || !form) {
    page.objMainLayout?.cells('b').progressOff();
    return;
  }
  const { nAuxStage } = stage;
  postForNextPage(stage, folderOfClient(stage) + address, () => comeBack(stage, nAuxStage, before), form);
}

function comeBack(stage: StagePage, nAuxStage: StagePage['nAuxStage'], before: EditState): void {
  const isDesigned = designerFrame() !== undefined; // a save on the way out has ended that already
  Object.assign(page, before);
  if (isDesigned) {
    stage.nAuxStage = nAuxStage || NEW_STAGE;
    returnToEditing();
  } else {
    showhideToolbarG9(false);
    showGuestTabs(true);
  }
}

/** A page without the client's scripts, such as one about an error, lies in a folder of it. */
function folderOfClient(stage: Partial<StagePage>): string {
  return typeof stage.GetElementWithId === 'function' ? (stage.jsDir ?? '') : '../';
}

export function showStageBusy(): void {
  page.objMainLayout?.cells('b').progressOn();
}
