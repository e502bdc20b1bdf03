import { gameData } from '../../core/app'
import { SECONDS } from '../../core/utils/times'
import { row } from '../../data/tables/templateFile'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { arrived } from '../../gallery/arrived'
import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'
import { openPage } from '../../gallery/openPage'
import { MailRecord, MailUpdateAnswer } from '../../net/mail/mailMessages'
import { ItemRecord } from '../../net/wire/ItemRecord'
import { MailTabPanel } from './MailTabPanel'

type Mail = Partial<Parameters<typeof MailRecord.write>[1]>
/** Shows these mails, the newest first. */
const page = (name: string, ...mails: Mail[]) =>
  specimen('MailTabPanel', name, () => {
    becomePlayer()
    const now = gameData.serverTime.getServerTimeSec()
    const sent = mails.map((mail, i) => ({
      id: mails.length - i,
      mail: row(MailRecord, { sendTime: now - i * SECONDS.day, validHours: 30 * 24, ...mail }),
    }))
    gameData.mailInfo.updateMail(arrived(MailUpdateAnswer, { mails: sent }).mails)
    openPage(MailTabPanel, MODULETYPE.shejiao, PANELTABTYPE.mail)
  })

const items = [
  { templateId: 200_201, count: 20 },
  { templateId: 240_101, count: 3 },
  { templateId: 1_040_510, count: 1 },
].map((item) => row(ItemRecord, item))
const letters: Mail[] = [
  { title: '排行奖励', content: '恭喜少侠在昨日的等级排行中名列第三，特备薄礼，请查收。', items, coins: 50_000 },
  { title: '背包已满', content: '这些物品放不进背包，请整理后领取。', items },
  { title: '系统维护公告', content: '服务器已更新。', read: true },
  { title: '帮派通知', content: '今晚八点，帮派联赛。', read: true },
  { title: '福利到账', content: '福利已到。', read: true, coins: 100, attachState: 1 },
  { title: '江湖来信', content: '山高水长，后会有期。', read: true },
  { title: '江湖来信', content: '久闻大名。', read: true },
]

page('some', ...letters)
page('long text, large numbers', {
  title: '跨服帮派联赛全服总决赛第一名奖励发放通知及后续安排说明',
  content: '少侠在这一战中力压群雄，[0xff0000]名动江湖[-]。'.repeat(30),
  items: [...items, ...items],
  coins: 99_999_999,
})
page('nothing to take', { title: '江湖来信', content: '山高水长，后会有期。' })
page('empty')
