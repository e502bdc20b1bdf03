/** A part of the body whose equipment can be composed. */
export class ComposeEquipSelectPartInfo {
  constructor(
    readonly id: number,
    readonly partName: string,
    /** Added to the window's own number it gives the type of the recipes. */
    readonly partType: number,
  ) {}
}
