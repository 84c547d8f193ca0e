export interface Area { code: string, name: string }

/** Names by code. The first two digits of a code are those of its province, the first four those of its city. */
export interface AreaList {
  province_list?: Record<string, string>
  city_list?: Record<string, string>
  county_list?: Record<string, string>
}

const LEVELS = ['province_list', 'city_list', 'county_list'] as const

/** Countries stand among the provinces. */
const isOverseaCode = (code: string) => code.startsWith('9')

/**
 * The wheels that show an area, each with its areas and the chosen one among them. A placeholder is a level's name
 * for "none yet"; without any, no code means the first county.
 */
export function areaWheels(list: AreaList, wanted: string, placeholders: string[] = []) {
  function wheel(level: number, code: string) {
    const above = code.slice(0, 2 * level)
    const areas = level && !above ? [] : Object.entries(list[LEVELS[level]!] ?? {})
      .filter(([own]) => own.startsWith(above))
      .map(([code, name]): Area => ({ code, name }))
    const placeholder = placeholders[level]
    if (areas.length && placeholder) areas.unshift({ code: above && `${above}00`, name: placeholder })
    const own = code.slice(0, !level && isOverseaCode(code) ? 1 : 2 * level + 2)
    return { areas, chosen: Math.max(0, areas.findIndex(area => area.code.startsWith(own))) }
  }

  const code = wanted || (placeholders.length ? '000000' : Object.keys(list.county_list ?? {})[0] ?? '')
  const cities = wheel(1, code)
  const isWholeProvince = code.slice(2, 4) === '00' && !isOverseaCode(code)
  return [wheel(0, code), cities, wheel(2, isWholeProvince && cities.areas[0]?.code || code)]
}

const isWithin = (inner: Area | undefined, outer: Area | undefined, digits: number) =>
  !!inner && !!outer && inner.code.slice(0, digits) === outer.code.slice(0, digits)

/** The code meant by what lies under the bar after a wheel has turned, when the wheels after it still show the old areas. */
export function areaCode([province, city, county]: (Area | undefined)[]): string {
  if (!isWithin(city, province, 2)) return province?.code ?? ''
  return (isWithin(county, city, 4) ? county : city)!.code
}

/** A choice in short; abroad, the second wheel names the country and the third its province. */
export function getArea(areas: Area[]) {
  const code = areas.findLast(area => area.code)?.code ?? ''
  const [first = '', second = '', third = ''] = areas.map(({ name }) => name)
  return isOverseaCode(code)
    ? { code, country: second, province: third, city: '', county: '' }
    : { code, country: '', province: first, city: second, county: third }
}
