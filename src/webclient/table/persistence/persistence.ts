import { extraInformation } from './extraInformation';
import { refilling } from './refilling';
import { restoring } from './restoring';
import { saving } from './saving';

/** A table becomes a text that the server keeps, and a table again. */
export const persistence = { ...saving, ...restoring, ...extraInformation, ...refilling };
