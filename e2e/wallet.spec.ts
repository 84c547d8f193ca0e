/*
 * Follows a member's money through withdrawals, transfers, recharges and exchange codes, and the
 * accounts that it goes to. `shop.trouble` makes the gateway answer badly or late, `loseAnswer`
 * lets it do the work but drops the reply, and `holdBack` keeps the request itself from reaching
 * it. Each of these has to be in place before the tap or page load that sends the request. Where a
 * screen can't know what happened, the tests read the member's record in `shop`, which counts in
 * cents.
 */
import { expect, holdBack, loseAnswer, test } from './shop'

test.use({ member: '86001' })

test('earnings are withdrawn once, and the record tells where they went', async ({ page, server: { shop } }) => {
  const member = shop.members.byId('86001')!
  await page.goto('/#/pages/wallet/walletIndex')
  await expect(page.getByText('58.6')).toBeVisible()
  await page.getByRole('button', { name: '提现', exact: true }).tap()
  const amount = page.getByPlaceholder('请输入提现金额')
  const submit = page.getByRole('button', { name: '确认提现' })
  // Waits until the bound account is shown, so that the tries below meet a loaded page.
  await expect(page.getByText('lin.xiaoman@shop.example')).toBeVisible()
  // Each amount fails for one reason: 0 is too little, 58.61 is one cent more than the 58.60 there
  // is, and 20 would do but has no way of payment chosen yet.
  for (const [typed, problem] of [['0', '输入金额要大于0哦！'], ['58.61', '提现金额不能大于余额'], ['20', '请选择提现方式']] as const) {
    await amount.fill(typed)
    await submit.tap()
    await expect(page.getByText(problem)).toBeVisible()
  }
  await page.getByText('银行卡', { exact: true }).tap()
  await submit.tap()
  await expect(page.getByRole('status').getByText('未绑定，立即绑定')).toBeVisible()

  await page.getByText('支付宝', { exact: true }).tap()
  // The delay keeps the first request open while the second click of the double click lands. An
  // immediate answer could change the page before that and hide a double submission.
  shop.trouble('POST /merchantAccount/app/merchantCashWithdrawApply', { delay: 300 })
  await submit.dblclick()
  await expect(page.getByText('提现申请成功')).toBeVisible()
  await expect(page.getByText('19.88元')).toBeVisible()
  // 5860 - 2000 = 3860. Had both clicks been booked, 1860 would be left.
  expect(member.earnings).toBe(3860)

  await page.getByRole('button', { name: '首页' }).tap()
  await expect(page.getByText('38.6', { exact: true })).toBeVisible()
  await page.getByRole('button', { name: '提现明细' }).tap()
  await page.getByText('处理中').tap()
  // The record shows the full amount asked for, not the 19.88 that is paid out.
  await expect(page.getByText('+20.00')).toBeVisible()
  await expect(page.getByText('lin.xiaoman@shop.example')).toBeVisible()
})

test('nobody is told that they have nothing while their balance is unknown', async ({ page, server: { shop } }) => {
  // Given without a count, so the failure lasts until the empty trouble further down takes its
  // place.
  shop.trouble('POST /merchantAccount/app/getMerchantAccountInf', { status: 500 })
  await page.goto('/#/pages/wallet/walletIndex')
  const retry = page.getByRole('button', { name: '重新加载' })
  await expect(retry).toBeVisible()
  // Dashes stand for a balance that isn't known. A 0 here would tell the member that their money
  // is gone.
  await expect(page.getByText('--', { exact: true })).toBeVisible()
  shop.trouble('POST /merchantAccount/app/getMerchantAccountInf', {})
  await retry.tap()
  await expect(page.getByText('58.6')).toBeVisible()
  await expect(retry).toBeHidden()
})

test('who wants to withdraw is told neither that they have too little nor that they must prove who they are, while nobody knows', async ({ page, server: { shop } }) => {
  const calls = ['POST /merchantAccount/app/getMerchantAccountInf', 'GET /userCenter/api/userLoginInf']
  for (const call of calls) shop.trouble(call, { status: 500 })
  await page.goto('/#/pages/wallet/walletWithDraw')
  await page.getByPlaceholder('请输入提现金额').fill('20')
  await page.getByText('支付宝', { exact: true }).tap()
  await page.getByRole('button', { name: '确认提现' }).tap()
  // An app that took the unknown balance for 0 would complain here that 20 is more than the
  // balance.
  await expect(page.getByText('余额没有加载成功')).toBeVisible()
  await page.getByRole('button', { name: '支付宝账户' }).tap()
  await expect(page.getByText('会员信息没有加载成功')).toBeVisible()
  // Both calls work again from here on, and the next tap on the same button has to load what
  // failed before instead of repeating the old error.
  for (const call of calls) shop.trouble(call, {})
  await page.getByRole('button', { name: '支付宝账户' }).tap()
  await expect(page.getByRole('dialog')).toContainText('lin.xiaoman@shop.example')
})

