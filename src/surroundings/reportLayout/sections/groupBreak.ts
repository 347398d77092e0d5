/** The rows of a section in groups: a band before and one after each group. */
import { pageWith, type ReportPage } from '../../../page';
import { Band } from '../bands/band';
import type { StoredGroupBreak } from '../definition/report';
import { readKnown, writeKnown } from '../definition/settings';

const INITIAL = {
  id: '',
  /** Each group begins a page. */
  Rep_bOnePerPage: false,
};

export class GroupBreak {
  readonly oCut: typeof INITIAL & { cubename: string };
  readonly oCutBefore: Band;
  readonly oCutAfter: Band;

  constructor(
    private readonly stored: StoredGroupBreak,
    id: string,
    section: { id: string; subtype: number; cubekey: number },
  ) {
    const cubename = nameOf(stored.dimension, section);
    // The id passed in comes after the stored settings, so it wins: a second break also stored as
    // "Cut1" becomes "Cut2" when its section passes that free id. Both bands carry this id too.
    this.oCut = { ...readKnown(stored.more, INITIAL), id, cubename };
    const place = { section: section.id, groupBreak: id };
    this.oCutBefore = new Band(stored.before, { ...place, kind: 'before', title: `▼ ${cubename}` });
    this.oCutAfter = new Band(stored.after, { ...place, kind: 'after', title: `▲ ${cubename}` });
  }

  get dimension(): string {
    return this.stored.dimension;
  }

  toStored(): StoredGroupBreak {
    // The name is left out here because the constructor looks it up again from the dimension.
    const { id, Rep_bOnePerPage } = this.oCut;
    return {
      dimension: this.dimension,
      before: this.oCutBefore.toStored(),
      after: this.oCutAfter.toStored(),
      more: writeKnown(this.stored.more, INITIAL, { id, Rep_bOnePerPage }),
    };
  }
}

/** A cube has dimensions, a concept attributes. */
function nameOf(dimension: string, { subtype, cubekey }: { subtype: number; cubekey: number }): string {
  const page = pageWith<ReportPage>(window, 'getDimensionName');
  // Without a page, its function or an answer, the dimension itself serves as the name, so "12"
  // gives the title "▼ 12". An empty name isn't replaced, as `??` only catches null and undefined.
  return (subtype === 0 ? page?.getDimensionName : page?.getAttributeName)?.(dimension, cubekey) ?? dimension;
}
