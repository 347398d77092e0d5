/** The language script of English pages. */
import { english } from './english';
import { provideTexts } from './provide';

provideTexts(english);
