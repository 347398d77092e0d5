/** Dashboards go into another group, or for good. */
import { savedWith } from '../../designer/design';
import { deleteDesign, designNamed, moveDesign } from '../../designer/managingDesigns';
import { groupIn } from '../../designer/templates';
import type { PageRequest, Reply } from '../../server/request';
import { catalogueTexts, replyTo } from './reply';

export function moveDashboard(request: PageRequest): Reply {
  const { form } = request;
  const moved = savedWith(Number(form.get('dash_key')));
  const gpo_dash_key = form.get('gpo_dash_key') ?? '';
  const group = groupIn(gpo_dash_key);
  if (!moved) return replyTo(request, { error: true, errmsg: 'The dashboard is gone.' });
  const name = form.get('dash_name') || moved.design.name;
  if (designNamed(name, group)) {
    const errinfo = `User::${form.get('BftUser')}`;
    return replyTo(request, { error: true, errmsg: `RENAME_DASH:${name}`, errinfo, gpo_dash_key });
  }
  moveDesign(moved, name, group);
  return replyTo(request, { error: false, itemDataView: form.get('itemDataView'), ...catalogueTexts(request) });
}

export function deleteDashboard(request: PageRequest): Reply {
  deleteDesign(Number(request.form.get('StageDel')));
  const itemDataView = request.form.get('itemDataView');
  return replyTo(request, { error: false, itemDataView, ...catalogueTexts(request) });
}
