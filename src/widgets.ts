import type { WidgetTable } from './builder/registry'
import Banner from './builder/widgets/Banner.vue'
import Blank from './builder/widgets/Blank.vue'
import ContentTitle from './builder/widgets/ContentTitle.vue'
import ImageNav from './builder/widgets/ImageNav.vue'
import SearchBar from './builder/widgets/SearchBar.vue'
import SpaceLine from './builder/widgets/SpaceLine.vue'
import TypeNav from './features/catalogue/widgets/TypeNav.vue'
import { has } from './tenant/template'

/** Every widget that a merchant's page can hold. Those of first screens come with the app, the others when they are met. */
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
  ctegory: { component: () => import('./features/catalogue/widgets/Categories.vue') },
  pointGoodsList: { component: () => import('./features/catalogue/widgets/PointGoods.vue') },
  spellGroup: { component: () => import('./features/catalogue/widgets/GroupBuying.vue'), needs: 'groupBuyingWidget' },
  income: { component: () => import('./features/catalogue/widgets/Income.vue') },
  storeHome: { component: () => import('./features/catalogue/widgets/StoreHome.vue'), lazy: true },
  matchingTemp: { component: () => import('./features/catalogue/widgets/MatchingTemp.vue'), lazy: true, needs: 'laterWidgets' },
  appointmentSale: { component: () => import('./features/catalogue/widgets/AppointmentSale.vue'), height: 960, lazy: true, needs: 'laterWidgets' },
  actCountdown: { component: () => import('./features/catalogue/widgets/ActCountdown.vue'), height: 420, lazy: true, needs: 'laterWidgets' },
  themeGoods: { component: () => import('./features/catalogue/widgets/ThemeGoods.vue'), lazy: true, needs: 'laterWidgets' },
  userTop: { component: () => import('./features/membership/widgets/UserTop.vue'), height: 280 },
  userPanel: { component: () => import('./features/membership/widgets/UserPanel.vue'), height: 170 },
  orderBar: { component: () => import('./features/membership/widgets/OrderBar.vue'), height: 248 },
  menu: { component: () => import('./features/membership/widgets/UserMenu.vue'), height: 660 },
  memberCard: { component: () => import('./features/membership/widgets/MemberCard.vue'), height: 192 },
  myPoint: { component: () => import('./features/membership/widgets/MyPoint.vue') },
  signIn: { component: () => import('./features/membership/widgets/SignIn.vue'), height: 474 },
  taskList: { component: () => import('./features/membership/widgets/TaskList.vue'), on: ['tasks'] },
  reservationForm: { component: () => import('./features/reservation/widgets/ReservationForm.vue'), on: has('decoratePages') ? ['byId'] : undefined },
  reservationForm2: { component: () => import('./features/reservation/widgets/ReservationForm.vue'), on: has('decoratePages') ? ['byId'] : undefined },
  article: { component: () => import('./features/articles/widgets/ArticleList.vue'), lazy: true },
  application: { component: () => import('./builder/widgets/AppAbout.vue') },
  elevatorTab: { component: () => import('./builder/widgets/ElevatorTab.vue'), height: 88, above: true, needs: 'laterWidgets' },
  bbsInfo: { component: () => import('./features/community/widgets/CommunityFigures.vue'), height: 162 },
  bbsContList: { component: () => import('./features/community/widgets/PostList.vue'), lazy: true, needs: 'laterWidgets' },
  liveList: { component: () => import('./features/community/widgets/LiveRooms.vue'), on: ['live'] },
  signVideo: { component: () => import('./builder/widgets/SingleVideo.vue'), lazy: true, needs: 'laterWidgets' },
  floatIcon: { component: () => import('./builder/widgets/FloatIcon.vue'), needs: 'laterWidgets' },
}
