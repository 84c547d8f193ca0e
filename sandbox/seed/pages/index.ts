/*
 * Gathers the finished page designs into two tables keyed by number, one for pages with a fixed
 * job and one for the other pages of the merchant. Importing it runs all the page modules, so
 * their designs are built at load time and shared by every reader.
 */
import { discover, stories, tea, wares } from './discover'
import home from './home'
import goodsShowcase from './goodsShowcase'
import pointShop from './pointShop'
import { bowlDraw, bowlOrder, coffeeClass, giftBoxDraw, kiln, partners, visit } from './reservations'
import { about, category, live, tasks, userCenter } from './service'
import springTea from './springTea'
import showcase from './showcase'

/**
 * `title` is kept apart from the title inside `json`, and the two may differ, as they do for the
 * home page.
 */
interface SeedPage { title: string, json: object, showFloatWindow?: boolean }

/** Pages with a fixed job, by its number. */
export const specialPages: Record<string, SeedPage> = {
  1: { title: '山野集', json: home },
  3: { title: '我的', json: userCenter },
  4: { title: '分类', json: category },
  5: { title: '关于山野集', json: about },
  6: { title: '直播专区', json: live },
  7: { title: '任务中心', json: tasks },
}

/**
 * Links made by `toMerchantPage` and the tabs of `pageTabs` use these numbers, so renumbering a
 * page means updating them as well. Integer keys are enumerated in ascending order, so 301 comes
 * before 900 whatever the order written here.
 */
export const pages: Record<string, SeedPage> = {
  900: { title: '组件一览', json: showcase },
  901: { title: '商品组件一览', json: goodsShowcase },
  301: { title: '发现', json: discover, showFloatWindow: true },
  302: { title: '喝杯茶', json: tea },
  303: { title: '好器物', json: wares },
  311: { title: '读山野', json: stories },
  401: { title: '春茶上新', json: springTea, showFloatWindow: true },
  402: { title: '积分商城', json: pointShop },
  403: { title: '预约到店', json: visit },
  404: { title: '手冲咖啡体验课', json: coffeeClass },
  405: { title: '四时礼盒 限量抽签', json: giftBoxDraw },
  406: { title: '成为合作茶舍', json: partners },
  407: { title: '柴烧开窑', json: kiln },
  408: { title: '预约盖碗', json: bowlOrder },
  409: { title: '盖碗抽签', json: bowlDraw },
}
