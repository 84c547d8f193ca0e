import { ref } from 'vue'
import { useLoaded } from '@/lib/loaded'
import { mobileDigits } from '@/lib/validate'
import { toast } from '@/platform/toast'

/** Looks somebody up by their mobile number. The last search counts: what another one finds says nothing about it. */
export function usePersonSearch<Person>(find: (mobile: string) => Promise<Person | undefined>) {
  const mobile = ref('')
  const found = useLoaded(async () => mobile.value ? { person: await find(mobile.value) } : undefined)

  function search(keyword: string) {
    const number = mobileDigits(keyword)
    if (!number) return toast('请输入手机号')
    mobile.value = number
    found.change(() => undefined)
    void found.load()
  }
  return { mobile, found, search }
}
