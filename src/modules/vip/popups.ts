import { VipExperiencePanel } from './level/VipExperiencePanel'
import { ActivityMRLCPanel } from './recharge/ActivityMRLCPanel'
import { LuckyRechargePanel } from './recharge/LuckyRechargePanel'
import { LuckyRechargeView } from './recharge/LuckyRechargeView'

export const vipPopups = [
  { panelKey: 'LuckyRechargePanel', panelClass: LuckyRechargePanel },
  { panelKey: 'LuckyRechargeView', panelClass: LuckyRechargeView },
  { panelKey: 'ActivityMRLCPanel', panelClass: ActivityMRLCPanel },
  { panelKey: 'VipExperiencePanel', panelClass: VipExperiencePanel },
] as const
