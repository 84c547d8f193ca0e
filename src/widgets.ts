import type { WidgetTable } from './builder/registry'
import ContainerBox from './builder/widgets/ContainerBox.vue'
import ContentTitle from './builder/widgets/ContentTitle.vue'

/** Every widget that a merchant's page can hold. Those of first screens come with the app, the others when they are met. */
export const widgets: WidgetTable = {
  contentTitle: { component: ContentTitle },
  container: { component: ContainerBox },
}
