import type { Page } from '@playwright/test'
import { expect } from './shop'

export const agree = (page: Page) => page.locator('label', { hasText: '登录即代表阅读并同意' }).tap()

export async function logIn(page: Page, mobile = '13800138000') {
  await page.getByPlaceholder('请输入手机号码').fill(mobile)
  await page.getByRole('button', { name: '获取验证码' }).tap()
  await expect(page.getByRole('button', { name: '重新获取' })).toBeVisible()
  await page.getByPlaceholder('请输入有效验证码').fill('123456')
  await agree(page)
  await page.getByRole('button', { name: '登 录' }).tap()
}

export async function openAsMember(page: Page, path: string) {
  await page.goto('/#/pages/login/login')
  await logIn(page)
  await expect(page).toHaveURL(/#\/pages\/index\/index$/)
  await page.goto(`/#${path}`)
}
