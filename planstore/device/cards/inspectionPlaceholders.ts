import type {ImageName} from '../../core/images/getImage'

interface InspectionPlaceholder {
  image: ImageName
  /** Translation key of the text that explains the problem. */
  text?: string
}

/** Placeholders for inspections without a snapshot, by result. */
export const inspectionPlaceholders = new Map<string, InspectionPlaceholder>([
  ['normal', {image: 'list_normal'}],
  ['abnormal', {image: 'noNormal'}],
  ['offline', {image: 'offlineMini', text: 'inspection.detail.report.device'}],
  ['noCloudDecode', {image: 'noCloudDecode', text: 'inspection.detail.report.secret'}],
  ['noWifi', {image: 'noNetwork', text: 'inspection.detail.report.network'}],
  ['noStorage', {image: 'noStorage', text: 'inspection.storage.resolved'}],
  ['noStorageService', {image: 'noStorageService', text: 'inspection.storage1.resolved'}],
  ['noPromission', {image: 'noPromission', text: 'inspection.detail.report.premission1'}],
  ['noPrivacyMask', {image: 'private', text: 'inspection.detail.report.privacy1'}],
])
