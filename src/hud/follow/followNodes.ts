import { type ElementOptions, image, type LayoutNodes, label, layout } from '../../ui/layout/layout'

const WIDTH = 229

// Texts on the dark ground of these panels. They begin at their position.
export const title = { fontSize: 20, color: 0xe2b254, shadow: true } satisfies ElementOptions
export const value = { anchor: [0, 0.5], fontSize: 18, color: 0xf3ebdf, shadow: true } satisfies ElementOptions
export const caption = { ...value, color: 0xeacfb6 }
/** A value that ends at its position. */
export const rightValue = { ...value, anchor: [1, 0.5] } satisfies ElementOptions

/** Creates the layout of a panel at the edge of the map, with ground and title. */
export const followLayout = <Name extends `${string}.ExportJson`, const N extends LayoutNodes>(
  name: Name,
  height: number,
  heading: string,
  nodes: N,
) =>
  layout(name, [WIDTH, height], {
    bg: image(WIDTH / 2, height / 2, { frame: 'plate/float.png', size: [WIDTH, height] }),
    title: label(WIDTH / 2, height - 22, { ...title, text: heading }),
    ...nodes,
  })
