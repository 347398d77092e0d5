/** The names of the business in Spanish, by their English names in lower case. Members keep their own names. */
export const spanishPhrases: Readonly<Record<string, string>> = {
  sales: 'Ventas',
  region: 'Región',
  product: 'Producto',
  'customer group': 'Grupo de clientes',
  amount: 'Importe',
  units: 'Unidades',
  cost: 'Coste',
  'below target': 'Por debajo del objetivo',
  'target reached': 'Objetivo alcanzado',
  'hardly sold': 'Apenas vendido',
  monthly: 'Mensual',
  yearly: 'Anual',
  total: 'Total',
  'sales overview': 'Resumen de ventas',
  'product detail': 'Detalle de productos',
  samples: 'Ejemplos',
};
