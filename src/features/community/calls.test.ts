import { tryCalls } from '@/gateway/tryCalls'
import { uploadFile } from './api'

tryCalls([
  [() => uploadFile({ base64: 'a' }), 'POST /app/fileUpload/uploadFileToAliOSS', { json: { base64: 'a' } }],
])
