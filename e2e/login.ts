/*
 * Gets a test to a page as a member, either through the login form or by writing a finished login
 * into storage. The form's steps expect the login page to be open already, in whatever way a test
 * came there.
 */
import type { Page } from '@playwright/test'
import { expect } from './shop'

export const agree = (page: Page) => page.locator('label', { hasText: '登录即代表阅读并同意' }).tap()

export async function logIn(page: Page, mobile = '13800138000') {
  await page.getByPlaceholder('请输入手机号码').fill(mobile)
  await page.getByRole('button', { name: '获取验证码' }).tap()
  // The button changes its name once a code has been asked for, which shows that the request went
  // through.
  await expect(page.getByRole('button', { name: '重新获取' })).toBeVisible()
  await page.getByPlaceholder('请输入有效验证码').fill('123456')
  await agree(page)
  await page.getByRole('button', { name: '登 录' }).tap()
}

export async function openAsMember(page: Page, path: string) {
  await page.goto('/#/pages/login/login')
  await logIn(page)
  // The login has to be complete before the next address is opened, or the navigation could break
  // it off.
  await expect(page).toHaveURL(/#\/pages\/index\/index$/)
  await page.goto(`/#${path}`)
}

/** Opens a page as somebody who has logged in before. */
export async function startAsMember(page: Page, path: string, { token, merchantId } = { token: 'login-of-86001', merchantId: '1086001' }) {
  await page.addInitScript(login => {
    for (const [name, value] of Object.entries(login)) localStorage.setItem(`1000011_KX_${name}`, JSON.stringify(value))
  }, { token, merchantId })
  await page.goto(`/#${path}`)
}
