import { app, gameData } from '../../core/app'
import { TitleItemInfo } from '../../data/title/TitleItemInfo'
import { TitlesAnswer, TitlesRemovedAnswer, TitleWearAnswer, TitleWearRequest } from './titleMessages'

export const titleRequests = {
  /** `titleId` 0 takes off the worn title. */
  sendWearTitle(titleType: number, titleId: number) {
    app.messageManager.request(TitleWearRequest, { titleType, titleId })
  },
}

export function handleTitleAnswers() {
  const { messageManager } = app
  const { titleList } = gameData
  messageManager.handle(TitleWearAnswer, ({ titleId }) => titleList.setCurrentTitle(titleId))
  messageManager.handle(TitlesRemovedAnswer, ({ titleIds }) => {
    for (const id of titleIds) titleList.removeTitle(id)
  })
  messageManager.handle(TitlesAnswer, ({ titles }) => {
    for (const { id, isWorn, endTime } of titles) {
      const known = titleList.getTitle(id)
      if (known) known.endTime = endTime
      else titleList.addTitle(new TitleItemInfo(id, endTime))
      if (isWorn) titleList.setCurrentTitle(id)
    }
  })
}
