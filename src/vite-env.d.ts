/// <reference types="vite/client" />

/** The version in package.json. */
declare const __APP_VERSION__: string
