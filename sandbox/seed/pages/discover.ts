import { design, title, toMerchantPage } from './design'

export default design({ title: '发现山野', bgColor: '#ffffff' }, [
  title('跟着节气吃', toMerchantPage(401), { type: 2 }),
])
