import type { Endpoints } from '../protocol'
import { agreements } from '../seed/agreements'

/** What the tenant tells everybody. */
export default {
  'GET /api/content/agreement': () => ({ agreement: agreements }),
  'POST /api/login/h5DownLoadConfig': ({ data }) => ({ logoImg: `/static/logo/${data.oemId}.png` }),
  'POST /thirdapi/cvr/agreementTime': () => {},
} satisfies Endpoints
