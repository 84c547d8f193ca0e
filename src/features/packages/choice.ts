import { computed, ref, watch, type Ref } from 'vue'
import { sum } from '@/lib/sum'
import type { PreviewLine } from '@/store/previewOrder'
import { has } from '@/tenant/template'
import type { PackageGoods, PackageRecord, PackageSku } from './api'

/** Goods of a package, as the shopper has chosen them. */
export interface Choice extends PackageGoods {
  isChosen: boolean
  /** They belong to the package and can't be left out. */
  isFixed: boolean
  sku?: PackageSku
}

/** What the shopper takes of a package, and what it comes to. */
export function usePackageChoice(record: Ref<PackageRecord | undefined>) {
  const choices = ref<Choice[]>([])
  const least = computed(() => record.value?.buyLimit ?? 0)

  const withSku = ({ price }: PackageGoods, sku: PackageSku) => ({ sku, price: sku.sellPriceOld ?? price, actPrice: sku.sellPrice })

  /** Shows the goods of a package. What the shopper has chosen of them stays when they come anew. */
  function start({ actProdList, mainProdId }: PackageRecord) {
    const isWhole = has('wholePackages') && least.value >= actProdList.length
    choices.value = actProdList.map(goods => {
      const isFixed = isWhole || goods.prodId === mainProdId
      const [only, ...others] = goods.skuList
      const before = choices.value.find(({ prodId }) => prodId === goods.prodId)
      const sku = before?.sku ?? (isFixed && !others.length && only && only.stock > 0 ? only : undefined)
      return { ...goods, isFixed, isChosen: isFixed || !!before?.isChosen, ...sku && withSku(goods, sku) }
    })
  }
  watch(record, answer => { if (answer) start(answer) }, { immediate: true })

  function takeSku(sku: PackageSku) {
    const choice = choices.value.find(({ prodId }) => prodId === sku.prodId)
    if (choice) Object.assign(choice, withSku(choice, sku))
  }

  const chosen = computed(() => choices.value.filter(({ isChosen }) => isChosen))
  const total = computed(() => sum(chosen.value, ({ actPrice }) => actPrice))
  const saving = computed(() => sum(chosen.value, ({ price, actPrice }) => price - actPrice))
  /** Something is chosen, but not what exactly. */
  const isOpen = computed(() => chosen.value.some(({ sku }) => !sku))
  const isEnough = computed(() => chosen.value.filter(({ sku }) => sku).length >= least.value)

  const lines = computed(() => chosen.value.flatMap(({ prodId, actId, sku }): PreviewLine[] => sku ? [{
    prodId, skuId: sku.id, num: 1, actList: [{ actId, actType: sku.actType ?? 0 }], activeType: sku.actType,
    deliverySet: 1, isIntraCityDelivery: 0, isSelfPick: 1,
  }] : []))

  return { choices, least, takeSku, total, saving, isOpen, isEnough, lines }
}
