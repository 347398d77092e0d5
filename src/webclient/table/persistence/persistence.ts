import { backToDefinition } from './backToDefinition';
import { extraInformation } from './extraInformation';
import { restoring } from './restoring';
import { saving } from './saving';

/** A table becomes a text that the server keeps, and a table again. */
export const persistence = { ...saving, ...restoring, ...extraInformation, ...backToDefinition };
