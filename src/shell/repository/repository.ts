import { shareValues } from '../../page';

/** The repository that the signed-in user works in, and the user's key there. */
export const repository = { XWrepositoryName: '', XWuserkey: '' };
shareValues(repository, 'XWrepositoryName', 'XWuserkey');
