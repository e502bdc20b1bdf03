/** The buttons next to an item's tip. */
export const TIPBTNTYPE = {
  ZHUANG_BEI: 1,
  CUI_LIAN: 2,
  SHANG_JIA: 3,
  SHI_YONG: 4,
  CHAI_FEN: 5,
  HE_CHENG: 6,
  QU_CHU: 7,
  FANG_RU: 8,
  DUI_HUAN: 9,
  JUAN_XIAN: 10,
  GOU_MAI: 11,
  XIANG_QIAN: 12,
  SEP_Cell: 13,
  XIA_JIA: 14,
  MARKET_GOUMAI: 15,

  nameLst: [
    '',
    '装 备',
    '熔 炼',
    '上 架',
    '使 用',
    '拆 分',
    '合 成',
    '取 出',
    '放 入',
    '兑 换',
    '捐 献',
    '购 买',
    '镶 嵌',
    '出 售',
    '下架',
    '购买',
  ] as readonly string[],

  /**
   * The buttons from top to bottom, by the place of the item: bag, warehouse, bag next to the warehouse, guild
   * warehouse, guild donation, shop, own market offer, market offer.
   */
  TYPE_LST: [[4, 1, 12, 6, 3, 5, 2, 13], [7], [8], [9], [10], [11], [14], [15]] as readonly (readonly number[])[],
} as const