test('after a withdrawal whose answer was lost the shopper is warned of a second one', async ({ page, server: { shop } }) => {
  await page.goto('/#/pages/wallet/walletWithDraw')
  await page.getByPlaceholder('请输入提现金额').fill('20')
  await page.getByText('支付宝', { exact: true }).tap()
  await loseAnswer(page, /merchantCashWithdrawApply/)
  const submit = page.getByRole('button', { name: '确认提现' })
  await submit.tap()
  await expect(page.getByText('网络请求错误')).toBeVisible()
  // The gateway has already booked the first withdrawal although the page reported an error. This
  // tap must therefore raise a question and send nothing; after cancelling, the earnings are 3860
  // and not 1860.
  await submit.tap()
  await page.getByRole('alertdialog').getByRole('button', { name: '取消' }).tap()
  expect(shop.members.byId('86001')!.earnings).toBe(3860)
})

test('a withdrawal that ends after its page was left is told of, and the next one asks first', async ({ page, server: { shop } }) => {
  // Starts from the wallet's first page, so it can run again after `goBack`. It fills in the form
  // but leaves the submitting to the test.
  const open = async () => {
    await page.getByRole('button', { name: '提现', exact: true }).tap()
    await page.getByPlaceholder('请输入提现金额').fill('20')
    await page.getByText('支付宝', { exact: true }).tap()
  }
  const submit = page.getByRole('button', { name: '确认提现' })
  await page.goto('/#/pages/wallet/walletIndex')
  await open()
  // The gateway hears nothing of the withdrawal until `bringAnswer` is called. The route stays in
  // place after that, but later requests pass at once because the promise is already settled.
  const bringAnswer = await holdBack(page, /merchantCashWithdrawApply/)
  await submit.tap()
  // The app changes pages behind the hash within one document, so leaving the page doesn't cancel
  // the request that is still held.
  await page.goBack()
  await open()
  bringAnswer()
  await expect(page.getByText('提现申请已提交')).toBeVisible()
  // The form was opened again while the request was held, when the balance was still 58.6. It has
  // to be brought up to date on the open page: 58.6 - 20 = 38.6.
  await expect(page.getByText('可提现余额38.6')).toBeVisible()
  await submit.tap()
  await page.getByRole('alertdialog', { name: /可能已经提交成功/ }).getByRole('button', { name: '取消' }).tap()
  expect(shop.members.byId('86001')!.earnings).toBe(3860)
})

test('nobody is told to bind what may be bound, and a link to a receipt says nothing of its own', async ({ page, server: { shop } }) => {
  shop.trouble('POST /bindBank/app/getBindBankList', { status: 500 })
  await page.goto('/#/pages/wallet/walletWithDraw')
  const account = page.getByRole('button', { name: '支付宝账户' })
  // A list that failed to load is not an empty list, so the button may not ask the member to bind
  // an account they may already have.
  await expect(account).toContainText('没有加载成功')
  shop.trouble('POST /bindBank/app/getBindBankList', {})
  await account.tap()
  await expect(account).toContainText('lin.xiaoman@shop.example')

  // Both links bring a made-up amount of 99999900 cents, which would read as 999999 yuan. The app
  // has to go to the list or the account instead of showing it.
  for (const [link, place] of [['virtual/exchangeResult?value=99999900', /virtualIndex$/], ['wallet/walletWithDrawResult?cashActualAmt=99999900', /walletWithDrawList$/]] as const) {
    await page.goto(`/#/pages/${link}`)
    await expect(page).toHaveURL(place)
    await expect(page.getByText('999999')).toHaveCount(0)
  }
})

test('a recharge is paid at the cashier, which leads back to the fuller account', async ({ page }) => {
  await page.goto('/#/pages/virtual/virtualIndex')
  await page.getByRole('button', { name: '现金充值' }).tap()
  // Tapped before an amount is chosen, so the page has to ask for one and not go on to the
  // cashier.
  await page.getByRole('button', { name: '确认支付' }).tap()
  await expect(page.getByText('请选择充值余额').last()).toBeVisible()
  await page.getByRole('button', { name: '充200 送20' }).tap()
  await page.getByRole('button', { name: '确认支付 200' }).tap()
  await expect(page.getByText('¥200')).toBeVisible()
  await page.getByText('支付宝').tap()
  await page.getByRole('button', { name: '确认支付', exact: true }).tap()
  await page.getByRole('button', { name: '支付成功' }).tap()
  await page.getByRole('button', { name: '返回首页' }).tap()
  // The 200 paid bring 20 on top, so 268 + 220 = 488. The record below shows the 220 as one entry.
  await expect(page.getByText('488', { exact: true })).toBeVisible()
  await page.getByRole('button', { name: '收支明细' }).tap()
  await expect(page.getByText('+220')).toBeVisible()
  await expect(page.getByText('余额：¥488')).toBeVisible()
})

