import {getImageUrl} from '../../originPlaceholder'
import type {Grade} from '../types'

export interface Benefit {
  rightsType: string
  rightsName: string
  descr: string
  imgUrl: string
}

export const grades: readonly Grade[] = ['Starter', 'Entry', 'Basic', 'Plus', 'Pro']

const right = (from: Grade, rightsType: string, rightsName: string, descr: string, image: string) => ({
  from,
  rightsType,
  rightsName,
  descr,
  imgUrl: getImageUrl(image),
})

/** Benefits of plans, each with the lowest grade that includes it. */
const rights = [
  right('Starter', 'storageStrategy', 'Cloud storage', 'Keep your recordings for 30 days.', 'cloud'),
  right('Entry', 'localRecordDownload', 'Memory card downloads', 'Download recordings from the memory card.', 'save'),
  right('Entry', 'deviceShareStrategy', 'Sharing', 'Share your cameras with your family.', 'share'),
  right('Basic', 'humanAlarmStrategy', 'Person detection', 'Get an alert as soon as someone is there.', 'human'),
  right('Basic', 'dailyQuickLook', 'Daily quick review', 'A short video of each day.', 'play'),
  right('Basic', 'securityReportStrategy', 'Security report', 'Everything that happened this week.', 'secur'),
  right('Plus', 'DescriptiveAlert', 'Descriptive alerts', 'Alerts that describe what happened.', 'message'),
  right('Plus', 'messagePushFilter', 'Smart alert filter', 'Get only the alerts that matter.', 'notif'),
  right('Plus', 'shapeDetection', 'Person recognition', 'Tells your family and strangers apart.', 'people'),
  right('Plus', 'inspectionStrategy', 'Camera check', 'Get notified when a camera needs attention.', 'search'),
  right('Pro', 'continuousCloudStorage', 'Continuous recording', 'Never miss a moment.', 'video'),
]

/** Returns the benefits of a grade, including those of lower grades. */
export const getBenefits = (grade: Grade): Benefit[] =>
  rights.filter(({from}) => grades.indexOf(from) <= grades.indexOf(grade)).map(({from, ...right}) => right)

/** Returns the benefits of a grade, with descriptions in HTML. */
export const getBenefitsWithHtml = (grade: Grade): Benefit[] =>
  getBenefits(grade).map(right => ({
    ...right,
    descr: `<p>${right.descr} <a href="https://example.com/${right.rightsType}">Learn more</a></p>`,
  }))
