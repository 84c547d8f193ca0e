/**
 * Lists the shops of the demo with their place, hours and phones, each built from positional
 * values by `store`. The area is split into province, city and region, and a mobile number that is
 * left out becomes an empty string. The same three pictures serve all stores, rotated by id so
 * that neighbours start differently: store 1 shows 2, 3, 1 and store 2 shows 3, 1, 2.
 */
const store = (id: number, saleroomName: string, area: [string, string, string], address: string, longitude: number, latitude: number, businessTime: string, linkPhone: string, linkMobile = '') => {
  const [provinceName, cityName, regionName] = area
  return {
    id, saleroomName, provinceName, cityName, regionName, address, longitude, latitude, businessTime, linkPhone, linkMobile,
    imgList: [0, 1, 2].map(step => ({ url: `/static/store/${(id + step) % 3 + 1}.webp` })),
  }
}

export const stores = [
  store(1, '山野集·杭州满觉陇店', ['浙江省', '杭州市', '西湖区'], '满觉陇路 128 号', 120.1357, 30.2169, '周一至周日 10:00–21:30', '0571-88001234', '13800138000'),
  store(2, '山野集·杭州天目里店', ['浙江省', '杭州市', '西湖区'], '天目山路 398 号 6 幢 102', 120.1093, 30.2716, '周一至周日 10:00–22:00', '0571-88005678'),
  store(3, '山野集·上海安福路店', ['上海市', '上海市', '徐汇区'], '安福路 201 弄 3 号', 121.4437, 31.2152, '周一至周日 10:30–22:00', '021-54001234', '13900139000'),
  store(4, '山野集·苏州平江路店', ['江苏省', '苏州市', '姑苏区'], '平江路 86 号', 120.6335, 31.3162, '周一至周日 9:30–21:00', '0512-67001234'),
  store(5, '山野集·成都玉林店', ['四川省', '成都市', '武侯区'], '玉林西路 17 号附 4 号', 104.0573, 30.6296, '周二至周日 11:00–22:00', '', '13700137000'),
  store(6, '山野集·福州三坊七巷店', ['福建省', '福州市', '鼓楼区'], '南后街 52 号', 119.2966, 26.0864, '周一至周日 9:30–22:30', '0591-87001234'),
]
