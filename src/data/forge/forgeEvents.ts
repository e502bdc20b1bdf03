export {}

declare module '../types/EventType' {
  interface EventData {
    weapon_gemUpdate: undefined
    weapon_StonePanelPaoPao: undefined
    weapon_StoneNotice: readonly [category: number, gemLevel: number, ingots: number, slot: number]
    weapon_StoneUp: EventData['weapon_StoneNotice']
    weapon_xilianUpdate: undefined
    weapon_xilianFreeNum: undefined
    /** The ball that flashes. −1 = none. */
    weapon_furnaceLevelUpdate: number

    // Dragon patterns

    longWenInfo: undefined
    longWenBagUpdate: undefined
    longWenJingHuaItemUpdate: undefined
    longWenNumUpdate: undefined
  }
}
