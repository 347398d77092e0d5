import { doDrawUserGroupsAssoc, doDrawUsersAssoc } from './lists';
import { doUpdateProcessRequest, retrievePURequest } from './saving';

export const guests = { doDrawUserGroupsAssoc, doDrawUsersAssoc, doUpdateProcessRequest, retrievePURequest };
