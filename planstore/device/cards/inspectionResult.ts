import {recordOf} from '@app/runtime/read/recordOf'
import type {PictureName} from '../../core/pictures/pictures'

interface Placeholder {
  image: PictureName
  text?: string
}

/** What stands where an inspection has no snapshot to show. */
export const placeholders: Record<string, Placeholder> = {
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

/** The first problem that an inspection found, else the server's verdict, which also stands for findings that can't be read. */
export function inspectionResult({reportJson, authStatus, inspectionResult: verdict}: Record<string, unknown>): string {
  const findings = recordOf(reportJson) ?? {}
  const problem = problems.find(([field, values]) => values.includes(String(findings[field])))
  if (problem) return problem[2]
  // Without findings nobody knows whether the picture may be shown: the verdict stands.
  return authStatus === 'off' && Object.keys(findings).length ? 'noPromission' : String(verdict ?? '')
}
