/*
 * Runs a small list of areas through the three helpers: from a code to the wheels, from the wheels
 * back to a code, and on to the short form. The expected names are those under the bar of each
 * wheel.
 */
import { expect, test } from 'vitest'
import { areaCode, areaWheels, getArea, type AreaList } from './area'

const LIST: AreaList = {
  province_list: { 110000: '北京市', 330000: '浙江省', 900000: '海外' },
  city_list: { 110100: '北京市区', 330100: '杭州市', 330200: '宁波市', 910100: '日本' },
  county_list: { 110101: '东城区', 330106: '西湖区', 330110: '余杭区', 330203: '海曙区', 910101: '东京' },
}
const HINTS = ['选省', '选市', '选区']

/**
 * An empty wheel still has `chosen` 0, which gives undefined here.
 */
const under = (code: string, placeholders?: string[]) => areaWheels(LIST, code, placeholders).map(({ areas, chosen }) => areas[chosen])
const names = (code: string, placeholders?: string[]) => under(code, placeholders).map(area => area?.name)

// With placeholders, "330000" stops at the city hint, whose code "3300" no county starts with;
// without them it goes on to the first city, 330100, and its first county.
test.each([
  ['nothing chosen: the first county', '', undefined, ['北京市', '北京市区', '东城区']],
  ['nothing chosen, with placeholders', '', HINTS, ['选省', undefined, undefined]],
  ['a county', '330110', undefined, ['浙江省', '杭州市', '余杭区']],
  ['a city', '330200', undefined, ['浙江省', '宁波市', '海曙区']],
  ['a province', '330000', undefined, ['浙江省', '杭州市', '西湖区']],
  ['a province, with placeholders', '330000', HINTS, ['浙江省', '选市', undefined]],
  ['a city, with placeholders', '330200', HINTS, ['浙江省', '宁波市', '选区']],
  ['abroad', '910101', undefined, ['海外', '日本', '东京']],
])('%s', (_, code, placeholders, expected) => {
  expect(names(code, placeholders)).toEqual(expected)
})

test('what lies below a turned wheel starts anew', () => {
  const [beijing, , dongcheng] = under('110101')
  const [zhejiang, hangzhou, xihu] = under('330106')
  // 110100 isn't within 33, so only the province counts. Below, 330106 isn't within 3302, which
  // leaves the city.
  expect(areaCode([zhejiang, under('110101')[1], dongcheng])).toBe('330000')
  expect(areaCode([zhejiang, under('330200')[1], xihu])).toBe('330200')
  expect(areaCode([zhejiang, hangzhou, xihu])).toBe('330106')
  expect(areaCode([beijing])).toBe('110000')
})

test('a choice is told in short', () => {
  expect(getArea(under('330110') as never)).toEqual({ code: '330110', country: '', province: '浙江省', city: '杭州市', county: '余杭区' })
  // The leading 9 moves each name: the second wheel becomes the country, the third the province.
  expect(getArea(under('910101') as never)).toEqual({ code: '910101', country: '日本', province: '东京', city: '', county: '' })
  expect(getArea([{ code: '', name: '选省' }, { code: '', name: '' }])).toEqual({ code: '', country: '', province: '选省', city: '', county: '' })
})
