import type { Here } from '@/kit/here'
import { useLoaded } from '@/lib/loaded'
import { keepFresh } from '@/navigation'
import { counted, onNewDay, signInForTask } from './signIn'
import { fetchTasks, isSignIn, PLACES, type Task } from './tasks'

/** The shopper's tasks. What signing in earns also shows elsewhere: `afterEarning` brings that up to date. */
export function useTasks(here: Here, afterEarning: () => unknown) {
  const tasks = useLoaded(fetchTasks)
  // Tasks are done on other pages.
  keepFresh(tasks.load)
  onNewDay(tasks.load)

  const signIn = ({ key }: Task) => here.run(async () => {
    await signInForTask(here, key)
    void afterEarning()
    await counted()
    await tasks.load()
  })

  return { tasks, act: (task: Task) => isSignIn(task) ? signIn(task) : PLACES[task.key]?.() }
}
