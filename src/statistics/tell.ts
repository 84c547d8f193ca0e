import { API_CODE, send, type Call, type Road } from '@/gateway'
import type { Held } from '@/lib/shape'
import { toast } from '@/platform/toast'
import { tenant } from '@/tenant/profile'

/** Tenants without statistics name no address. */
const host = tenant.profile.STATISTICS_API_HOST

const STATISTICS_ROAD: Road = {
  stamp: () => 'markingTime',
  timeout: 30_000,
  firstBadStatus: Infinity,
  noAnswer: '',
  loginDelay: 0,
  unreported: true,
}

/**
 * Tells the tenant's statistics host something, where the tenant has one. Resolves with the answer, if there is one;
 * the shopper is not troubled with failures.
 */
export async function tell<Shape extends object>(
  endpoint: Call['endpoint'], data: object, { holds, body }: { holds?: Shape, body?: Call['body'] } = {},
): Promise<Held<Shape> | undefined> {
  if (!host.startsWith('http')) return
  // What that host thinks of a login is no reason to end it.
  const outcome = await send({ endpoint, data, body, holds, baseUrl: host, keepLogin: true }, STATISTICS_ROAD)
  if (outcome.ok) return outcome.body
  if (outcome.code === API_CODE.levelLimit) toast(outcome.message)
}
