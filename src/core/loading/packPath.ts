const ZIP_EXT_NAMES = ['.png', '.pkm', '.pvr.ccz', '.txt', '.data']

/** The pack that holds a file and those that go with it: "res/face.zip" for "res/face.png". Others are alone. */
export function packPath(path: string) {
  const extension = ZIP_EXT_NAMES.find((name) => path.includes(name))
  return extension ? path.replace(extension, '.zip') : path
}
