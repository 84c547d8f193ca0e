/*
 * Describes the floating buttons and where the service button leads.
 */
import { toPage } from './design'

/**
 * The key `service` under `float` repeats the id in `cList`, so rename both together.
 */
export const floatWindow = {
  values: {
    main: true,
    mData: {},
    cList: [
      { id: 'top', func: 'backTop', enable: true, alone: true },
      { id: 'earn', func: 'distribution', enable: true },
      { id: 'service', img: '/static/green/common/service.png' },
    ],
    include: { fixed: ['home', 'goodsList'] },
  },
  linkComponent: { float: { service: toPage('/pages/service/index') } },
}
