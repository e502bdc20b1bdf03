import type { NxNode } from '../ui/display/NxNode'

/** A widget or dialog in one of its states. A returned node without a parent is placed in the middle of the screen. */
export interface Specimen {
  group: string
  name: string
  // biome-ignore lint/suspicious/noConfusingVoidType: most dialogs show themselves and give nothing back
  show(): NxNode | void
}

export const specimens: Specimen[] = []

export function specimen(group: string, name: string, show: Specimen['show']) {
  specimens.push({ group, name, show })
}
