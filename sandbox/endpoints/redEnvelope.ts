/*
 * Serves the red envelopes of the called shop. One helper finds the envelope by its numeric id or
 * refuses, and the envelope itself then works out state, opening, detail and log.
 */
import { caller, type Call, type Endpoints } from '../call'
import { Refusal } from '../protocol'

function envelope({ shop, params }: Call) {
  const found = shop.redEnvelopes.find(({ id }) => id === Number(params.id))
  if (!found) throw new Refusal('100001', '红包不存在')
  return found
}

export default {
  'GET /api/market/redEnvelope/getRedEnvelopeResult/{id}': call => {
    const member = call.shop.members.byToken(call.headers.token)
    // Without a member for the token the answer is result 1, and the envelope is not even looked
    // up.
    return { data: member ? envelope(call).stateFor(member) : { result: 1 } }
  },
  'PUT /api/market/redEnvelope/open/{id}': call => ({ data: envelope(call).open(caller(call)) }),
  'GET /api/market/redEnvelope/detail/{id}': call => ({ redEnvelope: caller(call) && envelope(call).detail }),
  'GET /api/market/redEnvelope/log/{id}': call => ({ result: envelope(call).log }),
  'GET /api/market/redEnvelope/forward/{id}': () => {},
} satisfies Endpoints
