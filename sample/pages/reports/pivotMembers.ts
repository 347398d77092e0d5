/** Answers a report that asks for the members of a section's pivot dimensions. */
import { dimensionWith } from '../../business/cube';
import { type Finished, html, script } from '../../server/markup';
import type { PageRequest } from '../../server/request';

export function pivotMembersPage({ form }: PageRequest): Finished {
  const keys = (form.get('pd_Dim') ?? '').split(',').map(Number);
  const members = keys.map((key) => dimensionWith(key)?.members ?? []);
  const [memberKeys, names] = (['key', 'name'] as const).map((part) =>
    members.map((all) => all.map((member) => String(member[part]))),
  );
  return html`<!DOCTYPE html><title>Members</title><script>${script`
parent.FillPivotDims(${memberKeys}, ${names}, ${form.get('pIdNode') ?? ''});`}</script>`;
}
