import { bytesOf } from '../../src/core/kinds'
import { RANDOM_NAMES, WORD_FILTER } from '../../src/data/tables/TemplateRegistry'
import { tableOf } from '../../src/data/tables/templateFile'
import { RandomNameTable } from '../../src/data/words/RandomNameInfo'
import { SensitiveWordTable } from '../../src/data/words/SensitiveWordFilter'

const list = (text: string) => text.split(' ')

/** Words that are forbidden in names, and words that are masked in the chat. */
const words = bytesOf(SensitiveWordTable, {
  unused: undefined,
  nameWords: list('客服 官方 管理 运营 運營 系统 系統 公告 充值 GM admin'),
  chatWords: [
    list('代练 外挂 私服 刷钻 盗号'),
    list('加微信 加扣扣 加QQ 低价元宝 元宝出售'),
    list('赌博 博彩 彩票代购'),
    list('傻逼 混蛋 王八蛋'),
    list('枪支 毒品'),
  ],
  // Control characters
  codeRanges: [[0, 8], [14, 31], [127]],
  strictWords: list('出售账号 收购账号 代充'),
  blockedWords: list('免费领元宝 点击链接'),
})

/** By career: spear, cannon and bow. */
const names = bytesOf(RandomNameTable, {
  unused: undefined,
  surnames: [
    list('赵 岳 杨 罗 高 秦 萧 陆 燕 独孤 慕容 令狐'),
    list('雷 石 铁 牛 熊 鲁 孟 程 典 尉迟 呼延 拓跋'),
    list('花 柳 苏 林 沈 叶 白 云 楚 上官 南宫 纳兰'),
  ],
  givenNames: [
    list('云飞 长风 破虏 少游 无忌 靖 平之 惊鸿 不语 青锋 踏雪 问天 听涛 一笑'),
    list('大山 霸天 开山 震 虎臣 铁心 万钧 镇海 无敌 豪 半斤 不倒 擒龙 敢当'),
    list('弄影 如烟 挽月 清歌 若兰 惜春 灵犀 千羽 采薇 听雪 飞燕 紫鸢 知秋 未眠'),
  ],
})

export const wordTables = [tableOf(WORD_FILTER, words), tableOf(RANDOM_NAMES, names)]
