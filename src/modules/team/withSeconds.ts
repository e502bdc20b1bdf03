/** The caption of a button that cannot be pressed for some seconds. */
export const withSeconds = (caption: string, left: number) => (left ? `${caption}(${left})` : caption)
