import { app, gameData } from '../../core/app'
import { PetAlertAnswer, PetCallRequest, PetLookRequest, PetPlayRequest, PetsAnswer } from './petMessages'

/** The player's companion pets. */
export class PetMessageSender {
  add() {
    const { messageManager } = app
    const { petInfo } = gameData
    messageManager.handle(PetsAnswer, ({ pets }) => petInfo.init(pets))
    messageManager.handle(PetAlertAnswer, ({ kind, petId }) => petInfo.showAlertTips(kind, petId))
  }

  /** Summons a pet or extends its time. This costs items, or ingots if `withIngots` is true. */
  callPet(petId: number, withIngots = false) {
    gameData.petInfo.callRequest.send(() => app.messageManager.request(PetCallRequest, { petId, withIngots }))
  }
  petInThePlay(petId: number) {
    app.messageManager.request(PetPlayRequest, { petId })
  }
  /** Turns the look of this pet on or off for its upgraded form. */
  changePet(petId: number, isOn: boolean) {
    app.messageManager.request(PetLookRequest, { petId, isOn })
  }
}
