/** A part of the body whose equipment can be composed. */
export class ComposeEquipSelectPartInfo {
  constructor(
    readonly id: number,
    readonly partName: string,
    /** The window adds its own number to this to get the type of the recipes. */
    readonly partType: number,
  ) {}
}
