import { app, gameData } from '../../core/app'
import { PetAlertAnswer, PetCallRequest, PetLookRequest, PetPlayRequest, PetsAnswer } from './petMessages'

/** The own player's companion pets. */
export class PetMessageSender {
  add() {
    const { messageManager } = app
    const { petInfo } = gameData
    messageManager.handle(PetsAnswer, ({ pets }) => petInfo.init(pets))
    messageManager.handle(PetAlertAnswer, ({ kind, petId }) => petInfo.showAlertTips(kind, petId))
  }

  /** Summons a pet or extends its time, for items unless ingots are to pay for it. */
  callPet(petId: number, withIngots = false) {
    gameData.petInfo.callRequest.send(() => app.messageManager.request(PetCallRequest, { petId, withIngots }))
  }
  petInThePlay(petId: number) {
    app.messageManager.request(PetPlayRequest, { petId })
  }
  /** Whether the upgraded form is to wear the look of this pet. */
  changePet(petId: number, isOn: boolean) {
    app.messageManager.request(PetLookRequest, { petId, isOn })
  }
}
