import { page } from '../../../page';
import '../../common/texts/table';

const MARKERS = 'Markers_Bar,Markers_Pin,Markers_BarCil,Bubbles';

/** What people call a map with this effect. */
export function getMapCategoryName(effect: string): string {
  const { ML } = page;
  const views: Readonly<Record<string, string>> = {
    Wheel: ML.wheel,
    WordCloud: ML.wordcloud,
    BubblePack: ML.bubblemap,
    BubbleBounce: ML.bubblebounce,
    Venn: ML.venn,
    TreeMap: ML.treemap,
    HeatMap: ML.heatmap,
    Tree: ML.tree,
    Grafo: ML.grafo,
  };
  return views[effect] ?? (MARKERS.includes(effect) ? ML.Map : ML.Map + effect);
}
