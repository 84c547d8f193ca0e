import type { Call, Endpoints } from '../call'
import { Refusal } from '../protocol'

function save({ shop, data, headers }: Call) {
  const [, type, content] = /^data:(.+?);base64,(.*)$/.exec(data.base64)!
  // A web page or a script would act in the app's name for everybody who opens it.
  if (!/^(image\/(?!svg)|video\/)/.test(type!)) throw new Refusal('100001', '只能上传图片或视频')
  const number = shop.uploads.push({ type: type!, content: Buffer.from(content!, 'base64') }) - 1
  const platFileUrl = `http://${headers.host}/static/upload/${number}.${type!.split('/')[1]}`
  return data.flag === 'video' ? { platFileUrl, videoPageUrl: `http://${headers.host}/static/role_bg.png` } : { platFileUrl }
}

export default {
  'POST /app/fileUpload/imageUpload': save,
  'POST /app/fileUpload/uploadFileToAliOSS': save,
  'POST /app/fileUpload/uploadBase64FileToAliOSS': save,
} satisfies Endpoints
