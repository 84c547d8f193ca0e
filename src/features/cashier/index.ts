export { CASHIER_PAY_TYPE, getCashierSmsCodeAction } from './api'
export { scannedPage } from './offline/scanned'
