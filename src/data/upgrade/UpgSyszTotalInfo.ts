import { UpgSysCloakInfo } from './UpgSysCloakInfo'
import { UpgSysClothInfo } from './UpgSysClothInfo'
import { UpgSysHorseInfo } from './UpgSysHorseInfo'
import { UpgSysPartnerInfo } from './UpgSysPartnerInfo'
import { UpgSysSheathInfo } from './UpgSysSheathInfo'
import { UpgSysWeaponInfo } from './UpgSysWeaponInfo'

/** All systems that the own player develops. */
export class UpgSyszTotalInfo {
  readonly clothInfo = new UpgSysClothInfo()
  readonly weaponInfo = new UpgSysWeaponInfo()
  readonly horseInfo = new UpgSysHorseInfo()
  readonly cloakInfo = new UpgSysCloakInfo()
  readonly partnerInfo = new UpgSysPartnerInfo()
  readonly sheathInfo = new UpgSysSheathInfo()
  /** In the order in which they are unlocked. */
  readonly infoList = [
    this.clothInfo,
    this.weaponInfo,
    this.horseInfo,
    this.cloakInfo,
    this.partnerInfo,
    this.sheathInfo,
  ] as const

  resetData() {
    for (const info of this.infoList) info.clearData()
  }
}
