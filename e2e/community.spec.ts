/*
 * Plays the shop's community as a member and as a guest: likes, comments, posts with pictures,
 * followers, live rooms and videos. Much of it is about timing, so requests are held back, refused
 * or robbed of their answers while the test goes on typing or leaves the page. What the shopper
 * sees is then often compared with `server.shop.posts` or the member's record. Routes and waits
 * are set up before the action that triggers the request, or they would miss it.
 */
import { startAsMember } from './login'
import { expect, holdBack, loseAnswer, memberOf, test } from './shop'

test.describe('a member', () => {
  test.use({ member: '86001' })

  test('likes a post everywhere at once, and no longer when the gateway refuses', async ({ page, server }) => {
    await page.goto('/#/pages/bbs/index')
    const card = page.getByRole('article').filter({ hasText: '第一泡明前龙井' })
    const like = card.getByRole('button', { name: '点赞' })
    // The test doesn't care whether the post is liked at the start; later checks compare with this
    // value.
    const before = await like.getAttribute('aria-pressed')
    await card.getByRole('heading').tap()
    const liked = page.getByRole('contentinfo').getByRole('button', { name: '点赞' })
    await liked.tap()
    await expect(liked).not.toHaveAttribute('aria-pressed', before!)
    // A post that wasn't liked must now be in the member's list, one that was must be gone from
    // it. Polled, because the button changes before the gateway has answered.
    await expect.poll(() => memberOf(server).likedPosts.includes(1)).toBe(before === 'false')
    await page.getByRole('button', { name: '返回' }).last().tap()
    // The card in the list was never tapped itself, but has to show the change made on the post's
    // own page.
    await expect(like).not.toHaveAttribute('aria-pressed', before!)

    await page.route('**/api/community/like/**', route => route.abort())
    await like.tap()
    // The tap would bring back the state from the start. As the request is aborted, the button
    // must end up where the first like left it.
    await expect(like).not.toHaveAttribute('aria-pressed', before!)
  })

  test('comments on a post and takes the comment back', async ({ page, server }) => {
    // The app learns late who writes.
    const sent = page.waitForResponse('**/api/community/comment/commit')
    await page.route('**/userLoginInf*', async route => {
      await sent
      await route.continue()
    })
    await page.goto('/#/pages/bbs/imgDetail?id=4')
    await page.getByRole('button', { name: '评论一下' }).tap()
    // The sheet's name contains the number of comments, so after sending the same sheet has to be
    // found as 2条评论.
    const sheet = page.getByRole('dialog', { name: '1条评论' })
    await sheet.getByPlaceholder('精彩评论将被优先展示哦！').fill('放冰箱一晚就好')
    await sheet.getByRole('button', { name: '发送' }).tap()
    await expect(page.getByText('发送成功')).toBeVisible()
    const post = server.shop.posts.find(({ id }) => id === 4)!
    // The newest comment is the first. The gateway has the right writer although the app didn't
    // know them yet when it sent the text.
    expect(post.comments[0]).toMatchObject({ userId: '86001', text: '放冰箱一晚就好' })

    const own = page.getByRole('dialog', { name: '2条评论' }).getByRole('article').filter({ hasText: '放冰箱一晚就好' })
    await own.getByRole('button', { name: '更多' }).tap()
    await page.getByRole('button', { name: '删除' }).tap()
    await page.getByRole('alertdialog').getByRole('button', { name: '删除' }).tap()
    await expect(own).toHaveCount(0)
    // Back to the one comment from before, so the deletion reached the gateway and took nothing
    // else.
    expect(post.comments).toHaveLength(1)
  })

  test('finds a refused comment again when the next one is sent', async ({ page }) => {
    // The promise is settled by hand, so the refusal comes exactly when the second comment stands
    // in the field.
    let refuse!: () => void
    const refused = new Promise<void>(resolve => { refuse = resolve })
    await page.route('**/api/community/comment/commit*', async route => {
      await refused
      await route.fulfill({ json: { REP_BODY: { RSPCOD: '200601', RSPMSG: '请文明发言' } } })
    }, { times: 1 })
    await page.goto('/#/pages/bbs/imgDetail?id=4')
    await page.getByRole('button', { name: '评论一下' }).tap()
    const field = page.getByPlaceholder('精彩评论将被优先展示哦！')
    await field.fill('第一条')
    await page.getByRole('button', { name: '发送' }).tap()
    await field.fill('第二条')
    refuse()
    await expect(page.getByText('请文明发言')).toBeVisible()
    // The refused text mustn't overwrite what has been typed since. It waits until the field is
    // free.
    await expect(field).toHaveValue('第二条')
    // The route was good for one request, so this comment goes through, and the emptied field
    // takes the first one back.
    await page.getByRole('button', { name: '发送' }).tap()
    await expect(field).toHaveValue('第一条')
  })

  test('publishes a picture with goods on it, after a pause', async ({ page, server }) => {
    await page.goto('/#/pages/bbs/index')
    await page.getByRole('button', { name: '发布' }).tap()
    await page.getByRole('button', { name: '图片' }).tap()
    // The file goes straight into the input, so no file chooser opens. The path is relative to the
    // directory that the tests are started from.
    await page.getByLabel('添加图片').setInputFiles('sandbox/static/goods/cherry-2.webp')
    await page.getByRole('button', { name: '标签' }).tap()
    await page.getByPlaceholder('请输入商品名').fill('樱桃')
    await page.getByRole('button', { name: /樱桃/ }).first().tap()
    await page.getByRole('button', { name: '下一步' }).tap()
    await page.getByLabel('正文').fill('今年的樱桃真甜')

    // The bar's own back button asks before it leaves, unlike the phone's key below.
    await page.getByLabel('发布图片').getByRole('button', { name: '返回' }).tap()
    await page.getByRole('alertdialog', { name: '提示' }).getByRole('button', { name: '取消' }).tap()
    // The phone's own back key asks nothing and keeps the draft.
    await page.goBack()
    await expect(page).toHaveURL(/bbs\/index$/)
    // A reload throws away whatever the page holds in memory. The draft comes back only if it was
    // stored in the browser.
    await page.reload()
    await page.getByRole('button', { name: '发布' }).tap()
    await page.getByRole('button', { name: '图片' }).tap()
    await page.getByRole('button', { name: '继续' }).tap()
    await expect(page.getByLabel('正文')).toHaveValue('今年的樱桃真甜')
    // Other buttons are named exactly 发布 as well; the editor's is the last in the page.
    await page.getByRole('button', { name: '发布', exact: true }).last().tap()

    await expect(page.getByLabel('个人主页').getByRole('article').filter({ hasText: '今年的樱桃真甜' })).toBeVisible()
    // The newest post is the first. `stringContaining` leaves the rest of the tag's text open, as
    // it comes from the goods that were picked.
    expect(server.shop.posts[0]).toMatchObject({ userId: '86001', sent: { type: 1, height: 750, imgList: [{ imgTipList: [{ tipContent: expect.stringContaining('樱桃') }] }] } })
  })

  test('leaves while photos are on their way, finds them all again, and publishes once although the answer is lost', async ({ page, server }) => {
    // Used twice: the first call opens an empty editor, the second one finds the draft and is
    // followed by 继续.
    const start = async () => {
      await page.getByRole('button', { name: '立即发布' }).tap()
      await page.getByRole('button', { name: '图片' }).tap()
    }
    await page.goto('/#/pages/bbs/personalHome')
    await start()
    const bringPhotos = await holdBack(page, /uploadBase64FileToAliOSS/)
    await page.getByLabel('添加图片').setInputFiles(['cherry-1', 'coffee-1', 'cherry-2'].map(name => `sandbox/static/goods/${name}.webp`))
    // All three uploads are still held when the editor is left, so the draft has to keep photos
    // that have no address yet.
    await page.goBack()
    await start()
    await page.getByRole('button', { name: '继续' }).tap()
    await page.getByLabel('正文').fill('三张照片')
    await page.getByRole('button', { name: '发布', exact: true }).last().tap()
    // Publishing has to wait for the photos; otherwise the post would go out without them.
    await expect(page.getByText('图片还在上传，请稍候~')).toBeVisible()
    await page.getByLabel('正文').focus()
    bringPhotos()
    // The button for the third photo appears once the held uploads are through.
    await expect(page.getByRole('button', { name: '编辑第3张' })).toBeVisible()

    // The gateway saves the post, but the app sees a failed request and has to offer publishing
    // again.
    await loseAnswer(page, /saveCommunity/)
    const publish = page.getByRole('button', { name: '发布', exact: true }).last()
    await publish.tap()
    await expect(page.getByText('网络请求')).toBeVisible()
    await publish.tap()
    await expect(page.getByRole('article').filter({ hasText: '三张照片' })).toBeVisible()
    // One entry means one post, with its three pictures. If the second tap had made another one,
    // the result would be [3, 3].
    expect(server.shop.posts.filter(({ content }) => content === '三张照片').map(({ pictures }) => pictures.length)).toEqual([3])
    // Their own page doesn't lie there twice.
    await page.goBack()
    await expect(page).not.toHaveURL(/personalHome/)
  })

  test('writes the next post while one is on its way', async ({ page }) => {
    const write = async (content: string) => {
      // `write` begins on the list, whose button comes first in the page; `.last()` below picks
      // the editor's.
      await page.getByRole('button', { name: '发布', exact: true }).first().tap()
      await page.getByRole('button', { name: '图片' }).tap()
      await page.getByLabel('正文').fill(content)
    }
    await page.goto('/#/pages/bbs/index')
    await write('第一篇')
    await page.getByLabel('添加图片').setInputFiles('sandbox/static/goods/cherry-2.webp')
    // Waits for the upload, since publishing earlier would only bring the hint that pictures are
    // still on their way.
    await expect(page.getByRole('button', { name: '编辑第1张' })).toBeVisible()
    const bringAnswer = await holdBack(page, /saveCommunity/)
    await page.getByRole('button', { name: '发布', exact: true }).last().tap()
    await page.goBack()
    await write('第二篇')
    bringAnswer()
    await expect(page.getByText('发布成功')).toBeVisible()
    // The late success belongs to the first post. Clearing the draft at that moment would wipe out
    // the second.
    await expect(page.getByLabel('正文')).toHaveValue('第二篇')
  })

  test('follows somebody and finds their posts', async ({ page, server }) => {
    // The slow answer keeps the first request open while the second click of the `dblclick` lands.
    // That click must neither follow again nor ask about unfollowing.
    server.shop.trouble('PUT /api/community/follow/doFollow/{id}', { delay: 500 })
    await page.goto('/#/pages/bbs/personalHome?id=70005')
    await page.getByRole('button', { name: '关注', exact: true }).dblclick()
    await expect(page.getByText('关注成功')).toBeVisible()
    await expect(page.getByText('确认不再关注？')).toBeHidden()
    expect(memberOf(server).followed).toContain('70005')
    // `active=0` opens the list on the tab of those the member follows.
    await page.goto('/#/pages/bbs/index?active=0')
    await expect(page.getByRole('article').filter({ hasText: '院子里的桂花' })).toBeVisible()
  })

  test('follows a fan, and their list of fans knows', async ({ page }) => {
    await page.goto('/#/pages/bbs/myFans')
    const fan = page.getByRole('article').filter({ hasText: '回关' }).first()
    // Read before following, because the text 回关 then disappears and `fan` would no longer match
    // this person.
    const name = await fan.locator('.nowrap').textContent()
    await fan.tap()
    await page.getByRole('button', { name: '关注', exact: true }).tap()
    await expect(page.getByText('关注成功')).toBeVisible()
    await page.goBack()
    // The list was loaded before the follow, so the change has to reach it on the way back.
    await expect(page.getByRole('article').filter({ hasText: name! })).toContainText('互相关注')
  })

  test('is led back from a post that is gone', async ({ page }) => {
    // Gives the missing post a page to lead back to. The wait for an article makes sure that it
    // has really opened.
    await page.goto('/#/pages/bbs/index')
    await expect(page.getByRole('article').first()).toBeVisible()
    await page.goto('/#/pages/bbs/imgDetail?id=999')
    await expect(page.getByText('内容已被删除').first()).toBeVisible()
    await expect(page).toHaveURL(/bbs\/index$/)
  })
})