test('a code is exchanged once, whatever stands in it', async ({ page, server: { shop } }) => {
  await page.goto('/#/pages/virtual/codeExchange')
  // The slash matters because the code becomes a part of the path when it is checked. Unless it is
  // encoded, it would split the code into two segments.
  await page.getByPlaceholder('请输入您的储值卡兑换码').fill('TEA/2026')
  await page.getByRole('button', { name: '确认充值' }).tap()
  await expect(page.getByRole('heading', { name: '10.5元礼品卡' })).toBeVisible()
  const credit = page.getByRole('button', { name: '充值', exact: true })
  // One try never arrives, the next is refused: nothing has been credited.
  await page.route(/rechargeByCode/, route => route.abort(), { times: 1 })
  await credit.tap()
  await expect(page.getByText('网络请求错误')).toBeVisible()
  shop.trouble('POST /api/market/valueCard/rechargeByCode', { code: '200500', message: '系统繁忙' }, 1)
  await credit.tap()
  await expect(page.getByText('系统繁忙')).toBeVisible()
  // The answer is lost, and the next tries look whether the code was used.
  await loseAnswer(page, /rechargeByCode/)
  // `loseAnswer` is used up by one request. If the double click sent two, the second would get its
  // answer.
  await credit.dblclick()
  await expect(page.getByText('网络请求错误')).toBeVisible()
  // The check of the code fails once as well, so the page still can't tell whether the money
  // arrived and must not claim either.
  shop.trouble('GET /api/market/valueCard/verifyCode/{code}', { status: 503 }, 1)
  await credit.tap()
  await expect(page.getByText('当前服务不可用')).toBeVisible()
  await credit.tap()
  await expect(page.getByText('已到账10.5元')).toBeVisible()
  // 268 + 10.5 = 278.5. A code credited twice would show 289.
  await expect(page.getByText('您的账户总余额278.5元')).toBeVisible()
})

test('earnings are passed on to another member, to the cent', async ({ page, server: { shop } }) => {
  await page.goto('/#/pages/wallet/giveIntegral?money=5860')
  const give = page.getByRole('button', { name: '确认转账' })
  await page.getByPlaceholder('请输入手机号码').fill('13600136000')
  // One cent above the 5860 in the address, which is in cents while the field takes yuan.
  await page.getByPlaceholder('请输入转账金额').fill('58.61')
  await give.tap()
  await expect(page.getByText('转账金额不能大于收益金额~')).toBeVisible()
  await page.getByRole('button', { name: '全部金额' }).tap()
  await page.getByPlaceholder('请输入验证码').fill('123456')
  await give.tap()
  await expect(page.getByText('收益转赠成功~')).toBeVisible()
  // The other member ends with exactly the sender's 5860 cents, so nothing was lost between yuan
  // and cents.
  expect(shop.members.byMobile('13600136000')!.earnings).toBe(5860)
  await expect(page).toHaveURL(/index\/index$/)
})

test('who is not certified proves their name before binding an account', async ({ page, server: { shop } }) => {
  const member = shop.members.byId('86001')!
  // Changes the shop's live record before the page opens, so the app finds a member with neither a
  // proven name nor an account.
  Object.assign(member, { identity: undefined, alipays: [] })
  await page.goto('/#/pages/cardPackage/CardPackageIndex')
  await page.getByRole('button', { name: '添加支付宝账户' }).tap()
  await page.getByRole('button', { name: '去认证' }).tap()
  await page.getByPlaceholder('请输入姓名').fill('林小满')
  await page.getByPlaceholder('请输入身份证号码').fill('33010619930521002x')
  await page.getByRole('button', { name: '下一步' }).tap()
  // The same button as before, which led to the proof of the name the first time and now leads to
  // the form.
  await page.getByRole('button', { name: '添加支付宝账户' }).tap()
  await page.getByPlaceholder('请输入支付宝账户').fill('lin@shop.example')
  await page.getByPlaceholder('请输入验证码').fill('123456')
  await page.getByRole('button', { name: '确认绑定' }).tap()
  await expect(page.getByText('支付宝（林小满 ）')).toBeVisible()
  expect(member.alipays).toMatchObject([{ accountInfo: 'lin@shop.example', accountName: '林小满' }])

  // To change it starts with what the gateway has, whatever account a link would like to see there.
  await page.getByRole('button', { name: '编辑' }).tap()
  await expect(page.getByPlaceholder('请输入支付宝账户')).toHaveValue('lin@shop.example')
  await page.goto(`${page.url()}&no=thief%40elsewhere.example`)
  // Only the part behind the hash has changed, so the earlier form may still be in the document;
  // `last()` picks the one opened by the link.
  await expect(page.getByPlaceholder('请输入支付宝账户').last()).toHaveValue('lin@shop.example')
})
