/*
 * Walks through a member's account in a browser: logging in, registering, replacing a password,
 * editing the profile, removing the account, and what remains after a login runs out. The tests
 * tap and type as a person would, then check the address or the text shown, and often the shop's
 * own record through `server.shop`. Some tests start as guests and log in on the way, others begin
 * with a member. Writing a new `token` into the record ends the login that the page still holds.
 * Answers are delayed, dropped or rewritten to bring about bad timing, and this has to be set up
 * before the tap or page load that sends the request.
 */
import { agree, logIn, openAsMember, startAsMember } from './login'
import { expect, holdBack, loseAnswer, memberOf, test } from './shop'
import { boxOf } from './touch'

test('a guest who taps what needs a login comes back to the same page, logged in', async ({ page }) => {
  await page.goto('/#/pages/index/index')
  await page.getByText('使用本券可减免').first().tap()
  await page.getByRole('button', { name: '去登录' }).tap()
  await logIn(page)
  await expect(page).toHaveURL(/#\/pages\/index\/index$/)
  await expect(page.getByRole('button', { name: '去登录' })).toBeHidden()
  // The shop greets its members.
  await page.getByRole('dialog', { name: '活动' }).getByRole('button', { name: '关闭' }).tap()
  await page.getByRole('dialog', { name: '恭喜您获得' }).getByRole('button', { name: '关闭' }).tap()
  // The tap that asked the guest for a login is repeated as a member, and now it must not ask
  // again. Both greeting dialogs are closed first, since they would lie over the page.
  await page.getByText('使用本券可减免').first().tap()
  await expect(page.getByRole('button', { name: '去登录' })).toBeHidden()
})

test('a guest reads the agreements before deciding on a login, and who declines goes on shopping', async ({ page }) => {
  await page.goto('/#/pages/user-defined/user-center')
  await page.getByText('全部订单').tap()
  await page.getByRole('button', { name: '《隐私协议》' }).tap()
  await expect(page.getByRole('heading', { name: '隐私协议' })).toBeVisible()
  await expect(page.getByText('我们收集哪些信息')).toBeVisible()
  await page.goBack()
  // The login dialog must still be open after the way to the agreement and back.
  await page.getByRole('dialog', { name: '登录' }).getByRole('button', { name: '关闭' }).tap()
  // Declining ends on the home page, although the tap was made in the user center.
  await expect(page).toHaveURL(/#\/pages\/index\/index$/)
})

test('a page that is nothing without a login shows itself after it', async ({ page }) => {
  await page.goto('/#/pages/belong-to-mine/personalCenter')
  await page.getByRole('button', { name: '去登录' }).tap()
  await logIn(page)
  await expect(page.getByText('林小满')).toBeVisible()
  // The record that comes after the login announces it again; that must not close another page.
  await page.waitForTimeout(500)
  // The address is right from the start, so without the wait this check would pass before an
  // unwanted close could happen.
  await expect(page).toHaveURL(/personalCenter$/)
})

test('a password login asks for the agreements, says what is wrong and keeps the number', async ({ page }) => {
  await page.goto('/#/pages/login/login')
  await page.getByPlaceholder('请输入手机号码').fill('13800138000')
  await page.getByRole('button', { name: '密码登录' }).tap()
  await page.getByPlaceholder('请输入密码').fill('wrong')
  await page.getByRole('button', { name: '登 录' }).tap()
  // The first tap on the login button only brings up the question about the agreements. It has to
  // be answered before a login is sent.
  await page.getByRole('button', { name: '同意上述协议' }).tap()
  // One call is dropped and no more. The next tap therefore shows the network failure, and the one
  // after it, with the same input, reaches the gateway and is told that the password is wrong.
  await page.route('**/login/app/login*', route => route.abort(), { times: 1 })
  await page.getByRole('button', { name: '登 录' }).tap()
  await expect(page.getByRole('alert')).toHaveText('网络请求失败')
  await page.getByRole('button', { name: '登 录' }).tap()
  await expect(page.getByRole('alert')).toHaveText('密码错误请重新输入')
  // Only the password is typed again. The login can succeed only if the form has kept the number
  // through both failures.
  await page.getByPlaceholder('请输入密码').fill('demo123456')
  await page.getByRole('button', { name: '登 录' }).tap()
  await expect(page).toHaveURL(/#\/pages\/index\/index$/)
})

test('a chat app opens an account, for a newcomer after the number is proven', async ({ page, server }) => {
  const faults: string[] = []
  // Listening starts before the page is opened, so that a report sent while it loads is caught
  // too.
  page.on('request', request => { if (request.url().includes('/errorReport')) faults.push(request.postData()!) })
  await page.goto('/#/pages/login/login')
  await agree(page)
  await page.getByRole('button', { name: '微信登录' }).tap()
  await page.getByRole('button', { name: '韩梅梅' }).tap()
  // Another form takes the place of the first, which can't be touched meanwhile.
  await expect(page.getByRole('heading', { name: '绑定手机号' })).toBeVisible()
  await page.getByPlaceholder('请输入手机号码').fill('13300000001')
  await page.getByPlaceholder('请输入有效验证码').fill('123456')
  await page.getByRole('button', { name: '绑定手机号' }).tap()
  await expect(page).toHaveURL(/#\/pages\/index\/index$/)
  // Only the named fields are compared. The nickname and the id come from the chat app, the number
  // from the form, and all have to end up in one record.
  expect(server.shop.members.byMobile('13300000001')).toMatchObject({ nickname: '韩梅梅', thirdIds: { 1: 'open-weixin-hanmeimei' } })
  // That somebody is new is no fault.
  expect(faults).toEqual([])
})

test('who has no buyer role yet chooses one before going on', async ({ page, server }) => {
  await page.goto('/#/pages/login/login')
  await logIn(page, '13900139000')
  await page.getByRole('button', { name: '个人消费' }).tap()
  await page.getByRole('button', { name: '确定' }).tap()
  await expect(page).toHaveURL(/#\/pages\/index\/index$/)
  // The choice 个人消费 is stored as 0. Reaching the home page alone wouldn't show that the gateway
  // has taken it.
  expect(server.shop.members.byMobile('13900139000')!.isBusinessUser).toBe(0)
})

test.describe('who has to choose a buyer role', () => {
  test.use({ member: '86003' })

  test('logs in first where the login has run out', async ({ page, server }) => {
    await page.goto('/#/pages/login/login?isHasBind=1')
    await page.getByRole('button', { name: '个人消费' }).tap()
    // The login ends between the choice and its confirmation, so it is the confirming tap that is
    // refused and has to lead to the login form.
    server.shop.members.byId('86003')!.token = 'another'
    await page.getByRole('button', { name: '确定' }).tap()
    await logIn(page, '13900139000')
    // The role is picked anew, as the login in between has led back to the choice.
    await page.getByRole('button', { name: '个人消费' }).tap()
    // The gateway takes a role once: what became of it the record tells.
    await loseAnswer(page, '**/bindUserType*')
    // The answer to this tap gets lost, yet the page must still go on to the home page.
    await page.getByRole('button', { name: '确定' }).tap()
    await expect(page).toHaveURL(/#\/pages\/index\/index$/)
  })
})

test('what has been chosen outweighs an answer that was asked for before', async ({ page }) => {
  // The hold has to be there before the login, which asks for the record. `record` later lets that
  // answer go, when the role has long been chosen.
  const record = await holdBack(page, '**/userLoginInf*', 1)
  await page.goto('/#/pages/login/login')
  await logIn(page, '13900139000')
  await page.getByRole('button', { name: '个人消费' }).tap()
  await page.getByRole('button', { name: '确定' }).tap()
  await expect(page).toHaveURL(/#\/pages\/index\/index$/)
  // Waiting for the response begins before its release. Started afterwards, it could miss the
  // response and run into the timeout.
  const late = page.waitForResponse('**/userLoginInf*')
  record()
  await (await late).finished()
  // The page gets time to act on the late answer, which stems from before the choice. If it were
  // believed, the member would be sent to choose a role again.
  await page.waitForTimeout(300)
  await expect(page).toHaveURL(/#\/pages\/index\/index$/)
})

test('who buys for a company is led to its papers once, and back from there to where they were', async ({ page, server }) => {
  const member = server.shop.members.byMobile('13800138000')!
  // Both the login and the later record are changed in the same way, so that the one doesn't
  // contradict the other. The gateway still handles each request, and only three things differ:
  // the role, the address of the papers and the body that carries them.
  await page.route(/loginMobileAndRegiste|userLoginInf/, async route => {
    const response = await route.fetch()
    const { REP_BODY } = await response.json()
    await route.fulfill({ response, json: { REP_BODY: { ...REP_BODY, isBusinessUser: 0, businessQualificationsUrl: '/pages/article/article-detail?id=2' } } })
  })
  await page.goto('/#/pages/goods/goods-detail?id=2001')
  // Changing the hash keeps the page loaded and puts the login on top of the product in the
  // history, as a tap in the app would.
  await page.evaluate(() => { location.hash = '#/pages/login/login' })
  await logIn(page, member.mobile)
  await expect(page).toHaveURL(/article-detail/)
  // One step back from the papers has to reach the product. Neither the login form may lie in
  // between, nor may the papers open a second time.
  await page.goBack()
  await expect(page).toHaveURL(/goods-detail\?id=2001$/)
})

test('an invited person registers and is offered the app', async ({ page, server }) => {
  await page.goto('/#/pages/invite-register/inviteRegister?invite=7&tId=86001')
  await page.getByPlaceholder('请输入您的手机号').fill('13300000002')
  await page.getByRole('button', { name: '获取验证码' }).tap()
  await page.getByPlaceholder('手机验证码').fill('123456')
  await page.getByPlaceholder('请设置登录密码').fill('sunny88')
  await page.getByRole('button', { name: '免费注册' }).tap()
  await expect(page.getByText('13300000002已注册成功')).toBeVisible()
  await expect(page.getByRole('link', { name: '点击下载APP' })).toBeVisible()
  // The `tId` of the address decides who counts as the inviter: 86001 is stored here as the name
  // 林小满.
  expect(server.shop.members.byMobile('13300000002')).toMatchObject({ password: 'sunny88', superiorUser: '林小满' })
})

test('a forgotten password is replaced, and nothing of it stays on the phone', async ({ page, server }) => {
  await page.goto('/#/pages/login/login')
  await page.getByRole('button', { name: '密码登录' }).tap()
  await page.getByRole('button', { name: '忘记密码' }).tap()
  await page.getByRole('textbox', { name: '请输入手机号码' }).fill('13800138000')
  // After a double tap the code can be typed at once.
  const { x, y } = await boxOf(page.getByRole('button', { name: '获取验证码' }))
  // Both taps go to a point measured beforehand. A tap through the locator would wait for the
  // button to be enabled again, which it may not be after the first one.
  for (let taps = 0; taps < 2; taps++) await page.touchscreen.tap(x + 20, y + 20)
  // The keys go to whatever has the focus, so this works only if the page has moved it to the code
  // field by itself.
  await page.keyboard.type('123456')
  await page.getByRole('button', { name: '下一步' }).tap()
  await page.getByPlaceholder('请输入新密码').fill('fresh99')
  // The two entries differ in the last digit, fresh99 and fresh98. The form has to stay open with
  // its input, since only the second field is corrected afterwards.
  await page.getByPlaceholder('请再次输入新密码').fill('fresh98')
  await page.getByRole('button', { name: '确认' }).tap()
  await expect(page.getByRole('alert')).toHaveText('两次密码输入不一致')
  await page.getByPlaceholder('请再次输入新密码').fill('fresh99')
  await page.getByRole('button', { name: '确认' }).tap()
  await expect(page).toHaveURL(/#\/pages\/login\/login$/)
  expect(server.shop.members.byMobile('13800138000')!.password).toBe('fresh99')
  // Comparing the list of keys with an empty one, rather than its length with 0, makes a failure
  // name what was left behind.
  expect(await page.evaluate(() => Object.keys(localStorage).filter(key => key.startsWith('reset_')))).toEqual([])
})

test('a member changes picture and nickname and logs out', async ({ page, server }) => {
  const member = server.shop.members.byMobile('13800138000')!
  // What the page doesn't know of the member it leaves as it is.
  await page.route('**/api/login/getUserDetail*', route => route.abort())
  await openAsMember(page, '/pages/belong-to-mine/personalCenter')
  await page.getByRole('button', { name: '生日' }).tap()
  await page.getByRole('dialog', { name: '生日' }).getByRole('button', { name: '确认' }).tap()
  // Confirming the dialog untouched takes the date it opens with. The save runs on after the tap,
  // hence the polling.
  await expect.poll(() => member.birthday).toBe('1991-01-01')
  // The sex that the page never learned must not be overwritten with a default when the birthday
  // is saved.
  expect(member.sex).toBe('0')
  await page.unroute('**/api/login/getUserDetail*')

  // Each change brings the page what became of it.
  await page.getByRole('button', { name: '未绑定' }).tap()
  await page.getByRole('button', { name: '允许' }).tap()
  await expect(page.getByText('已绑定')).toBeVisible()
  await page.getByLabel('更换头像').setInputFiles('sandbox/static/logo/100001.png')
  await expect.poll(() => server.shop.members.byMobile('13800138000')!.head).not.toContain('lin.png')
  await page.getByRole('button', { name: '用户昵称' }).tap()
  const field = page.getByPlaceholder('请输入新的昵称')
  await expect(field).toHaveValue('林小满')
  // The space and the hyphen are there to be dropped: 山里 的-风 is shown as 山里的风 after saving.
  await field.fill('山里 的-风')
  await page.getByRole('button', { name: '保存' }).tap()
  await expect(page.getByRole('button', { name: '用户昵称 山里的风' })).toBeVisible()

  await page.getByRole('button', { name: '退出登录' }).tap()
  await expect(page).toHaveURL(/#\/pages\/index\/index$/)
  // The whole storage is searched as one text, keys and values alike, so a trace of the member is
  // found wherever it was kept.
  expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toMatch(/13800138000|山里的风|login-of/)
})

test.describe('a member in a hurry', () => {
  test.use({ member: '86001' })

  test('has their new picture though they leave while it is on its way', async ({ page, server }) => {
    await page.goto('/#/pages/belong-to-mine/personalCenter')
    const upload = await holdBack(page, '**/imageUpload*')
    await page.getByLabel('更换头像').setInputFiles('sandbox/static/logo/100001.png')
    // The button to cancel proves that the upload has begun. Leaving any sooner would test
    // nothing.
    await expect(page.getByRole('button', { name: '取消上传' })).toBeVisible()
    await page.goBack()
    await expect(page).toHaveURL(/index\/index$/)
    upload()
    // The upload is let go only after the page has been left, so the picture can reach the record
    // only if the work outlives the page.
    await expect.poll(() => memberOf(server).head).toContain('/static/upload/')
  })

  test('sees their new name before the gateway tells it', async ({ page }) => {
    await page.goto('/#/pages/belong-to-mine/personalCenter')
    await page.getByRole('button', { name: '用户昵称 林小满' }).tap()
    await page.getByPlaceholder('请输入新的昵称').fill('山里的风')
    // Both ways of reading the member are held and not released again, so the new name can come
    // only from what the page itself knows.
    await holdBack(page, /getUserDetail|userLoginInf/)
    await page.getByRole('button', { name: '保存' }).tap()
    await expect(page.getByRole('button', { name: '用户昵称 山里的风' })).toBeVisible()
  })

  test('sees what they have changed, not what was asked for before', async ({ page, server }) => {
    const profile = await holdBack(page, '**/getUserDetail*')
    await page.goto('/#/pages/belong-to-mine/personalCenter')
    // The save is held as well. The order is then fixed: the change is made, the old profile
    // arrives, and only then is the save let through.
    const saved = await holdBack(page, '**/updateUserDetail*')
    await page.getByRole('button', { name: '性别' }).tap()
    await page.getByRole('dialog', { name: '性别' }).getByRole('button', { name: '确认' }).tap()
    profile()
    // The address comes with the old profile. Once it is shown, that answer has been taken in, and
    // the next check really tells whether the change survived it.
    await expect(page.getByText('浙江省杭州市西湖区')).toBeVisible()
    await expect(page.getByRole('button', { name: '性别 男' })).toBeVisible()
    saved()
    await expect.poll(() => memberOf(server).sex).toBe('1')
  })
})

test('an account is removed after a question', async ({ page, server }) => {
  await openAsMember(page, '/pages/belong-to-mine/removeUser')
  await page.getByRole('button', { name: '同意并注销' }).tap()
  // Turning down the question must leave the account alone and let the member ask for the removal
  // again.
  await page.getByRole('button', { name: '暂不注销' }).tap()
  await page.getByRole('button', { name: '同意并注销' }).tap()
  await page.getByRole('button', { name: '确认注销' }).tap()
  await expect(page.getByText('账户注销成功')).toBeVisible()
  expect(server.shop.members.byMobile('13800138000')).toBeUndefined()
  await page.getByRole('button', { name: '确定' }).tap()
  await expect(page).toHaveURL(/#\/pages\/index\/index$/)
})

test('an account is gone when its number is free, not when a login is refused', async ({ page, server: { shop } }) => {
  await startAsMember(page, '/pages/belong-to-mine/removeUser')
  const remove = async () => {
    await page.getByRole('button', { name: '同意并注销' }).tap()
    await page.getByRole('button', { name: '确认注销' }).tap()
  }
  // Only the first attempt fails on the network. The second one reaches the gateway, but with a
  // login that is no longer valid.
  await page.route(/removeUser/, route => route.abort(), { times: 1 })
  await remove()
  await expect(page.getByText('网络请求错误')).toBeVisible()
  shop.members.byMobile('13800138000')!.token = 'a newer one'
  await remove()
  // A refused login could be mistaken for an account that no longer exists. The page has to offer
  // a login here and not report success.
  await expect(page.getByRole('dialog', { name: '登录' })).toBeVisible()
  expect(shop.members.byMobile('13800138000')).toBeTruthy()
})

test('an account whose removal was answered to nobody is gone all the same', async ({ page }) => {
  await startAsMember(page, '/pages/belong-to-mine/removeUser')
  await loseAnswer(page, /removeUser/)
  // The same taps are made twice. In the first round the gateway removes the account but the page
  // sees an error, and in the second it has to find the account gone and say so.
  for (const text of ['网络请求错误', '账户注销成功']) {
    await page.getByRole('button', { name: '同意并注销' }).tap()
    await page.getByRole('button', { name: '确认注销' }).tap()
    await expect(page.getByText(text)).toBeVisible()
  }
})

test('news is marked as read when it is opened', async ({ page, server }) => {
  await openAsMember(page, '/pages/belong-to-mine/message/index?active=1')
  await page.getByRole('button', { name: '凌晨四点的狮峰山' }).tap()
  await expect(page).toHaveURL(/article-detail\?id=/)
  // The address changes without waiting for the mark, so the record is polled until it holds one
  // notice.
  await expect.poll(() => server.shop.members.byMobile('13800138000')!.readNotices.size).toBe(1)
})

test('a child is added and taken away again', async ({ page }) => {
  await openAsMember(page, '/pages/kids/kids-info-list')
  await page.getByRole('button', { name: '添加宝贝信息' }).tap()
  for (const [field, text] of Object.entries({ 昵称: '圆圆', 年龄: '2', 衣码: '90', 身高: '88', 鞋码: '14' })) await page.getByLabel(field).fill(text)
  for (const choice of ['性别', '生日']) {
    await page.getByRole('button', { name: choice }).tap()
    await page.getByRole('dialog', { name: choice }).getByRole('button', { name: '确认' }).tap()
  }
  await page.getByRole('button', { name: '保存' }).tap()
  await page.getByRole('button', { name: '圆圆' }).tap()
  // The child is opened again from the list, so the 88 typed above must have come through saving.
  await expect(page.getByLabel('身高')).toHaveValue('88')
  await page.getByRole('button', { name: '删除' }).tap()
  await page.getByRole('alertdialog').getByRole('button', { name: '确认' }).tap()
  // The other child is looked for first. On a list that is still loading, the check that 圆圆 is
  // hidden would pass too early.
  await expect(page.getByRole('button', { name: '团团' })).toBeVisible()
  await expect(page.getByRole('button', { name: '圆圆' })).toBeHidden()
})

test.describe('a login runs out', () => {
  test.use({ member: '86001' })

  // Each row holds the test's title, the number that logs in again and the text then expected in
  // both forms: nothing for another member, the typed words for the same one.
  for (const [who, mobile, name] of [['another member finds nothing of the one before', '13600136000', ''], ['the same member finds all as it was', '13800138000', '小满的妈妈']] as const) {
    test(who, async ({ page, server }) => {
      await page.goto('/#/pages/distribution-sale/exclusive-info')
      await page.getByPlaceholder('输入自我介绍').fill('小满的妈妈')
      // Moving by hash leaves the half-filled form before it in the history. The two steps back at
      // the end visit the address first and the introduction second.
      await page.evaluate(() => { location.hash = '#/pages/address/address-edit' })
      await page.getByPlaceholder('请输入用户名').fill('小满的妈妈')
      // The login runs out while both forms hold unsaved text, and the order list opened next is
      // where it shows.
      memberOf(server).token = 'another'
      await page.evaluate(() => { location.hash = '#/pages/store-order/order-list-tab' })
      await page.getByRole('button', { name: '去登录' }).tap()
      await logIn(page, mobile)
      await expect(page).toHaveURL(/order-list-tab$/)
      await page.goBack()
      await expect(page.getByPlaceholder('请输入用户名')).toHaveValue(name)
      await page.goBack()
      await expect(page.getByPlaceholder('输入自我介绍')).toHaveValue(name)
    })
  }
})
