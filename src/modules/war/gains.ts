/** The possible gains of a battle, for its result. */
export const gains = {
  score: { caption: '获得积分：', icon: 'iconNew/ui_moneyIcon3.png' },
  experience: { caption: '获得经验：', icon: 'iconNew/ui_icon_exp.png' },
  chivalry: { caption: '获得侠义：', icon: 'iconNew/ui_xaiyi.png' },
  boundIngots: { caption: '获得绑元：', icon: 'iconNew/ui_moneyIcon1.png' },
} as const
