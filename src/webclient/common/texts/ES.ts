/** The language script of Spanish pages. */
import { provideTexts } from './provide';
import { spanish } from './spanish';

provideTexts(spanish);
