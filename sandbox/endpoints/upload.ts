import type { Endpoints } from '../protocol'

export default {
  'POST /app/fileUpload/imageUpload': ({ shop, data, headers }) => {
    const [, type, content] = /^data:(.+?);base64,(.*)$/.exec(data.base64)!
    const number = shop.uploads.push({ type: type!, content: Buffer.from(content!, 'base64') }) - 1
    const platFileUrl = `http://${headers.host}/static/upload/${number}`
    return data.flag === 'video' ? { platFileUrl, videoPageUrl: `http://${headers.host}/static/role_bg.png` } : { platFileUrl }
  },
} satisfies Endpoints
