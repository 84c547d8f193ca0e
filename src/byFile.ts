/** What loads a page, or a widget that first pages don't hold, by its file in `screens.ts`. */
export const byFile = (file: string) => () => import('./screens').then(({ loadFile }) => loadFile(file))
