/** Two levels of categories; the hundreds of a child's id name its parent. */
export const categories = [
  { id: 1, name: '鲜果时蔬', childList: [{ id: 101, name: '当季水果' }, { id: 102, name: '莓果樱桃' }, { id: 103, name: '蔬菜禽蛋' }] },
  { id: 2, name: '茶与咖啡', childList: [{ id: 201, name: '绿茶白茶' }, { id: 202, name: '红茶普洱' }, { id: 203, name: '咖啡' }] },
  { id: 3, name: '粮油干货', childList: [{ id: 301, name: '米面杂粮' }, { id: 302, name: '油与调味' }, { id: 303, name: '蜂蜜山珍' }] },
  { id: 4, name: '零食糕点', childList: [{ id: 401, name: '坚果果干' }, { id: 402, name: '糕点甜食' }] },
  { id: 5, name: '乳品饮料', childList: [{ id: 501, name: '牛奶酸奶' }, { id: 502, name: '果汁酒水' }] },
  { id: 6, name: '厨房器皿', childList: [{ id: 601, name: '杯壶茶具' }, { id: 602, name: '餐具锅具' }] },
  { id: 7, name: '居家生活', childList: [{ id: 701, name: '布艺床品' }, { id: 702, name: '香氛花植' }] },
  { id: 8, name: '个人洗护', childList: [{ id: 801, name: '护肤护手' }, { id: 802, name: '清洁纸品' }] },
]

/**
 * Ids follow from the order: 山野集 is 1 and 沐禾 is 7. A new brand belongs at the end, since one put
 * in between would shift the ids of those after it. Goods carry the brand's name, not its id, so a
 * name has to be spelled the same in both places.
 */
export const brands = ['山野集', '云起茶舍', '谷雨粮仓', '青坡牧场', '白舟器物', '木下居', '沐禾'].map((brandName, index) => ({ brandId: index + 1, brandName }))
