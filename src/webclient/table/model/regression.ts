/** The straight line that fits points best, by least squares. Fewer than two different x give no line but NaN. */
export class Regresion {
  a = 0; // where the line meets x = 0
  b = 0; // its slope
  alineal: number[] = []; // its values at every x, then at the further ones

  constructor(
    private readonly x: readonly number[],
    private readonly y: readonly number[],
    private readonly furtherX: readonly number[] = [],
  ) {}

  lineal(): void {
    const count = this.x.length;
    const sumX = sum(this.x);
    const sumY = sum(this.y);
    const sumXX = sum(this.x.map((x) => x * x));
    const sumXY = sum(this.x.map((x, index) => x * (this.y[index] ?? 0)));
    this.b = (count * sumXY - sumX * sumY) / (count * sumXX - sumX * sumX);
    this.a = (sumY - this.b * sumX) / count;
    this.alineal.push(...[...this.x, ...this.furtherX].map((x) => this.a + this.b * x));
  }
}

function sum(values: readonly number[]): number {
  return values.reduce((total, value) => total + value, 0);
}
