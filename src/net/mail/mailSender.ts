import { app, gameData } from '../../core/app'
import {
  MailDeleteAnswer,
  MailDeleteRequest,
  MailReadRequest,
  MailTakeAnswer,
  MailTakeRequest,
  MailUpdateAnswer,
} from './mailMessages'

export const mailRequests = {
  sendTakeMailAttachments(mailIds: number[]) {
    app.messageManager.request(MailTakeRequest, { mailIds })
  },
  sendReadMail(mailId: number) {
    app.messageManager.request(MailReadRequest, { mailId })
  },
  sendDeleteMails(mailIds: number[]) {
    app.messageManager.request(MailDeleteRequest, { mailIds })
  },
}

export function handleMailAnswers() {
  const { messageManager } = app
  const { mailInfo } = gameData
  messageManager.handle(MailUpdateAnswer, ({ mails }) => mailInfo.updateMail(mails))
  messageManager.handle(MailTakeAnswer, ({ mails }) => mailInfo.attachMail(mails))
  messageManager.handle(MailDeleteAnswer, ({ mails }) => mailInfo.removeInvalidMails(mails))
}
