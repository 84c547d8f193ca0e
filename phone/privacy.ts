import type { Plist } from './plist.ts'

/** What the shop learns of its members, and what for, in Apple's words. */
const COLLECTED = {
  AppFunctionality: [
    'Name', 'PhoneNumber', 'EmailAddress', 'PhysicalAddress', 'PreciseLocation', 'PhotosorVideos', 'PurchaseHistory', 'UserID',
    // Bank cards, what the pharmacy's patients suffer from, reviews and posts, questions to customer service, identity numbers.
    'PaymentInfo', 'Health', 'OtherUserContent', 'CustomerSupport', 'OtherDataTypes',
  ],
  Analytics: ['DeviceID', 'ProductInteraction', 'OtherDiagnosticData'],
}

/** Why plugins ask the phone for what could also tell one from another: each looks only at the app's own files and settings. */
const REASONS = { FileTimestamp: 'C617.1', UserDefaults: 'CA92.1' }

/** What Apple's store wants to know of every app. */
export const PRIVACY: { [key: string]: Plist } = {
  NSPrivacyTracking: false,
  NSPrivacyTrackingDomains: [],
  NSPrivacyCollectedDataTypes: Object.entries(COLLECTED).flatMap(([purpose, types]) => types.map(type => ({
    NSPrivacyCollectedDataType: `NSPrivacyCollectedDataType${type}`,
    NSPrivacyCollectedDataTypeLinked: true,
    NSPrivacyCollectedDataTypeTracking: false,
    NSPrivacyCollectedDataTypePurposes: [`NSPrivacyCollectedDataTypePurpose${purpose}`],
  }))),
  NSPrivacyAccessedAPITypes: Object.entries(REASONS).map(([category, reason]) => ({
    NSPrivacyAccessedAPIType: `NSPrivacyAccessedAPICategory${category}`,
    NSPrivacyAccessedAPITypeReasons: [reason],
  })),
}
