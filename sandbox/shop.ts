import { Members } from './members'

/** The demo shop's state: it starts from the seed and stays what the shopper makes of it until the server stops. */
export class Shop {
  /** What members have sent in: pictures and videos. */
  uploads: { type: string, content: Buffer }[] = []
  members = new Members()
}
