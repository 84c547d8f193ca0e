/*
 * Handles daily sign-in, growth levels, the points ledger and the tasks that earn points. The
 * signed days are the base: streaks, the calendar of the week and the sign-in task are all worked
 * out from them on request and not stored. Doing a task and collecting its points are separate
 * steps, and the collected set remembers which rewards were taken. Signing in raises growth at
 * once, while its points come through collect, either in the same request or in a later call to
 * receive.
 */
import { earnPoints, grow, nothing, pointsOf, type Belongings } from '../belongings'
import { caller, type Call, type Endpoints } from '../call'
import type { Member } from '../members'
import { pageOf, Refusal } from '../protocol'
import { levelOf, levels, tasks } from '../seed/levels'
import { news } from '../seed/notices'
import { DAY, moment } from '../time'

/**
 * The first ten characters of the stamp, the day as YYYY-MM-DD. Signed days are stored and
 * compared in this form.
 */
const dayOf = (time: number) => moment(time).slice(0, 10)
const today = () => dayOf(Date.now())

/** How many days in a row end today, or yesterday while today is still open. */
function streak({ signed }: Belongings) {
  // An unsigned today does not break the row. With yesterday and the day before signed, the count
  // is 2 before today's sign-in and 3 after it.
  let time = signed.includes(today()) ? Date.now() : Date.now() - DAY
  let days = 0
  // Steps back a day at a time and ends at the first unsigned day, so the result is 0 when the
  // starting day is unsigned.
  for (; signed.includes(dayOf(time)); time -= DAY) days++
  return days
}

/**
 * The task types that accumulate accepts; it refuses the rest.
 */
const SIGN_IN = ['0', '1']

/** Tasks for points, by their id. */
const JOBS: Record<string, { name: string, point: number, key: () => string, isDone: (own: Member) => boolean }> = {
  1: { name: '每日签到', point: tasks[0]!.value, key: today, isDone: own => own.signed.includes(today()) },
  4: { name: '实名认证', point: 50, key: () => '4', isDone: own => !!own.identity },
}

function collect(own: Member, id: string) {
  // An unknown id leaves all four undefined, and the test of key below turns that into the
  // refusal.
  const { name, point, key, isDone } = JOBS[id] ?? {}
  if (!key || !isDone!(own) || own.collected.has(key())) throw new Refusal('200022', '没有可以领取的奖励')
  // The key decides how often a task pays. Sign-in uses the current day and can be collected
  // daily, while identity uses the constant '4' and pays once.
  own.collected.add(key())
  earnPoints(own, point!, name!)
}

/** Signs a member in, once a day; a whole week in a row earns more. */
function signIn(own: Member) {
  const { name, value } = tasks[0]!
  if (own.signed.includes(today())) throw new Refusal('200020', '今天已经签到过了')
  // Must come before streak below, so that today is part of the count.
  own.signed.push(today())
  grow(own, value, name)
  // Pays on day 7, 14, 21 and so on of an unbroken row. The count is at least 1 here, so 0 can't
  // trigger it.
  if (streak(own) % 7 === 0) earnPoints(own, 50, '连续签到7天')
}

function accumulate(call: Call) {
  if (!SIGN_IN.includes(call.query.type!)) throw new Refusal('200021', '这项任务完成后会自动到账')
  // Signing in has to come first, because collect refuses job 1 until today is signed. On a second
  // call the same day signIn throws and collect is not reached.
  signIn(caller(call))
  collect(caller(call), '1')
}

/** How often a member has done each task that counts for itself. */
function done(own: Member, key: string) {
  switch (key) {
    case '0': return streak(own)
    case '3': return own.birthday ? 1 : 0
    case '4': return own.orders.filter(({ step }) => step === 'commented').length
    // Tasks without a count of their own show 0.
    default: return 0
  }
}

/** Whether a member has done a task that the merchant wrote. */
const IS_DONE: Record<string, (own: Member) => boolean> = {
  signIn: own => own.signed.includes(today()),
  profile: own => !!own.birthday,
  address: own => !!own.addresses.length,
  // Counts as done when no order is waiting for a comment, which also holds for a member without
  // orders.
  comment: own => !own.orders.some(({ step }) => step === 'received'),
}

