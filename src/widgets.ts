import type { WidgetTable } from './builder/registry'
import Banner from './builder/widgets/Banner.vue'
import Blank from './builder/widgets/Blank.vue'
import ContentTitle from './builder/widgets/ContentTitle.vue'
import ImageNav from './builder/widgets/ImageNav.vue'
import SearchBar from './builder/widgets/SearchBar.vue'
import SpaceLine from './builder/widgets/SpaceLine.vue'
import { byFile } from './byFile'
import TypeNav from './features/catalogue/widgets/TypeNav.vue'
import { has } from './tenant/template'

/**
 * Every widget that a merchant's page can hold. Those of first screens come with the app, the others when they are met. What
 * stands on later pages is named by its file, as those are, which keeps the app itself small.
 */
export const widgets: WidgetTable = {
  contentTitle: { component: ContentTitle },
  imageNav: { component: ImageNav, lazy: true, on: ['tab', 'byId', 'live', 'tasks'] },
  banner: { component: Banner, lazy: true },
  searchBar: { component: SearchBar },
  blank: { component: Blank },
  spaceLine: { component: SpaceLine },
  container: { component: () => import('./builder/widgets/ContainerBox.vue') },
  pageTab: { component: () => import('./builder/widgets/PageTab.vue') },
  goods: { component: () => import('./features/catalogue/widgets/GoodsDisplay.vue'), lazy: true },
  typeNav: { component: TypeNav },
  coupon: { component: () => import('./features/coupons/widgets/CouponOffers.vue'), height: 136, lazy: true },
  goodsTab: { component: () => import('./features/catalogue/widgets/GoodsTab.vue'), lazy: true },
  ctegory: { component: byFile('features/catalogue/widgets/Categories') },
  pointGoodsList: { component: byFile('features/catalogue/widgets/PointGoods') },
  spellGroup: { component: byFile('features/catalogue/widgets/GroupBuying'), needs: 'groupBuyingWidget' },
  income: { component: () => import('./features/catalogue/widgets/Income.vue') },
  storeHome: { component: () => import('./features/catalogue/widgets/StoreHome.vue'), lazy: true },
  matchingTemp: { component: () => import('./features/catalogue/widgets/MatchingTemp.vue'), lazy: true, needs: 'laterWidgets' },
  appointmentSale: { component: () => import('./features/catalogue/widgets/AppointmentSale.vue'), height: 960, lazy: true, needs: 'laterWidgets' },
  actCountdown: { component: () => import('./features/catalogue/widgets/ActCountdown.vue'), height: 420, lazy: true, needs: 'laterWidgets' },
  themeGoods: { component: () => import('./features/catalogue/widgets/ThemeGoods.vue'), lazy: true, needs: 'laterWidgets' },
  userTop: { component: byFile('features/membership/widgets/UserTop'), height: 280 },
  userPanel: { component: byFile('features/membership/widgets/UserPanel'), height: 170 },
  orderBar: { component: byFile('features/membership/widgets/OrderBar'), height: 248 },
  menu: { component: byFile('features/membership/widgets/UserMenu'), height: 660 },
  memberCard: { component: byFile('features/membership/widgets/MemberCard'), height: 192 },
  myPoint: { component: byFile('features/membership/widgets/MyPoint') },
  signIn: { component: byFile('features/membership/widgets/SignIn'), height: 474 },
  taskList: { component: byFile('features/membership/widgets/TaskList'), on: ['tasks'] },
  reservationForm: { component: byFile('features/reservation/widgets/ReservationForm'), on: has('decoratePages') ? ['byId'] : undefined },
  reservationForm2: { component: byFile('features/reservation/widgets/ReservationForm'), on: has('decoratePages') ? ['byId'] : undefined },
  article: { component: () => import('./features/articles/widgets/ArticleList.vue'), lazy: true },
  application: { component: () => import('./builder/widgets/AppAbout.vue') },
  elevatorTab: { component: () => import('./builder/widgets/ElevatorTab.vue'), height: 88, above: true, needs: 'laterWidgets' },
  bbsInfo: { component: byFile('features/community/widgets/CommunityFigures'), height: 162 },
  bbsContList: { component: () => import('./features/community/widgets/PostList.vue'), lazy: true, needs: 'laterWidgets' },
  liveList: { component: byFile('features/community/widgets/LiveRooms'), on: ['live'] },
  signVideo: { component: () => import('./builder/widgets/SingleVideo.vue'), lazy: true, needs: 'laterWidgets' },
  floatIcon: { component: () => import('./builder/widgets/FloatIcon.vue'), needs: 'laterWidgets' },
}
