/** The form that asks the server for the members to choose from. It carries the filter's settings as they are now. */
import { formWithId } from '../../common/requests/forms';
import { choicesIn, filterId, frameStyle, GetParentElementWithId, parentFields, setting } from './settings';

/** By field, the setting that fills it. Without that, the field keeps what the page wrote into it. */
const SETTINGS = {
  pProject: '_MD_P',
  pCube: '_MD_C',
  pDim: '_MD_D',
  pValid: '_valid',
  pOne: '_one',
  pInds: '_MD_Inds',
  pObyK: '_ObyK',
  pKeyTmpl: '_keyTmpl',
  pType: '_MD_T',
  pDimI: '_MD_I',
  pDATEFMT: '_DATEFMT',
  pMaxWidth: '_MaxWidth',
  pMaxHeight: '_MaxHeight',
};
/** The fields that say whether a setting is there. */
const FLAGS = { pLike: '_LIKE', pReload: '_Reload' };

export function dimensionForm(): HTMLFormElement {
  return formWithId('ScenForm');
}

export function formField(name: string): HTMLInputElement {
  const field = dimensionForm().elements.namedItem(name);
  if (field instanceof HTMLInputElement) return field;
  throw new Error(`The form of the filter has no field ${name}.`);
}

/** What stays the same from the start of the page on. */
export function fillLastingFields(): void {
  formField('pOnClick').value = setting('_OnClick') ?? '';
  if (setting('_MD_LM') !== undefined) formField('pEAS').value = '1';
}

export function fillForm(): void {
  const { fontFamily = '', fontSize = '' } = frameStyle();
  const values: Record<string, string | undefined> = {
    pParentName: filterId,
    pDesc: setting('_MD_E')?.replace(/&amp;/gi, '&'),
    pKey: chosenKeys(),
    pPeriod: chosenPeriod(),
    pfontname: fontFamily,
    pfontsize: fontSize,
  };
  for (const [field, name] of Object.entries(SETTINGS)) values[field] = setting(name);
  for (const [field, name] of Object.entries(FLAGS)) if (setting(name) !== undefined) values[field] = '1';
  for (const [field, value] of Object.entries(values)) if (value !== undefined) formField(field).value = value;
}

/** What is chosen now, as a filter text. The server's page writes it with codes, the dashboard without. */
export function chosenKeys(): string | undefined {
  return GetParentElementWithId(`${filterId}_MD_K`)?.textContent;
}

/** The period's key, first and last date. The dashboard's own period counts where it has one. */
export function chosenPeriod(): string | undefined {
  const own = setting('_period');
  const key = GetParentElementWithId('DFP')?.innerHTML;
  if (own === undefined || key === undefined) return own;
  const first = GetParentElementWithId('DFI')?.innerHTML ?? '';
  return [key, first, GetParentElementWithId('DFF')?.innerHTML || first].join();
}

/** What narrows the list, as one filter text; `undefined` while the filter waits for a choice in another one. */
export function filterOfParents(): string | undefined {
  const parents = parentFields();
  if (parents) {
    const choices = choicesIn(parents);
    const needed = setting('_MD_FD');
    const isOpen = !needed || needed.split(',').some((field) => choices.has(field));
    return isOpen ? joined(choices) : undefined;
  }
  const needed = setting('_MD_FDE');
  if (needed && !needed.split(',').some((id) => GetParentElementWithId(id)?.innerHTML)) return undefined;
  const fields = setting('_MD_CF');
  return fields === undefined ? (setting('_MD_F') ?? '') : joined(choicesIn(fields.split(',')));
}

function joined(choices: ReadonlyMap<string, string>): string {
  return [...choices.values()].join(' AND ');
}

/** The same request as an address, for the phone app. */
export function getDimInputParams(): string {
  const parameters = Array.from(new FormData(dimensionForm()), ([name, value]) => {
    const text = name === 'pKeyTmpl' ? String(value).replaceAll('#', '_XWHT_') : String(value);
    return text && `${name}=${text.replace(/[%&#+=]/g, encodeURIComponent)}`;
  });
  return `dimension.php?${parameters.filter(Boolean).join('&')}`;
}
