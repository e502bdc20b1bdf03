import { ResourcePaths } from '../core/ResourcePaths'
import { LOGIN_PICTURE, STRIP_PICTURE } from './LoginScenery'
import { startSheets } from './StartFiles'

const descriptions = startSheets.map((sheet) => sheet.replace('.png', '.plist'))
/** The files that the login view waits for. */
export const firstFiles = [
  new ResourcePaths().getUIDataPath(),
  ...[...startSheets, ...descriptions, LOGIN_PICTURE, STRIP_PICTURE].map((name) => `res/GameUI/outPic/${name}`),
]
