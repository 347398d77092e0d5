/**
 * The designer's workspace copies the selected dashboard for somebody. The server may ask back about the name, each
 * answer is a new request; then a second step makes the copy.
 */
import { page } from '../../../../page';
import { specialcharstohtml } from '../../../common/markup';
import { isSet } from '../../../common/values/flags';
import { getMultLanFrase } from '../../../common/values/translatedNames';
import '../../../common/pageContext';
import { stagePage } from '../../../common/requests/stagePages';
import '../../../common/texts/table';
import type { Key } from '../../../data/catalogue/cubes';
import {
  getRenameDash,
  getReplaceDash,
  getSetUsers,
  processInfo,
  proposedName,
} from '../../../menus/dashboards/copyQuestions';
import '../../mainPage/sharedValues';
import { type CatalogueReply, takeCatalogue } from '../catalogueReply';
import { groupKeyOf } from '../home/newStageValues';
import { selectedStage, stageGroup, stageOfItem } from '../stageGroup';
import { requestAboutStage, setBusy } from '../stageRequests';
import { deleteDash } from './deleting';
import { askAboutCopy, beginMove, copiedStage, endMove, noteAnswer, noteCopiedStage } from './moveUnderWay';

declare module '../../../../page' {
  interface PageState {
    /** By dashboard: when its picture was drawn. */
    aEscIcons: Record<Key, number>;
  }
}
page.aEscIcons ??= {};

interface CopyReply extends CatalogueReply {
  error?: boolean;
  errmsg?: string;
  /** The next step, with the name that it is about: "RENAME_DASH:Sales". */
  soption?: string;
  /** Pieces such as "User::7". */
  sinfo?: string;
  /** The copy's group and name. */
  CveGpoDash?: Key;
  sStageName?: string;
}

type Info = ReturnType<typeof processInfo>;

const NONE = '-1';
const PICTURE_WIDTH = 120;

/** Without a user, asks for one. `sStageGroup`: the original moves there. */
export function CopyDash(
  nUserSel?: Key | null,
  sNewValue?: string | null,
  sNewOption?: string | null,
  sStageGroup?: Key | null,
): void {
  noteAnswer();
  if (sStageGroup) beginMove(sStageGroup);
  if (nUserSel === undefined || nUserSel === null || nUserSel === '') {
    askAboutCopy(() => getSetUsers(sNewValue, sNewOption, true));
    return;
  }
  const item = sNewOption ? copiedStage() : selectedStage(); // an answer is about the one that was asked about
  if (item === undefined) {
    endMove();
    return;
  }
  request(item, 'dash_copy', 'dash_copy.php', {
    dashCopy: '',
    Stage: stageOfItem(item),
    BftUser: String(nUserSel),
    EASNewValue: sNewValue ?? '',
    EASOption: sNewOption ?? '',
    StageDest: String(page.stageToMove),
    newwd: '1',
  });
}

export function retrieveDashCopy(reply: CopyReply): void {
  const { error, errmsg, soption = '', sinfo = '' } = reply;
  const info = processInfo(sinfo);
  const name = soption.slice(soption.indexOf(':') + 1);
  if (isSet(error)) {
    setBusy(false);
    endMove();
    alert(`ERROR: ${errmsg}`);
  } else if (soption.startsWith('RENAME_DASH:')) {
    setBusy(false);
    askAboutCopy(() => getRenameDash(proposedName(name), sinfo, true));
  } else if (soption.startsWith('REPLACE_RENAME:')) {
    askAboutCopy(() => getReplaceDash(name, info.GpoDashName ?? '', info, true));
  } else if (soption === 'EXPORT_DASH:') exportCopy(info);
  else if (soption === 'EXPORTPHPEND') {
    finishCopy(reply, info);
    stageGroup().editCancel?.();
  }
}

function exportCopy({ DashName = '', User = NONE, Stage = NONE, CveGpoDash = NONE }: Info): void {
  const item = copiedStage();
  request(item, 'export_dash', 'loadeditstage.php', {
    dashExport: '',
    EASNewValue: DashName,
    BftUser: User,
    CompNewValue: Stage,
    CompOption: 'EXPORTPHP',
    CveGpoDash,
    nStageCopy: item === undefined ? NONE : stageOfItem(item),
    newwd: '1',
  });
}

function finishCopy(reply: CopyReply, { ReloadTree, CveDash }: Info): void {
  const { moveStage } = page;
  if (ReloadTree !== '1' || !CveDash) {
    setBusy(false);
    endMove();
    alert(page.ML[144]);
    return;
  }
  takeCatalogue(reply);
  page.aEscIcons[CveDash] = Date.now();
  const original = copiedStage();
  const { objListDataViewStages: list } = stageGroup();
  const isInView = groupKeyOf(reply.CveGpoDash ?? '') === groupKeyOf(page.nGroupStageExpand);
  if (list && moveStage && !isInView && original !== undefined) {
    deleteDash(original);
    return;
  }
  setBusy(false);
  endMove();
  if (list && isInView) list.add(tileOf(CveDash, reply.sStageName ?? ''));
}

function tileOf(stage: string, storedName: string) {
  const name = specialcharstohtml(getMultLanFrase(storedName));
  return {
    id: `STA,${stagePage(stage)}`,
    description: name,
    picture: `${page.repository}/images/dashboards/BS_${stage}.png?filemtime=${page.aEscIcons[stage]}`,
    canRemove: true,
    tooltip: name,
    widthpic: PICTURE_WIDTH,
  };
}

type Fields = Readonly<Record<string, string>>;

function request(item: string | undefined, name: string, address: string, fields: Fields): void {
  const handler = (reply: CopyReply) => {
    noteCopiedStage(item);
    retrieveDashCopy(reply);
  };
  void requestAboutStage({ name, address, handler, handlerName: 'retrieveDashCopy', fields, failed: endMove });
}
