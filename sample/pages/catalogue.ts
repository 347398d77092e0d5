/** Parts that several pages share: what the client must know of the cube, and who is looking. */
import { sales } from '../business/cube';
import { author, type Person } from '../business/people';
import { MONTHLY, YEARLY } from '../business/periods';
import type { Dashboard } from '../dashboards/dashboard';
import { dashboardWith, groups } from '../dashboards/dashboardList';
import { maySee } from '../designer/guests';
import { type Language, languages, translated } from '../server/language';
import { type Finished, globals } from '../server/markup';
import type { PageRequest } from '../server/request';
import { visitorOf } from '../server/visitor';

/** Folder of the repository, from the client's own folder. */
export const repository = 'projects/demo';

/** What the phone app keeps besides a dashboard's own page. */
export const deviceFolder = ({ key }: Person): string => `${repository}/offline/data_user_${key}`;

/** The file in which the phone app keeps a dashboard, in the repository's folder. */
export const stageOnDevice = (stage: number, { key }: Person): string => `appcache_${stage}_${key}.html`;

export function cubeCatalogue(): Finished {
  return globals(cubeLists());
}

export function cubeLists(): Record<string, unknown> {
  const { key, name, dimensions } = sales;
  return {
    [`aCubeNames[${key}]`]: name,
    [`aDimKeys[${key}]`]: dimensions.map((dimension) => dimension.key),
    [`aDimNames[${key}]`]: dimensions.map((dimension) => dimension.name),
    [`aDimGroups[${key}]`]: dimensions.map(() => ''),
    [`aDimIsPeriod[${key}]`]: dimensions.map(() => false),
    [`aDimFNames[${key}]`]: dimensions.map((dimension) => dimension.fullName),
    [`aPeriodKeys[${key}]`]: [MONTHLY, YEARLY],
    [`aPeriodDescs[${key}]`]: ['Monthly', 'Yearly'],
    [`aPeriodFormats[${key}]`]: ['mmm yyyy', 'yyyy'],
    [`aPeriodCatVars[${key}]`]: [false, false],
  };
}

/** What the person may see, in the order of the explorer. Their copies stand at the end of the first group. */
export function dashboardValues(copies: readonly Dashboard[], person = author): Record<string, unknown> {
  const all = groups().map((group, index) => {
    const seen = group.dashboards.filter(({ key }) => maySee(person, key));
    return index === 0 ? [...seen, ...copies] : seen;
  });
  const names = groups().map(({ name }) => name);
  const dashboards = all.flat();
  const places = all.flatMap((members, group) =>
    members.map((_, index) => ({ key: group + 1, name: index === 0 ? names[group] : '' })),
  );
  return {
    aEscKeys: dashboards.map(({ key }) => key),
    aEscGroupKeys: places.map(({ key }) => key),
    aEscGroupUserKeys: dashboards.map(() => person.key),
    aEscNames: dashboards.map(({ name }) => name),
    aEscGroupNames: places.map(({ name }) => name),
    aEscTypes: dashboards.map(() => 0),
    aUserGroups: [],
  };
}

/** The dashboard with this key, if whoever asks may see it. */
export function dashboardOffered(request: PageRequest, key: number): Dashboard | undefined {
  return maySee(visitorOf(request), key) ? dashboardWith(key) : undefined;
}

/** Names of the business in the language of the page. */
export function phraseTable({ phrases }: Language): Finished {
  return globals({ METADATA_ML: phrases });
}

/** What the client can be read in. */
export function languageLists(language: Language): Record<string, unknown> {
  return {
    aLanguageKeys: languages.map(({ key }) => 900 + key),
    aLanguageDescs: [translated('Language', language), ...languages.map(({ name }) => name)],
  };
}
