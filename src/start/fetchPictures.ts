import { app } from '../core/app'

/** Loads pictures of the skin folder, so that they appear at once when they are shown next. */
export function fetchPictures(names: readonly string[], done: () => void) {
  const owner = {}
  let missing = names.length
  for (const name of names) {
    const path = app.resourcePaths.getOutpicSource(name)
    const arrived = () => {
      app.loadManager.releaseQuote(path, owner)
      if (!--missing) done()
    }
    app.loadManager.loadImage(path, arrived, owner)
  }
}
