import type { Dashboard } from '../dashboards/dashboard';
import { componentsForReaders } from './components';
import { DESIGNED_KEY, savedDesign } from './design';

/** What readers see of the designed dashboard: always as it was saved last. */
export const designedDashboard: Dashboard = {
  key: DESIGNED_KEY,
  refillsInPlace: true,
  get name() {
    return savedDesign().name;
  },
  get width() {
    return savedDesign().width;
  },
  get height() {
    return savedDesign().height;
  },
  get colour() {
    return savedDesign().colour;
  },
  get components() {
    return componentsForReaders(savedDesign());
  },
};
