/** Copies of designed dashboards. Those for other people are theirs: here nothing shows of them. */
import { author } from '../../business/people';
import { groups } from '../../dashboards/dashboardList';
import { savedWith } from '../../designer/design';
import { copyDesign, designNamed } from '../../designer/managingDesigns';
import { groupIn } from '../../designer/templates';
import type { PageRequest, Reply } from '../../server/request';
import { catalogueTexts, replyTo } from './reply';

/** The first step: the person may have to say what becomes of a name that is taken. */
export function askAboutCopy(request: PageRequest): Reply {
  const { form } = request;
  const original = savedWith(Number(form.get('Stage')));
  if (!original) return replyTo(request, { error: true, errmsg: 'The dashboard is gone.' });
  const User = form.get('BftUser') ?? '';
  const option = form.get('EASOption');
  const DashName = form.get('EASNewValue') || original.design.name;
  const group = form.get('StageDest') ? groupIn(form.get('StageDest') ?? '') : original.group;
  const taken = Number(User) === author.key ? designNamed(DashName, group) : undefined;
  if (taken && (option === 'RENAME' || taken.key === original.key))
    return next(request, `RENAME_DASH:${DashName}`, { User });
  if (taken && option !== 'REPLACE') {
    const GpoDashName = groups()[group - 1]?.name ?? '';
    return next(request, `REPLACE_RENAME:${DashName}`, { User, GpoDashName });
  }
  return next(request, 'EXPORT_DASH:', { User, Stage: `${original.key}`, DashName, CveGpoDash: `${group}` });
}

export function makeCopy(request: PageRequest): Reply {
  const { form } = request;
  const original = savedWith(Number(form.get('CompNewValue')));
  if (!original || Number(form.get('BftUser')) !== author.key) return next(request, 'EXPORTPHPEND', {});
  const copy = copyDesign(original, form.get('EASNewValue') ?? '', groupIn(form.get('CveGpoDash') ?? ''));
  const made = { CveGpoDash: `GST_${copy.group}`, sStageName: copy.design.name };
  const info = { ReloadTree: '1', CveDash: `${copy.key}` };
  return next(request, 'EXPORTPHPEND', info, { ...made, ...catalogueTexts(request) });
}

function next(
  request: PageRequest,
  soption: string,
  info: Readonly<Record<string, string>>,
  more: Readonly<Record<string, string>> = {},
): Reply {
  const pieces = Object.entries(info).map(([name, value]) => `${name}::${value.replaceAll('::', '_XWSep::_')}`);
  return replyTo(request, { error: false, soption, sinfo: pieces.join('_XWSep_'), ...more });
}
