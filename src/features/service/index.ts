export { launchServer } from './launchServer'
