import { bool, int, list, long, short, text, ubyte, ushort } from '../../core/kinds'
import { message } from '../../core/message'
import { record } from '../../core/record'
import { MESSAGETYPE } from '../../data/types/MessageType'
import { ItemRecord } from '../wire/ItemRecord'
import { flag, optional } from '../wire/optional'

/** Times are in seconds. The client stores the first three fields and the type, but does not use them. */
export class MailRecord extends record({
  extraCode: ushort,
  extraId: long,
  extraText: text,
  title: text,
  content: text,
  sendTime: int,
  /** When the attachments were taken. 0 = not taken yet. */
  remainTime: int,
  read: bool,
  coins: int,
  ingots: int,
  boundIngots: int,
  /** 0 = attachments not taken yet. */
  attachState: ubyte,
  type: ubyte,
  validHours: int,
  items: list(ubyte, ItemRecord),
}) {}

export class MailUpdateAnswer extends message(MESSAGETYPE.MAIL_UPDATE, {
  /** `mail` is `undefined` for a deleted mail. */
  mails: list(ushort, record({ id: long, mail: optional(MailRecord) })),
}) {}

export class MailTakeRequest extends message(MESSAGETYPE.MAIL_TAKE_ATTACHMENTS, { mailIds: list(short, long) }) {}
export class MailTakeAnswer extends message(MESSAGETYPE.MAIL_TAKE_ATTACHMENTS, {
  mails: list(ushort, record({ id: long, attachState: ubyte, read: flag, time: int })),
}) {}
export class MailReadRequest extends message(MESSAGETYPE.MAIL_READ, { mailId: long }) {}
export class MailDeleteRequest extends message(MESSAGETYPE.MAIL_DELETE, { mailIds: list(short, long) }) {}
export class MailDeleteAnswer extends message(MESSAGETYPE.MAIL_DELETE, {
  mails: list(ushort, record({ id: long, isValid: bool })),
}) {}
