import { createApp, type Component } from 'vue'
import PushBanner from './PushBanner.vue'
import Choice from './Choice.vue'

/** Shows a component over the app until it answers. */
const show = <Answer>(component: Component, props: object) => new Promise<Answer>(resolve => {
  const place = document.body.appendChild(document.createElement('div'))
  const shown = createApp(component, {
    ...props,
    onAnswer(answer: Answer) {
      shown.unmount()
      place.remove()
      resolve(answer)
    },
  })
  shown.mount(place)
})

/** A sheet with the answers that an outside service could give; resolves with the one tapped. */
export const ask = (title: string, detail: string, answers: string[]) => show<string>(Choice, { title, detail, answers })

/** A message as the phone's system shows it; resolves with whether it was tapped. */
export const showBanner = (title: string, text: string) => show<boolean>(PushBanner, { title, text })
