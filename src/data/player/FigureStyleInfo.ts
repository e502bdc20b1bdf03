/** What a role wears, by style slot of `COMMONSTATICTYPE`; the figures on the map are dressed by it. */
export class FigureStyleInfo {
  private styleValues: ReadonlyMap<number, number> = new Map()

  /** Replaces all slots. */
  setStyleValues(values: ReadonlyMap<number, number>) {
    this.styleValues = values
  }
  getStyleValue(slot: number) {
    return this.styleValues.get(slot) ?? 0
  }
}
