const kinds = [
  { from: 10, to: 10, keyType: 1, title: '天天首充精打细算' },
  { from: 11, to: 17, keyType: 2, title: '单日累充壕气侧漏' },
  { from: 18, to: 18, keyType: 3, title: 'V6封红包' },
  { from: 19, to: 19, keyType: 4, title: '帮派答题前三名' },
  { from: 20, to: 20, keyType: 5, title: '月卡投资' },
  { from: 138, to: 147, keyType: 6, title: '财大气粗壕情万丈' },
  { from: 181, to: 181, keyType: 7, title: '元宝投资' },
]

/** This type is paid by the player who hands it out, in ingots. The server pays all others, in bound ingots. */
export const VIP_HONGBAO = 18

/** Minimum number of shares in the server's red packets. Guilds with more members may get more. */
export const MIN_SHARES = 10

/** Returns the reason for a red packet. Its type is also an id in the cost table. */
export const hongbaoKindOf = (type: number) =>
  kinds.find(({ from, to }) => type >= from && type <= to) ?? { keyType: -1, title: '' }
