import { app } from '../../core/app'

/** Number of pictures of each face. */
const lengths = [11, 6, 6, 12, 15, 22, 37, 27, 2, 13, 14, 10, 9, 27, 2, 8, 41, 20, 21, 28, 13, 28, 4, 2]
/** Numbers of the 17th face that have no picture. */
const gaps = ['0017_0025', '0017_0026']

export const FACES = lengths.length

const fourDigits = (value: number) => String(value).padStart(4, '0')

/** The animated faces of the chat, in the order of `faceCodeList`. */
export class ChatFaceInfo {
  /** Names of frames without the file extension. */
  readonly faceFrameLists: readonly (readonly string[])[] = lengths.map((length, face) =>
    Array.from({ length }, (_, i) => `${fourDigits(face + 1)}_${fourDigits(i + 1)}`).filter(
      (name) => !gaps.includes(name),
    ),
  )

  /** The faces stay loaded until the client restarts. */
  loadFaces() {
    app.loadManager.loadPlist(this.sheetPath, undefined, this)
  }
  unloadFaces() {
    app.loadManager.removeQuote(this.sheetPath, this)
  }
  private get sheetPath() {
    return app.resourcePaths.getOutpicSource('face.png')
  }
}
