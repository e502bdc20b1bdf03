import { app, gameData } from '../../core/app'

// A Chinese character counts as two letters
const MIN_LETTERS = 4
const MAX_LETTERS = 10

/** Returns why a guild cannot have this name, or `undefined` if it can. */
export function getClubNameFault(name: string) {
  const { languagePack } = app
  const length = gameData.wordFilter.getByteLength(name)
  if (!name) return languagePack.getText('ClubCreationView.text9')
  if (length > MAX_LETTERS) return languagePack.getText('ClubCreationView.text10')
  if (length < MIN_LETTERS) return '名字不能少于2个字!'
  return gameData.wordFilter.isValidName(name) ? undefined : languagePack.getText('start.loginTips8')
}
