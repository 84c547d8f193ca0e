export { callService, launchServer } from './launchServer'
