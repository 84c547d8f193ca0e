import { blank, container, design, title, toMerchantPage } from './design'

export default design({ title: '山野集 · 好东西来自山里', bgColor: '#f5f5f4', shareDesc: '茶、菌子、蜂蜜和手作，从产地直接到家' }, [
  title('今日鲜到', toMerchantPage(401), { type: 2 }),
  container([title('山里的早晨', toMerchantPage(401), { type: 3 })]),
  blank(12),
])