/** Levels, points and what stands in the member's accounts. */
export default {
  'POST /merchantAccount/app/getMerchantAccountInf': call => {
    const own = caller(call)
    return {
      virtualAmt: own.balance, virtualName: '元', cashAmt: own.earnings, integralAmt: pointsOf(own),
      couponNum: own.coupons.filter(({ status }) => !status).length, unread: news.filter(({ docId }) => !own.readNotices.has(docId)).length,
    }
  },
  'POST /merchantAccount/app/getMerchantAccountProfitInf': call => ({ profitAmt: caller(call).earnings, todayProfitAmt: 0, frozAmt: 0 }),

  'GET /membershipValue/levelInfo': call => {
    const { growth, levelUntil = '永久有效' } = caller(call)
    return { ...levelOf(growth), value: growth, vipOverTime: levelUntil, levelList: levels }
  },
  'GET /membershipValue/cumulationValue/': accumulate,
  'POST /membershipValue/cumulationValue/': accumulate,
  'GET /membershipValue/logList/{page}/{pageSize}': call => {
    const own = caller(call)
    return { value: own.growth, ...pageOf(own.growthLog, call.params) }
  },

  'GET /api/point/base': call => ({ available: pointsOf(caller(call)) }),
  'GET /api/point/explain/{type}': () => ({ explain: '<p>购物每满1元得1积分，签到、评价和分享也能得积分。</p><p>100积分抵1元，积分自到账起一年内有效。</p>' }),
  'GET /api/point/homeList/': () => ({
    list: [
      { showPlace: 2, showPic: '/static/prize/leaf.svg', showName: '积分任务', showType: '1' },
      { showPlace: 2, showPic: '/static/prize/gift.svg', showName: '积分抽奖', showType: '2' },
      { showPlace: 2, showPic: '/static/prize/tea.svg', showName: '积分兑换', showType: '3' },
      { showPlace: 1, showPic: '/static/pages/gift.webp', showName: '积分抽奖', showType: '2' },
    ],
  }),
  'GET /api/point/job/': call => {
    const own = caller(call)
    const job = (id: number, jobGroup: string, pointType: string, jobName: string, point: number, hasDoTime = 0) => {
      // 1 when the task is done but its points are not collected yet. After today's sign-in
      // hasDoTime is 1, waits 1 and hasReceiveTime 0; collecting turns the last two into 0 and 1.
      // Job 5 has no entry in JOBS, so it never waits.
      const waits = Number(!!hasDoTime && !!JOBS[id] && !own.collected.has(JOBS[id].key()))
      return { id, jobGroup, pointType, jobName, point, rewardType: 1, isReveive: 0, hasDoTime, doLimitTime: 1, hasReceiveTime: hasDoTime - waits, reveiveLimitTime: 1, canReceiveTime: waits, isOver: hasDoTime }
    }
    // For tasks in JOBS, whose name, points and state come from there so that the list agrees with
    // what collect will pay.
    const open = (id: number, pointType: string) => job(id, '1', pointType, JOBS[id]!.name, JOBS[id]!.point, Number(JOBS[id]!.isDone(own)))
    return {
      list: [
        open(1, '01'), job(2, '1', '02', '分享好物', 5), job(3, '1', '03', '推荐新朋友', 100), open(4, '04'),
        job(5, '2', '05', '升级为云野会员', 500, Number(own.growth >= levels[2]!.membershipValue)),
      ],
    }
  },
  'POST /api/point/creat/{id}': call => {
    // Signs in without collecting; the points for the task wait for a call to receive.
    signIn(caller(call))
    return { isOver: 1 }
  },
  'POST /api/point/receive/{id}': call => collect(caller(call), call.params.id!),
  // Pages of the points ledger count from 0.
  'GET /api/point/pointList/{type}/{page}/{pageSize}': call => {
    const { type, page, pageSize } = call.params
    // Type '0' keeps everything, '1' the gains and any other type the rest. A change of -20 under
    // type '2' compares false with false and stays.
    const changes = caller(call).points.filter(({ changeAmt }) => type === '0' || (type === '1') === changeAmt > 0)
    return pageOf(changes, { page: Number(page) + 1, pageSize })
  },
  'GET /api/point/taskList': call => {
    const own = caller(call)
    // The first two fields are defaults that a task may override, while signed and speedValue
    // follow the spread and win over it.
    return { list: tasks.map(task => ({ limitCount: '', isFinish: false, ...task, signed: own.signed.includes(today()) ? 1 : 0, speedValue: done(own, task.key) })) }
  },
  'POST /api/point/getTaskStatus': call => {
    const own = call.shop.members.byToken(call.headers.token)
    // Status 0 means done and 1 still open. Guests and unknown task types get 1.
    return { list: (call.data.task ?? []).map((task: { taskType: string }) => ({ ...task, status: own && IS_DONE[task.taskType]?.(own) ? 0 : 1 })) }
  },

  // Guests look at a week that nobody has signed yet.
  'POST /api/point/signInfo': call => {
    const own = call.shop.members.byToken(call.headers.token) ?? nothing()
    // Finds the first day of the current block of seven. With 9 days signed including today, (9 -
    // 1) % 7 is 1 and the block starts yesterday; with 3 days and today still open, it starts
    // three days ago and today is the fourth.
    const first = Date.now() - (streak(own) - Number(own.signed.includes(today()))) % 7 * DAY
    return {
      todayStatus: own.signed.includes(today()),
      continueDay: streak(own),
      datas: Array.from({ length: 7 }, (_, index) => {
        const day = dayOf(first + index * DAY)
        return { day: day === today() ? '今天' : day.slice(5).replace('-', '.'), status: own.signed.includes(day) ? 1 : 0 }
      }),
    }
  },
  'POST /api/point/signConfig': call => ({ signRemind: !!call.shop.members.byToken(call.headers.token)?.signRemind }),
  'POST /api/point/signRemind': call => { caller(call).signRemind = call.data.remindStatus === '1' },
} satisfies Endpoints
