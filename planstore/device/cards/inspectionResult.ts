import {toRecord} from '@app/runtime/parse/toRecord'
import type {ImageName} from '../../core/images/getImage'

interface Placeholder {
  image: ImageName
  text?: string
}

/** Placeholders for inspections without a snapshot, by result. */
export const inspectionPlaceholders: Record<string, Placeholder> = {
  normal: {image: 'list_normal'},
  abnormal: {image: 'noNormal'},
  offline: {image: 'offlineMini', text: 'inspection.detail.report.device'},
  noCloudDecode: {image: 'noCloudDecode', text: 'inspection.detail.report.secret'},
  noWifi: {image: 'noNetwork', text: 'inspection.detail.report.network'},
  noStorage: {image: 'noStorage', text: 'inspection.storage.resolved'},
  noStorageService: {image: 'noStorageService', text: 'inspection.storage1.resolved'},
  noPromission: {image: 'noPromission', text: 'inspection.detail.report.premission1'},
  noPrivacyMask: {image: 'private', text: 'inspection.detail.report.privacy1'},
}

const problems: [field: string, values: string[], result: string][] = [
  ['devStatus', ['1'], 'offline'],
  ['privacyMask', ['1'], 'noPrivacyMask'],
  ['cloudDecode', ['1'], 'noCloudDecode'],
  ['networkStatus', ['1'], 'noWifi'],
  ['storage', ['1', '2'], 'noStorage'],
  ['storage', ['3'], 'noStorageService'],
]

/** Returns the first problem that an inspection found, or else usually the server's overall result. */
export function inspectionResult({reportJson, authStatus, inspectionResult: verdict}: Record<string, unknown>): string {
  const findings = toRecord(reportJson) ?? {}
  const problem = problems.find(([field, values]) => values.includes(String(findings[field])))
  if (problem) return problem[2]
  // Without findings, it's unknown whether the image may be shown, so keep the server's result.
  return authStatus === 'off' && Object.keys(findings).length ? 'noPromission' : String(verdict ?? '')
}
