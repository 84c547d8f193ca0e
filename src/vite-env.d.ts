/// <reference types="vite/client" />

/** The version in package.json. */
declare const __APP_VERSION__: string

declare module 'virtual:icons' {
  const drawings: [name: string, drawing: string][]
  export default drawings
}
