const ZIP_EXT_NAMES = ['.png', '.pkm', '.pvr.ccz', '.txt', '.data']

/**
 * The zip that contains a file and those that belong to it: "res/face.zip" for "res/face.png". Files of other types are
 * not packed.
 */
export function packPath(path: string) {
  const extension = ZIP_EXT_NAMES.find((name) => path.includes(name))
  return extension ? path.replace(extension, '.zip') : path
}
