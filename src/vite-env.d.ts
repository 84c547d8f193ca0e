/// <reference types="vite/client" />

/** The version of this tenant's app; that of package.json where there is none for phones. */
declare const __APP_VERSION__: string

/** Whether this build is a demo shop's, which plays for outside services where the phone hasn't them. */
declare const __STAND_INS__: boolean

declare module 'virtual:icons' {
  const drawings: [name: string, drawing: string][]
  export default drawings
}
