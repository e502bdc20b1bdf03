import { app, gameData } from '../../core/app'
import {
  JuexueAnswer,
  JuexueOpenRequest,
  JysgAnswer,
  JysgRequest,
  MeridianActiveRequest,
  MeridianBreachRequest,
  ZhaoshiActiveRequest,
  ZhaoshiUpdateRequest,
} from './juexueMessages'

/** Martial-art manuals, and the quest for a skill. */
export const juexueRequests = {
  /** Learns a move. */
  sendActiveJuexueZhaoshi(juexueId: number, zhaoshi: number) {
    app.messageManager.request(ZhaoshiActiveRequest, { juexueId, zhaoshi })
  },
  sendUpdateJuexueZhaoshi(juexueId: number, zhaoshi: number) {
    app.messageManager.request(ZhaoshiUpdateRequest, { juexueId, zhaoshi })
  },
  /** Cultivates a manual by one stage. */
  sendActiveMeridian(juexueId: number) {
    app.messageManager.request(MeridianActiveRequest, { juexueId })
  },
  /** Makes the breakthrough that every tenth stage requires. */
  sendBreachMeridian(juexueId: number) {
    app.messageManager.request(MeridianBreachRequest, { juexueId })
  },
  sendOpenJuexue(juexueId: number) {
    app.messageManager.request(JuexueOpenRequest, { juexueId })
  },
  sendJysgInfo() {
    app.messageManager.request(JysgRequest, {})
  },
}

export function handleJuexueAnswers() {
  app.messageManager.handle(JuexueAnswer, ({ manuals }) => gameData.juexueInfo.updateJuexueInfo(manuals))
  app.messageManager.handle(JysgAnswer, (quest) => gameData.jysgInfo.setJYSGInfo(quest))
}
