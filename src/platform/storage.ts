import { parseJson } from '@/lib/json'
import { tenant } from '@/tenant/profile'

/** The name of an entry that belongs to this tenant's app alone. */
export const appKey = (name: string) => `${tenant.profile.PACK_APP_CODE}_${name}`

/** Some browsers keep the app from their store: the mere look at it throws. */
function open(find: () => Storage): Storage | undefined {
  try {
    return find()
  } catch {
    return undefined
  }
}

/** A key-value store. Values are what JSON can hold; where the phone refuses to write, they last until the app ends. */
function keep(disk?: Storage) {
  const memory = new Map<string, string>()

  const store = {
    get<T = string>(key: string): T | undefined {
      const text = memory.get(key) ?? disk?.getItem(key)
      if (text == null) return undefined
      try {
        return parseJson(text) as T
      } catch {
        return undefined
      }
    },

    set(key: string, value: unknown): void {
      const text = JSON.stringify(value ?? null)
      try {
        disk!.setItem(key, text)
        memory.delete(key)
      } catch {
        // The next start finds nothing there, not what was true before.
        store.remove(key)
        memory.set(key, text)
      }
    },

    remove(key: string): void {
      memory.delete(key)
      disk?.removeItem(key)
    },

    /** Forgets all but the entries named. */
    clear(kept: string[] = []): void {
      for (const key of [...memory.keys(), ...Object.keys(disk ?? {})]) if (!kept.includes(key)) store.remove(key)
    },
  }
  return store
}

/** What the phone keeps. */
export const storage = keep(open(() => localStorage))

/** What belongs to one tab of a browser. Not all of them keep it when they put a tab away and bring it back. */
export const tabStorage = keep(open(() => sessionStorage))
