import {toRecord} from '@app/runtime/parse/toRecord'

interface Problem {
  /** Field of the inspection's findings. */
  field: string
  /** Values of the field that mean that the problem exists. */
  values: string[]
  /** Result of an inspection that found the problem. */
  result: string
}

/** Problems that an inspection can find. If there are several, the first one counts. */
const problems: Problem[] = [
  {field: 'devStatus', values: ['1'], result: 'offline'},
  // Despite its name, this result means that the camera is in privacy mode.
  {field: 'privacyMask', values: ['1'], result: 'noPrivacyMask'},
  {field: 'cloudDecode', values: ['1'], result: 'noCloudDecode'},
  {field: 'networkStatus', values: ['1'], result: 'noWifi'},
  {field: 'storage', values: ['1', '2'], result: 'noStorage'},
  {field: 'storage', values: ['3'], result: 'noStorageService'},
]

/**
 * Returns why an inspection has no snapshot: the first problem that it found, or that it had no permission for the live
 * view. If there is no such reason, returns the server's verdict, such as "normal".
 */
export function getInspectionResult(report: Record<string, unknown>): string {
  const findings = toRecord(report.reportJson) ?? {}
  const problem = problems.find(({field, values}) => values.includes(String(findings[field])))
  if (problem) return problem.result
  // Without findings, only the server's verdict counts, even if the permission is missing.
  const hasFindings = Object.keys(findings).length > 0
  if (hasFindings && report.authStatus === 'off') return 'noPromission'
  return String(report.inspectionResult ?? '')
}
