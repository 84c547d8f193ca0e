import { ref } from 'vue'
import { useBusy } from '@/lib/busy'
import { useLoaded } from '@/lib/loaded'
import { pause } from '@/lib/pause'
import { keepFresh } from '@/navigation'
import { apiPointTaskList } from './api'
import { doTask, type TaskRow } from './tasks'

/** The gateway counts a completion a moment after it has taken it. */
const COUNTING = 300

/** The shopper's tasks. What a tap on one earns also shows elsewhere: `afterEarning` brings that up to date. */
export function useTasks(afterEarning: () => unknown) {
  const tasks = useLoaded(async () => (await apiPointTaskList()).list ?? [])
  // Tasks are done on other pages.
  keepFresh(tasks.load)

  const doing = ref('')
  const { run } = useBusy()

  const act = (task: TaskRow) => run(async () => {
    doing.value = task.key
    try {
      if (!await doTask(task)) return
      void afterEarning()
      await pause(COUNTING)
      await tasks.load()
    } finally {
      doing.value = ''
    }
  })

  return { tasks, doing, act }
}
