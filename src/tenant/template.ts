import { TEMPLATE_VERSIONS, type TemplateVersion } from '../../tenants/versions'
import { tenant } from './profile'

export type { TemplateVersion }

/**
 * What each template version brought (`true`) and dropped (`false`) after the one before it. When the last tenant has
 * left the oldest version, the first block goes, and the compiler names the code that can go with it.
 */
const CHANGES = {
  '1.2.8': {
    /** The gateway wants to know the type of an activity under which goods go into the cart. */
    cartActType: true,
    /** The cart knows sales to members. */
    memberSales: true,
    /** Prices say so when other choices of the goods cost more. */
    startingPrices: true,
    /** Test builds can be pointed at another gateway. */
    environmentSwitch: true,
    /** The coupon centre leads on to the purse. */
    couponCentreExit: true,
    /** Who has just bought a gift card is asked whether to credit it. */
    giftCardOffer: true,
    /** Comments have a button that opens their menu, and a tap on one answers it. */
    commentMenu: true,
    /** Friends who help in a draw hear whether they had helped before, or came when there was enough help. */
    helpReplies: true,
    /** Red envelopes tell whether they can still be opened, count who passes them on, and have printed codes. */
    countedBags: true,
    /** Packages are listed page by page, and one that needs all its goods comes with all of them chosen. */
    wholePackages: true,
    /** A sale that doesn't tell what it saves counts down. */
    clockWithoutSaving: true,
    /** The gateway can refuse a purchase, or ask for papers first. */
    purchaseRefusals: true,
    /** Free shipping is told apart from the freight. */
    freeShipping: true,
    /** The first version has its own words in some places. */
    firstWords: false,
    /** Goods in the cart name their price under each activity, and that for members. */
    activityPrices: false,
    /** A sale tells what it saves before it begins, too. */
    savingAhead: false,
    /** Orders can be paid with a bank card on record, or with codes that the shop gives out. */
    shopCodes: false,
    /** Gifts of an order keep its postage from coming back with the last of the goods. */
    giftsHoldPostage: false,
    /** The news have their own way to share a post, and count it. */
    newsSharing: false,
  },
  '1.3.1': {
    /** A search can lead to the link that the merchant has set for its keyword. */
    keywordRedirect: true,
    /** Links and codes of goods that the mini program reads have short names in them. */
    shortShareNames: true,
    /** Lists of goods say what each costs and under which activity; before, its activities told. */
    listedActivity: true,
    /** Picked goods that stand in a strip come piece by piece. */
    pagedStrips: true,
    /** Who buys for a company hands in its papers. */
    businessQualifications: true,
    /** Shared goods are credited to the channel that promotes them. */
    shareChannel: true,
    /** New accounts remember the channel that brought them. */
    channelCode: true,
    /** Guests look at the user centre without being asked to log in. */
    guestUserCenter: true,
    /** A guest who declines to log in stays in the user centre. */
    openUserCenter: true,
    /** Analytics services hear what is taken out of the cart. */
    countsDeletions: true,
    /** Links to the shop name who shared them in short, by their user id; before, it was their merchant id. */
    shortLinks: true,
    /** A sale counts down only while it runs. */
    runningClock: true,
    /** Goods say that they come from abroad; before, their customs tax did. */
    goodsFromAbroad: true,
    /** The choice and the freight of goods are written out: 规格 ：颜色；, ￥5元 - 满99包邮. */
    specWords: false,
    clockWithoutSaving: false,
    /** The channel of a printed code counts for members, too, and nobody beside it. */
    memberChannels: false,
    /** Goods say that members pay less for them; later their price does. */
    memberTag: false,
  },
  '1.3.5': {
    /** Goods can be cheaper for those who watch a live room. */
    livePrices: true,
    /** The gateway says in its own words that no coupon is left. */
    couponRefusal: true,
    /** Goods that are sold for points only have no price in money. */
    pointsOnlyPrices: true,
    /** Goods tell the shopper's level, and how many of them are in the cart. */
    shopperOnGoods: true,
    /** Members are known to the app before they have chosen a buyer's role. */
    membersWithoutRole: true,
    /** Shoppers say whether they buy for themselves or for a company. */
    buyerRoles: true,
    /** Testers can have a code of the mini program drawn, and take on a changed role. */
    trialCode: true,
    /** Goods in the cart bear the name of the limited sale that they are in. */
    namedSales: true,
    /** Guests can look at the cart's page without being asked to log in. */
    guestCart: true,
    /** Commissions are counted in the tenant's own unit. */
    commissionUnit: true,
    /** The wallet's home counts earnings in that unit, too. */
    walletUnit: true,
    /** Medicine is sold by its kind, each with questions of its own, which the gateway tells after a payment; before, a doctor asked them all. */
    drugTypes: true,
    /** What the shopper once told a doctor can be read again; later the doctor asks anew. */
    inquiryRecord: true,
    /** Dictionaries of the platform are asked for by their type, too. */
    dictionaryTypes: true,
  },
  '1.4.2': {
    /** A code that recommends the app is asked for without naming its kind. */
    plainQrCode: true,
    /** Lists of goods have a place of their own on the gateway. */
    productPaths: true,
    /** The gateway says under which activity goods are sold; before, the phone picked one. */
    gatewayActivity: true,
    /** One list tells what the shopper gets besides the price of goods, and customs codes are among their parameters. */
    salePromotions: true,
    /** Goods on sale to members show both prices, and what the shopper's level is called. */
    memberPrices: true,
    /** Goods found by their barcode lie over the scan page; before, they took its place. */
    staysScanning: true,
    /** The gateway tells how customer service can be reached. */
    serviceConfig: true,
    /** Pages opened by their id have a route of their own, and the old one leads there. */
    decoratePages: true,
    /** Merchants may let buttons float over pages. */
    floatWindow: true,
    /** A merchant's page that was chosen in a tab stays as it was left when another is chosen. */
    keepsTabPages: true,
    /** Pages can hold anchor bars, community posts, single videos and floating icons. */
    laterWidgets: true,
    /** Who takes medicine names somebody to call, and says where an infection may come from. */
    patientContacts: true,
    /** The gateway brings the cart's goods and activities together, and prices orders under them. */
    gatewayCart: true,
    /** The gateway counts how many of some goods are in the cart. */
    cartCount: true,
    /** Shared goods keep the activity under which they were found. */
    sharedActivity: true,
    /** Goods listed for one activity can say that they are sold under another. */
    ownActivity: true,
    /** Activities with gifts have them in sight; before, a button showed them. */
    giftStrip: true,
    /** Activities with gifts show the merchant's picture, whatever kind of page they have. */
    giftBanner: true,
    /** Couriers within a city know it by its code, not by its name. */
    cityCodes: true,
    /** A coupon in the purse leads to the goods that it is for. */
    couponGoods: true,
    /** Coupons can be taken under a code of their own. */
    couponCodes: true,
    /** The gateway hears that a payment in two parts is being put together. */
    payScene: true,
    /** Those who earn on what they recommend are promoters; before, they were called distributors. */
    promoterTitle: true,
    /** Agents' orders can be asked for by their days. */
    commissionPeriod: true,
    /** Agents' customers are listed by their phone number, not by their name. */
    customersByNumber: true,
    /** An order says of each kind of medicine what it waits for. */
    drugSteps: true,
    /** An order lists what was taken off its price. */
    orderDiscounts: true,
    /** The merchant can greet whoever has paid. */
    paidAdvert: true,
    /** Medicine that the authorities watch has its own words. */
    controlledDrugs: true,
    /** Posts of the community can belong to several topics. */
    severalTopics: true,
    /** Posts of the community can be asked for by their ids. */
    pickedPosts: true,
    /** The page of live rooms can have a picture behind it. */
    livePagePicture: true,
    /** Links that bring a red envelope name who shared it in short, too. */
    bagsByUserId: true,
    /** Some prices, buttons and notes read differently. */
    earlierWords: false,
    openUserCenter: false,
    runningClock: false,
    /** What is bought for the shopper's company is summed up below its goods. */
    companySum: false,
    /** Who confirms an order can be greeted by an advert. */
    orderAdvert: false,
    /** Pages can hold picked goods in group buying. */
    groupBuyingWidget: false,
    countsDeletions: false,
    /** Addresses have a postcode. */
    postcodes: false,
    /** Each kind of coupon has a colour of its own. */
    couponColours: false,
    walletUnit: false,
    /** Quantity boxes have small square buttons. */
    smallStepper: false,
    inquiryRecord: false,
  },
  '1.4.3': {
    /** A page of goods fills whole rows, two or three in each. */
    wholeRows: true,
    /** Testers have three pages at hand. */
    testPages: true,
    /** Whatever a guest taps in the user centre asks for a login first. */
    guardedUserCenter: true,
    /** The goods below the cart are “recommended”, not what the shopper “may like”. */
    moreBelowCart: true,
    /** A video in sight plays by itself. */
    videoAutoplay: true,
    /** Agents choose among several invitation cards; before, there was one. */
    invitationCards: true,
    /** What came into the earnings and left them has descriptions. */
    describedEarnings: true,
  },
  '1.4.4': {
    /** Earnings can be passed on to somebody else. */
    giveEarnings: true,
    walletUnit: true,
    /** Withdrawals are counted in the tenant's own unit. */
    withdrawalUnit: true,
    /** Notes of others who buy the goods run over their picture. */
    goodsNotes: true,
    /** Shoppers can part from the promoter that brought them. */
    leavePromoter: true,
    /** Testers find the push client id and a check for updates beside the gateways. */
    testerTools: true,
    /** A page shared from its menu shares itself when it can stand alone. */
    shareCurrentPage: true,
    /** Several tenants' apps carry a message centre. */
    messageCentre: true,
    /** Choosing a merchant's page in a tab brings its start to the top of the screen. */
    risingTabs: true,
    /** Search bars have room for a whole finger. */
    tallSearchBar: true,
    /** The gateway hears that a payment with a texted code is being put together, and the form for the code has words of its own. */
    payFormScene: true,
    /** Agents filter and sort their orders and customers, and see how long customers stay theirs. */
    agentFilters: true,
    /** Merchants may keep the postage of an order that is given back. */
    keptPostage: true,
    trialCode: false,
    testPages: false,
    moreBelowCart: false,
  },
} satisfies Partial<Record<TemplateVersion, Record<string, boolean>>>

type Changes = typeof CHANGES
export type Feature = { [Version in keyof Changes]: keyof Changes[Version] }[keyof Changes]

/** Whether the template that this build was made from has a feature. */
export function has(feature: Feature): boolean {
  const changes: Partial<Record<TemplateVersion, Partial<Record<Feature, boolean>>>> = CHANGES
  const told = TEMPLATE_VERSIONS.map(version => changes[version]?.[feature])
  const own = TEMPLATE_VERSIONS.indexOf(tenant.profile.SOURCE_VERSION)
  // What a later version drops has been there from the start.
  return told.slice(0, own + 1).findLast(is => is !== undefined) ?? !told.find(is => is !== undefined)
}
