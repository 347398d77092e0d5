/** Filters whose members stand on the dashboard. A click applies at once, and narrows the lists beside it. */
import { type Dimension, type Member, memberTerm, sales } from '../../business/cube';
import { allPeriods } from '../../business/periods';
import { ask } from '../../business/query';
import { type Language, translated } from '../../server/language';
import { call, type Finished, globals, html } from '../../server/markup';
import { type Box, type Component, styleOf } from '../dashboard';
import { choiceIn, describe, inputOf, inputsFor } from '../view';

interface Description extends Box {
  /** Each narrows those after it most. */
  dimensions: readonly Dimension[];
  /** Between two lists. */
  gap: number;
}

/** One list for each dimension, next to each other. */
export function memberLists({ dimensions, gap, onPhone, ...place }: Description): Component[] {
  return dimensions.map((dimension, index) => {
    const part = <Other extends Partial<Box>>(other: Other) => partOf(other, index, dimensions.length, gap);
    const list = memberList(index + 1, dimension, { ...part(place), ...(onPhone && { onPhone: part(onPhone) }) });
    return index === 0 ? { ...list, declare: () => relations(dimensions) } : list;
  });
}

/** A list that stands alone, on a dashboard that may have others. */
export function memberTable(number: number, dimension: Dimension, box: Box): Component {
  return { ...memberList(number, dimension, box), declare: () => relations(sales.dimensions) };
}

/** One of several boxes side by side that share the room. */
function partOf<Whole extends Partial<Box>>(box: Whole, index: number, count: number, gap: number): Whole {
  const { left = 0, width = 0, shift = 0, stretch = 0 } = box;
  const step = (width + gap) / count;
  const share = stretch / count;
  return { ...box, left: left + index * step, width: step - gap, shift: shift + index * share, stretch: share };
}

function memberList(number: number, dimension: Dimension, box: Box): Component {
  const id = `DIM${number}`;
  return {
    id,
    filters: id,
    inputs: (view) => inputsFor(choiceIn(view, dimension)),
    markup: (view) => {
      const { filter } = choiceIn(view, dimension);
      const all = describe('', dimension, view.language);
      const rows = dimension.members.map((member, index) => {
        const term = memberTerm(dimension, member.key);
        return entry(`Data${number}_${index + 1}`, member, term, filter.includes(term));
      });
      return html`
<div class="memberList" style="${styleOf(box)}">
 <div class="listHead"><b>${translated(dimension.name, view.language)}</b>${tools(number, filter.startsWith('[EXCEPT]'), view.language)}</div>
 ${search(number)}
 <img id="IAFD_${number}" cubeK="${sales.key}" dimK="${dimension.key}" automatic="1" alt="" hidden onclick="${call('SaveDataDivEsc', number, inputOf(dimension), 1).text}">
 <i id="${id}_count" hidden>${rows.length}</i><i id="${id}_PC" hidden>1</i>
 <div id="DDFD_${number}"><table>${entry(`DataAll${number}`, { key: '', name: all }, 'XWSREMOVE', filter === '')}${rows}</table></div>
</div>`;
    },
  };
}

/** A member with its tick box, which is shown as a picture. */
function entry(
  id: string,
  { key, name }: Member | { key: ''; name: string },
  term: string,
  isTicked: boolean,
): Finished {
  const picture = `../../images/${isTicked ? 'checked' : 'unchecked'}.png`;
  const label = id.replace('Data', 'DataF');
  return html`<tr sDimV="${key}" sDimD="${name.toLowerCase()}"><td onclick="${call('checkDimList', id, `I${id}`).text}">\
<input type="checkbox" id="${id}" value="${term}"${isTicked ? ' checked' : ''} hidden>\
<span><img id="I${id}" src="${picture}" alt=""></span><label id="${label}">${name}</label></td></tr>`;
}

function tools(number: number, isExcept: boolean, { texts }: Language): Finished {
  const picture = `../../images/${isExcept ? 'dimlistexcept' : 'dimlistnoexcept'}.png`;
  return html`<input type="checkbox" id="ckNOT${number}"${isExcept ? ' checked' : ''} hidden>
<img id="IckNOT${number}" src="${picture}" alt="${texts[686]}" title="${texts[686]}" onclick="${call('checkDimListExcept', number).text}">
<img id="ILFD_${number}" src="../../images/dimlistabc.png" alt="${texts[233]}" title="${texts[233]}" onclick="${call('SHLikeDimListClick', number).text}">`;
}

function search(number: number): Finished {
  const input = `LikeInputDiv${number}`;
  return html`<div id="LikeDataDiv${number}" class="listSearch" style="display:none">
<input id="${input}" type="search" autocomplete="off" oninput="SearchDims(event,'${input}',${number})" onkeyup="SearchDims(event,'${input}',${number})"></div>`;
}

/** Which members of the dimensions are sold together. */
function relations(dimensions: readonly Dimension[]): Finished {
  const pairs = dimensions.flatMap((wide, index) =>
    dimensions.slice(index + 1).map((narrow) => [wide, narrow] as const),
  );
  const sons: Record<string, Record<string, Record<string, string>>> = {};
  for (const [wide, narrow] of pairs) {
    const members: Record<string, string> = {};
    for (const { members: row } of ask({ dimensions: [wide, narrow], filter: '', periods: [allPeriods] })) {
      const [one, other] = row.map(({ key }) => key);
      members[one ?? ''] = [members[one ?? ''] ?? [], other].flat().join();
    }
    sons[wide.key] = { ...sons[wide.key], [narrow.key]: members };
  }
  const names = dimensions.map(({ key, name }) => [key, name]);
  return globals({
    FDimSync: dimensions.map(({ key }) => key),
    FDimSons: sons,
    FDimDesc: Object.fromEntries(names),
  });
}
