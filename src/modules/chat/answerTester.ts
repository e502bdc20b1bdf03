import { app, gameData } from '../../core/app'
import { print } from '../../core/log'
import { say } from '../../core/say'
import { ALERTTYPE } from '../../data/types/AlertType'
import { platform } from '../../platform/Platform'

const showText = (text: string) => gameData.getAlert().show(ALERTTYPE.question, text, { parseMarkup: false })

/** Shows a tester the information for a debug word. Returns false for any other text. */
export function answerTester(written: string) {
  const { statistics, packLevel, packList, fileExists } = gameData.gameConfig.debugWords
  const packs = gameData.templates.kuoZhanTemplateList
  const [word, first = '', last = ''] = written.split(',')
  if (written === statistics) say(app.scene.getStatStr())
  else if (written === packLevel) {
    showText(`当前游标位置[当前包未下载]：${packs.getCurLoadLevel()},${packs.getCurLoadName()}`)
  } else if (word === packList) listPacks(Number.parseInt(first, 10), Number.parseInt(last, 10))
  else if (word === fileExists && first) showText(String(platform.files.exists(`res/${first}`)))
  else return false
  return true
}

/** Handles "packsonhand,0,20". */
function listPacks(start: number, end: number) {
  if (!(start >= 0 && end > start)) return
  const names = gameData.templates.kuoZhanTemplateList.getExsitPkgStr(true, start, end)
  print(names)
  showText(names)
}
