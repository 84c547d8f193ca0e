import { design } from './design'

/** Where points are spent. */
export default design({ title: '积分商城', bgColor: '#f5f6f8' }, [
  { name: 'myPoint' },
  {
    name: 'pointGoodsList',
    values: {
      goodsConfig: { data: 2, group: { id: 9 }, type: 2, pagePadding: 8, containerPadding: 4 },
      pointGrading: [[0, 500], [500, 1000], [1000, '']].map(([val1, val2]) => ({ values: { val1, val2 } })),
    },
  },
])
