import { tenant } from './profile'

/** What a template version brought (`since`) or dropped (`until`, the first version without it). */
const FEATURES = {
  /** A search can lead to the link that the merchant has set for its keyword. */
  keywordRedirect: { since: '1.3.1' },
  /** The gateway wants to know the type of an activity under which goods go into the cart. */
  cartActType: { since: '1.2.8' },
  /** Lists of goods have a place of their own on the gateway. */
  productPaths: { since: '1.4.2' },
  /** The gateway says under which activity goods are sold; before, the phone picked one. */
  gatewayActivity: { since: '1.4.2' },
  /** Links and codes of goods that the mini program reads have short names in them. */
  shortShareNames: { since: '1.3.1' },
  /** Goods tell their customs codes among their parameters. */
  customsCodes: { since: '1.4.2' },
  /** Goods on sale to members show both prices, and what the shopper's level is called. */
  memberPrices: { since: '1.4.2' },
  /** Goods say that members pay less for them; later their price does. */
  memberTag: { until: '1.3.1' },
  /** The cart knows sales to members. */
  memberSales: { since: '1.2.8' },
  /** Goods can be cheaper for those who watch a live room. */
  livePrices: { since: '1.3.5' },
  /** Prices say so when other choices of the goods cost more. */
  startingPrices: { since: '1.2.8' },
  /** Goods tell the shopper's level, and how many of them are in the cart. */
  shopperOnGoods: { since: '1.3.5' },
  /** The first version has its own words in some places. */
  firstWords: { until: '1.2.8' },
  /** Shared goods are credited to the channel that promotes them. */
  shareChannel: { since: '1.3.5' },
  /** Shoppers say whether they buy for themselves or for a company. */
  buyerRoles: { since: '1.3.5' },
  /** Lists of goods say what each costs and under which activity; before, its activities told. */
  listedActivity: { since: '1.3.1' },
  /** Picked goods that stand in a strip come piece by piece. */
  pagedStrips: { since: '1.3.1' },
  /** A page of goods fills whole rows, two or three in each. */
  wholeRows: { since: '1.4.3' },
  /** Goods found by their barcode lie over the scan page; before, they took its place. */
  staysScanning: { since: '1.4.0' },
  /** Test builds can be pointed at another gateway. */
  environmentSwitch: { since: '1.2.8' },
  /** Who buys for a company hands in its papers. */
  businessQualifications: { since: '1.3.1' },
  /** Shoppers can part from the promoter that brought them. */
  leavePromoter: { since: '1.4.4' },
  /** New accounts remember the channel that brought them. */
  channelCode: { since: '1.3.1' },
  /** Testers find the push client id and a check for updates beside the gateways. */
  testerTools: { since: '1.4.4' },
  /** Testers can have a code of the mini program drawn, and take on a changed role. */
  trialCode: { since: '1.3.5', until: '1.4.4' },
  /** One version has three pages at hand for testers. */
  testPages: { since: '1.4.3', until: '1.4.4' },
  /** A page shared from its menu shares itself when it can stand alone. */
  shareCurrentPage: { since: '1.4.4' },
  /** The gateway tells how customer service can be reached. */
  serviceConfig: { since: '1.4.2' },
  /** A code that recommends the app is asked for without naming its kind. */
  plainQrCode: { since: '1.4.3' },
  /** Several tenants' apps carry a message centre. */
  messageCentre: { since: '1.4.4' },
  /** Pages opened by their id have a route of their own, and the old one leads there. */
  decoratePages: { since: '1.4.2' },
  /** Guests look at the user centre without being asked to log in. */
  guestUserCenter: { since: '1.3.1' },
  /** A guest who declines to log in stays in the user centre. */
  openUserCenter: { since: '1.3.1', until: '1.4.2' },
  /** Whatever a guest taps in the user centre asks for a login first. */
  guardedUserCenter: { since: '1.4.3' },
  /** Merchants may let buttons float over pages. */
  floatWindow: { since: '1.4.2' },
  /** A merchant's page that was chosen in a tab stays as it was left when another is chosen. */
  keepsTabPages: { since: '1.4.2' },
  /** Choosing a merchant's page in a tab brings its start to the top of the screen. */
  risingTabs: { since: '1.4.4' },
  /** Search bars have room for a whole finger. */
  tallSearchBar: { since: '1.4.4' },
  /** Pages can hold picked goods in group buying. */
  groupBuyingWidget: { until: '1.4.2' },
  /** Pages can hold anchor bars, community posts, single videos and floating icons. */
  laterWidgets: { since: '1.4.2' },
  /** Who takes medicine names somebody to call, and says where an infection may come from. */
  patientContacts: { since: '1.4.0' },
  /** The gateway brings the cart's goods and activities together, and prices orders under them. */
  gatewayCart: { since: '1.4.0' },
  /** One version has other words over the goods below the cart. */
  moreBelowCart: { since: '1.4.3', until: '1.4.4' },
  /** Goods in the cart name their price under each activity, and that for members. */
  activityPrices: { until: '1.2.8' },
  /** Goods in the cart bear the name of the limited sale that they are in. */
  namedSales: { since: '1.3.5' },
  /** Analytics services hear what is taken out of the cart. */
  countsDeletions: { since: '1.3.1', until: '1.4.0' },
  /** Guests can look at the cart's page without being asked to log in. */
  guestCart: { since: '1.3.5' },
  /** Addresses have a postcode. */
  postcodes: { until: '1.4.0' },
  /** Evaluations tell how the size turned out. */
  commentSize: { since: '1.4.4' },
  /** A coupon in the purse leads to the goods that it is for. */
  couponGoods: { since: '1.4.0' },
  /** Coupons can be taken under a code of their own. */
  couponCodes: { since: '1.4.0' },
  /** The gateway says in its own words that no coupon is left. */
  couponRefusal: { since: '1.3.1' },
  /** The coupon centre leads on to the purse. */
  couponCentreExit: { since: '1.2.8' },
  /** Quantity boxes have small square buttons. */
  smallStepper: { until: '1.4.0' },
  /** Orders can be paid with a bank card on record, or with codes that the shop gives out. */
  shopCodes: { until: '1.2.8' },
  /** The gateway hears whether a payment is being put together or confirmed. */
  payScene: { since: '1.4.2' },
  payFormScene: { since: '1.4.4' },
  /** Those who earn on what they recommend are promoters; before, they were called distributors. */
  promoterTitle: { since: '1.4.0' },
  /** Agents' orders can be asked for by their days. */
  commissionPeriod: { since: '1.4.2' },
  /** Agents filter and sort their orders and customers, and see how long customers stay theirs. */
  agentFilters: { since: '1.4.4' },
  /** Agents' customers are listed by their phone number, not by their name. */
  customersByNumber: { since: '1.4.2' },
  /** Agents choose among several invitation cards; before, there was one. */
  invitationCards: { since: '1.4.3' },
  /** Amounts of earnings carry the tenant's own unit. */
  earningsUnit: { since: '1.3.5' },
  /** Earnings can be passed on to somebody else. */
  giveEarnings: { since: '1.4.2' },
  /** What came into the earnings and left them has descriptions. */
  describedEarnings: { since: '1.4.3' },
  /** Medicine is sold by its kind, each with questions of its own, which the gateway tells after a payment; before, a doctor asked them all. */
  drugTypes: { since: '1.3.5' },
  /** What the shopper once told a doctor can be read again; later the doctor asks anew. */
  inquiryRecord: { since: '1.3.5', until: '1.4.0' },
  /** An order says of each kind of medicine what it waits for. */
  drugSteps: { since: '1.4.0' },
  /** Dictionaries of the platform are asked for by their type, too. */
  dictionaryTypes: { since: '1.3.5' },
  /** An order lists what was taken off its price. */
  orderDiscounts: { since: '1.4.0' },
  /** Gifts of an order keep its postage from coming back with the last of the goods. */
  giftsHoldPostage: { until: '1.2.8' },
  /** Merchants may keep the postage of an order that is given back. */
  keptPostage: { since: '1.4.4' },
  /** Who has just bought a gift card is asked whether to credit it. */
  giftCardOffer: { since: '1.2.8' },
  /** The merchant can greet whoever has paid. */
  paidAdvert: { since: '1.4.2' },
  /** Medicine that the authorities watch has its own words. */
  controlledDrugs: { since: '1.4.2' },
  /** Posts of the community can be asked for by their ids. */
  pickedPosts: { since: '1.4.0' },
  /** Comments have a button that opens their menu, and a tap on one answers it. */
  commentMenu: { since: '1.2.8' },
  /** A post counts how often it was shared from the news, not only from its own page. */
  countsSharedNews: { until: '1.2.8' },
  /** The page of live rooms can have a picture behind it. */
  livePagePicture: { since: '1.4.0' },
  /** Friends who help in a draw hear whether they had helped before, or came when there was enough help. */
  helpReplies: { since: '1.2.8' },
  /** Links to the shop name who shared them in short, by their user id; before, it was their merchant id. */
  shortLinks: { since: '1.3.1' },
  /** So do those that bring a red envelope. */
  bagsByUserId: { since: '1.4.0' },
  /** Red envelopes tell whether they can still be opened, count who passes them on, and have printed codes. */
  countedBags: { since: '1.2.8' },
  /** Packages are listed page by page, and one that needs all its goods comes with all of them chosen. */
  wholePackages: { since: '1.2.8' },
} satisfies Record<string, { since?: string, until?: string }>

export type Feature = keyof typeof FEATURES

const rank = (version: string) => Number(version.replaceAll('.', ''))

/** Whether the template that this build was made from has a feature. */
export function has(feature: Feature, version: string = tenant.profile.SOURCE_VERSION): boolean {
  const { since = '0', until = '999' }: { since?: string, until?: string } = FEATURES[feature]
  return rank(version) >= rank(since) && rank(version) < rank(until)
}