test('live rooms need a mini program, and who has none is told', async ({ page }) => {
  await page.goto('/#/pages/bbs/index')
  await page.getByRole('tab', { name: '直播' }).tap()
  await page.getByRole('button', { name: '观看直播' }).tap()
  await expect(page.getByText('未配置小程序')).toBeVisible()
})

test('a video plays while it is in sight, and asks for no other posts', async ({ page }) => {
  const asked: string[] = []
  // Listens before `goto`, so the requests of the first load are recorded as well.
  page.on('request', request => asked.push(request.url()))
  await page.goto('/#/pages/bbs/playVideo?id=8')
  const video = page.getByRole('article', { name: '三分钟，看一杯茶醒过来' })
  const plays = () => page.locator('video').evaluate((video: HTMLVideoElement) => !video.paused)
  const setHidden = (isHidden: boolean) => page.evaluate(hidden => {
    // `hidden` belongs to the browser and can't simply be assigned. `configurable` allows the
    // second call to define it again, and the event has to be sent by hand because nothing really
    // became hidden.
    Object.defineProperty(document, 'hidden', { value: hidden, configurable: true })
    document.dispatchEvent(new Event('visibilitychange'))
  }, isHidden)
  await expect.poll(plays).toBe(true)
  await setHidden(true)
  await expect.poll(plays).toBe(false)
  await setHidden(false)
  await expect.poll(plays).toBe(true)
  // The tag opens another page over the video, which must stop although the document is still
  // visible.
  await video.getByRole('button', { name: /^#/ }).first().tap()
  await expect.poll(plays).toBe(false)
  // What remains are requests for recommendations without `type=1`; none may have been sent.
  expect(asked.filter(url => url.includes('/getRecommendList/') && !/type=1/.test(url))).toEqual([])
})

test('a guest looks around and is asked to log in for a like', async ({ page }) => {
  await page.goto('/#/pages/bbs/index')
  await page.getByRole('article').first().getByRole('button', { name: '点赞' }).tap()
  await expect(page.getByRole('button', { name: /登录/ }).first()).toBeVisible()
  // Opens the community again as a member, on a tab that belongs to their account.
  await startAsMember(page, '/pages/bbs/index?active=0')
  await expect(page.getByRole('tab', { name: '关注' })).toHaveAttribute('aria-selected', 'true')
})
