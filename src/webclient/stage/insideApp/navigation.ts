/**
 * In the phone app a dashboard never loads another page into its own window: it tells the main page what to open, and
 * the app finds that on the device or has the server prepare it.
 */
import { type MainPage, page, pageWith } from '../../../page';
import { hideProgressPageMobile } from '../../common/device/mobileProgress';
import { fieldWithId, GetElementWithId } from '../../common/elements';
import { formWithId } from '../../common/requests/forms';
import { stagePage } from '../../common/requests/stagePages';
import { parentPage } from '../../common/windows/parentPage';
import { NO_FILTER } from '../../data/filterText/terms';
import '../../data/stageState/components';
import '../lifeCycle/thisStage';
import { hidePogressPage } from '../posts/waitOverlay';
import { urlencode } from './formEncoding';

/** What an address holds that opens a dashboard with something changed. */
const CHANGES = [
  '_paramDim_',
  '_paramDate_',
  '_OPE',
  '_OPD',
  '_TD',
  '_MapparamDim_',
  '&sactstg=datOffline',
  '&sactstg=popupfilters',
];
const isChange = (address: string) => CHANGES.some((change) => address.includes(change));

/** The elements of pages that say with which values they were made. */
const PAGE_VALUES = ['inpSecurityTag', 'inpStageParams', 'scenFormAppCache'];

/**
 * Opens a dashboard, such as "JOVREL_STAGE_7.php", or the list of a dimension filter. `isUpdate`: something of this
 * dashboard changed; `hasNewFilters`: in the app's own page of filters. The main page passes on what the app has ready.
 */
export function submitAppCache(address: string, fromMainPage = false, isUpdate = false, hasNewFilters = false): void {
  const target = targetOf(address, fromMainPage);
  const open = (text: string) => {
    const main = pageWith<MainPage>(parentPage(), 'setIFrmDashboard');
    const form = formWithId('ScenForm');
    main?.setIFrmDashboard?.(
      page.nAuxStage,
      text,
      form,
      page.CurrentUserKey,
      fromMainPage,
      page.bOffline,
      hasNewFilters,
    );
  };
  if (isUpdate && isThisStage(target)) {
    open(`${address}?${currentValues()}`); // this page waits until the app has the change ready
    return;
  }
  open(isUpdate ? target : withFilters(address, target));
  hidePogressPage();
  hideProgressPageMobile();
}

/** Whether the address asks for more than a dashboard as it is kept. */
export function isSpecialRequest(address: string): boolean {
  return isChange(address) || /dimension\.php|_FILTERS\.php|\?FILTERS=/.test(address);
}

/** The number of the dashboard; the whole address where that says more. */
function targetOf(address: string, fromMainPage: boolean): string {
  if (address.includes('dimension.php')) return fromMainPage ? address : `${address}&nAuxStage=${page.nAuxStage}`;
  if (fromMainPage && isChange(address)) return address;
  const [, number] = /^[^_]*_[^_]*_([^_]*)/.exec(address.split('.php', 1)[0] ?? '') ?? [];
  return address.includes('.php') && number !== undefined ? number : address;
}

function withFilters(address: string, target: string): string {
  if (address.includes('_FILTERS.php')) return `${address}?FILTERS=${fieldWithId('FILTERS')?.value ?? ''}`;
  return address.includes('?FILTERS=') ? address : target;
}

function isThisStage(target: string): boolean {
  const isKnown = PAGE_VALUES.every((id) => GetElementWithId(id));
  return isKnown && fieldWithId('Stage')?.value === stagePage(target);
}

/** The values that the page was made with, as they are now. */
function currentValues(): string {
  const items = (fieldWithId('inpStageParams')?.value ?? '').split('_XWPSep_');
  return items.map(currentValue).join('&');
}

function currentValue(item: string): string {
  const [name = ''] = item.split('=', 1);
  const field = item.includes('=') && fieldWithId(/^OP[ED]/.test(name) ? `p${name}` : name);
  if (!field) return item;
  const isCleared = name.includes('paramDim_') && [NO_FILTER, `DIC ${NO_FILTER}`].includes(field.value);
  return `${name}=${isCleared ? '' : urlencode(field.value)}`;
}
