/** Builds pages for the phone app when it asks for them, and says where they lie: it fetches and keeps them. */
import { dashboards } from '../dashboards/dashboardList';
import { jsonReply, notFound, type PageRequest, type Reply } from '../server/request';
import { analyses, named } from './analysesAndReports';
import { dashboardOffered } from './catalogue';
import { chosenIn } from './favourites';

export function infoForApp(request: PageRequest): Reply {
  const { form } = request;
  const page = (name: string, fields: Record<string, string>) =>
    jsonReply({ fileurl: `${name}.php?${new URLSearchParams(fields)}`, filelocal: `${name}.html` });
  switch (form.get('info_type')) {
    case 'filters':
      return page('appfilters', { params: form.get('params') ?? '', defauldimid: form.get('defauldimid') ?? '' });
    case 'openfav':
      return page('appfavourite', { key: form.get('key') ?? '' });
    case 'getfavs':
      return jsonReply(favouritesOf(request));
    default:
      return notFound;
  }
}

function favouritesOf(request: PageRequest) {
  const chosen = chosenIn(request);
  const stages = named(dashboards(), request).filter(
    ({ key }) => chosen.includes(`-1_${key}`) && dashboardOffered(request, key),
  );
  return {
    aKeysFAVS: analyses.map(({ key }) => `FAV_OPEN_${key}`),
    aNamsFAVS: named(analyses, request).map(({ name }) => name),
    aKeysFAVSxUSR: stages.map(({ key }) => key),
    aNamsFAVSxUSR: stages.map(({ name }) => name),
  };
}
