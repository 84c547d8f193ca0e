/**
 * Supplies the live rooms with start times that move with the clock. The fixed rows hold an offset
 * in hours, and `liveRooms` turns it into Unix seconds at every call, so a room that starts in 5
 * hours does so however long the process has run.
 */
const HOUR = 3600

/** Live rooms of the shop's mini program; their start is told in hours from now. */
const rooms = [
  { roomid: 11, name: '开园第一天，带你去茶山', feeds_img: '/static/scenery/1.webp', live_status: '101', hours: -1 },
  { roomid: 12, name: '樱桃装箱现场，边装边尝', feeds_img: '/static/goods/cherry-2.webp', live_status: '102', hours: 5 },
  { roomid: 13, name: '一口铸铁锅炖三道菜', feeds_img: '/static/goods/pot-1.webp', live_status: '103', hours: -50 },
  { roomid: 14, name: '春茶怎么挑，老师傅说了算', feeds_img: '/static/goods/longjing-2.webp', live_status: '103', hours: -90 },
  { roomid: 15, name: '试播', feeds_img: '/static/goods/lamp-1.webp', live_status: '107', hours: -400 },
]

/**
 * `hours` is taken out and replaced by `start_time`: -50 becomes now minus 180000 seconds. Room 14
 * alone gets `close_replay` '1'. The rows themselves stay unchanged.
 */
export const liveRooms = () => rooms.map(({ hours, ...room }) =>
  ({ ...room, start_time: Math.round(Date.now() / 1000) + hours * HOUR, close_replay: room.roomid === 14 ? '1' : '0', isSub: false }))
