import { watch, type Ref } from 'vue'
import { showStart } from '@/kit/near'
import { usePagedList, type PageAnswer } from '@/lib/paging'
import { keepFresh } from '@/navigation'

/** A list that follows what the shopper asks for in the bars above it. Every answer is read from the start of the page. */
export function useFilteredList<Item>(
  question: object,
  fetchPage: (page: number, pageSize: number) => Promise<PageAnswer<Item>>,
  page: Readonly<Ref<HTMLElement | null>>,
  key: keyof Item,
) {
  const list = usePagedList(fetchPage, 20, key)
  watch(question, () => {
    showStart(page.value!)
    void list.restart()
  })
  keepFresh(list.refresh)
  return list
}
