export {}

declare module '../types/EventType' {
  interface EventData {
    petInfo_update: undefined
    /** Kind 1: the pet has left; 2: it is about to. */
    rolePet_showAlertTips: readonly [kind: number, petId: number]
  }
}
