export { CASHIER_PAY_TYPE, sendPaySms } from './api'
export { scannedPage } from './offline/scanned'
