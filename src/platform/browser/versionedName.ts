/**
 * The name under which a version of a file is served: "res/face.1fe53927fc.png" for "res/face.png". New versions have
 * new names. Browsers can therefore keep every file, and pages that are open during an update still find theirs.
 */
export const versionedName = (path: string, hash: string) => path.replace(/\.\w+$/, `.${hash}$&`)
export const withoutVersion = (name: string) => name.replace(/\.\w+(\.\w+)$/, '$1')
