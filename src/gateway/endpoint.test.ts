import { expect, test } from 'vitest'
import { resolveEndpoint } from './endpoint'

test('values stay within their segment of the path', () => {
  const path = (id: string | number) => resolveEndpoint('GET /api/goods/{id}/comments', { id }).path
  expect(path(12)).toBe('/api/goods/12/comments')
  expect(path('12,15')).toBe('/api/goods/12,15/comments')
  expect(path('a/b?c#d')).toBe('/api/goods/a%2Fb%3Fc%23d/comments')
  expect(() => path('..')).toThrow()
  expect(() => path('.')).toThrow()
  expect(() => resolveEndpoint('GET /api/goods/{id}', {})).toThrow()
})
