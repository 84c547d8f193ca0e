export { CASHIER_PAY_TYPE, getCashierSmsCodeAction } from './api'
