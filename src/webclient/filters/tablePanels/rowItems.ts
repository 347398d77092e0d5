/** What a panel offers to choose rows by: rules, and the members of each dimension. */
import { page } from '../../../page';
import { quoted } from '../../common/actions/callText';
import { actionAttributes } from '../../common/actions/painted';
import { escapeMarkup } from '../../common/markup';
import '../../common/texts/table';
import { membersNamed, NO_FILTER, termsInValue } from '../../data/filterText/terms';
import { itemList, tickBox } from './listItems';
import { dimensionsOf, isList, LIST, listSetting, type PanelDimension, type Rules, rulesOf } from './owners';

/** Stands for the members of a list while they are on their way. */
const ON_THEIR_WAY = '-Loading-';

/** The markup of the items. `filter` has a term for each dimension. */
export function getTableFilterInfo(owner: string, rules?: Rules, filter = ''): string {
  const terms = termsInValue(filter);
  const lists = dimensionsOf(owner).map((dimension, place) => dimensionItems(owner, dimension, terms[place] ?? ''));
  return `<ul class="list-filter">${getTableVisibilitiesInfo(owner, rules)}${lists.join('\n')}</ul>`;
}

/** Of the rules one holds, or none. */
export function getTableVisibilitiesInfo(owner: string, given?: Rules): string {
  const rules = rulesOf(owner, given);
  if (rules.length === 0) return '';
  const list = `ulVis_${owner}`;
  const action = `SHTVisF(${quoted(owner)},this)`;
  const choice = (id: string, label: string, isTicked = false) =>
    `<li>${tickBox({ id: `tf_${id}_${list}`, list, kind: 'radio', isTicked, action, label })}</li>`;
  const none = choice(`all_${owner}`, page.ML[245], true);
  const items = [none, ...rules.map(({ key, name }) => choice(`${owner}_${key}`, escapeMarkup(name)))];
  return itemList({ owner, id: list, title: page.ML[125], items });
}

function dimensionItems(owner: string, { name, id, members }: PanelDimension, term: string): string {
  const isSearched = isList(owner);
  const chosen = new Set(membersNamed(term));
  const action = `SHTF(${quoted(owner)},this)`;
  const all = { id: `tf_all_${owner}_${id}`, list: id, action, isTicked: term === '' || term === NO_FILTER };
  const items = members.map((member) => {
    const description = isSearched ? ` sdimd="${escapeMarkup(member.name.toLowerCase())}"` : '';
    const isHere = member.name !== ON_THEIR_WAY;
    const label = escapeMarkup(isHere ? member.name : page.ML[231]) + (isSearched ? '' : countOf(member));
    const isTicked = isSearched && chosen.has(member.key);
    const value = isSearched ? member.key : undefined;
    const box = { id: `tf_${member.id}`, list: id, action, isTicked, member: value, label };
    return `<li id="${escapeMarkup(`li_${member.id}`)}"${description}>${isHere ? tickBox(box) : label}</li>`;
  });
  const hasChoice = isSearched && members.some(({ key }) => chosen.has(key));
  const showAll = actionAttributes(`SHTFShowZ(${quoted(id)},this,${quoted(owner)})`);
  return itemList({
    owner,
    id,
    isSearched,
    title: name,
    colour: hasChoice ? listSetting(owner, LIST.chosenColour) : '',
    isClosed: listSetting(owner, LIST.startsClosed) === '1',
    items: [
      `<li>${tickBox({ ...all, label: escapeMarkup(`${page.ML[333]} ${name}`) })}</li>`,
      ...items,
      `<li id="${escapeMarkup(`li_showz_${owner}_${id}`)}" class="list_zeros" style="display:none"${showAll}>...</li>`,
    ],
  });
}

function countOf({ id, rows }: PanelDimension['members'][number]): string {
  return ` <span class="rowCount">(<i id="${escapeMarkup(`tfNoR_${id}`)}">${rows.length}</i>)</span>`;
}
