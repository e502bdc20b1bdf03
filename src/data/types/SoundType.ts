import { COMMONSTATICTYPE } from './CommonStaticType'

export const SOUNDTYPE = {
  PANEL_OPEN: 2001,
  PANEL_WEAPON_OPEN: 2002,
  PANEL_CLOSE: 2003,
  BTN_CLICK: 2004,
  ROLE_UPLEVEL: 2006,
  ROLE_JUMP: 2007,
  MAP_CLICK: 2008,
  HORSE_MOUNT: 2010,
  PANEL_SHOP_OPEN: 2011,
  PANEL_SHOP_CLOSE: 2012,
  COLLECT_LOOP: 2013,
  FUN_OPEN_HORSE: 2101,
  FUN_OPEN_CLOAK: 2102,
  FUN_OPEN_SWORD: 2104,
  FUN_OPEN_PET: 2105,

  /** Returns the sound for unlocking an upgrade system, or −1 if there is none. */
  getStyleSoundId(style: number) {
    switch (style) {
      case COMMONSTATICTYPE.style_Horse:
        return this.FUN_OPEN_HORSE
      case COMMONSTATICTYPE.style_Cloak:
        return this.FUN_OPEN_CLOAK
      case COMMONSTATICTYPE.style_Sword:
        return this.FUN_OPEN_SWORD
      case COMMONSTATICTYPE.style_Partner:
        return this.FUN_OPEN_PET
      default:
        return -1
    }
  },
} as const
