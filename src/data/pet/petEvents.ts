export {}

declare module '../types/EventType' {
  interface EventData {
    petInfo_update: undefined
    /** `kind` is one of `PetAlert`. */
    rolePet_showAlertTips: readonly [kind: number, petId: number]
  }
}
