import { embeddedReport } from './components/embeddedReport';
import { type Dashboard, onWindow } from './dashboard';
import { controls, higherPlace } from './tables';

/** People choose, and the report follows. */
export const reportInFrame: Dashboard = {
  key: 74,
  name: 'The monthly report',
  ...onWindow,
  refillsInPlace: true,
  fitsPhones: true,
  components: [...controls('The monthly report'), embeddedReport({ number: 1, report: 31, ...higherPlace })],
};
