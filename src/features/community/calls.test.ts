/*
 * Checks that an upload is posted as JSON with its data unchanged.
 */
import { tryCalls } from '@/gateway/tryCalls'
import { uploadToStorage } from './api'

tryCalls([
  [() => uploadToStorage({ base64: 'a' }), 'POST /app/fileUpload/uploadFileToAliOSS', { json: { base64: 'a' } }],
])
