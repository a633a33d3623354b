import {getImageUrl} from '../../originPlaceholder'
import type {Grade} from '../types'

export interface Benefit {
  rightsType: string
  rightsName: string
  descr: string
  imgUrl: string
}

export const grades: readonly Grade[] = ['Starter', 'Entry', 'Basic', 'Plus', 'Pro']

const createBenefit = (lowestGrade: Grade, rightsType: string, rightsName: string, descr: string, image: string) => ({
  lowestGrade,
  rightsType,
  rightsName,
  descr,
  imgUrl: getImageUrl(image),
})

/** Benefits of plans, each with the lowest grade that includes it. */
const benefits = [
  createBenefit('Starter', 'storageStrategy', 'Cloud storage', 'Keep your recordings for 30 days.', 'cloud'),
  createBenefit(
    'Entry',
    'localRecordDownload',
    'Memory card downloads',
    'Download recordings from the memory card.',
    'save',
  ),
  createBenefit('Entry', 'deviceShareStrategy', 'Sharing', 'Share your cameras with your family.', 'share'),
  createBenefit(
    'Basic',
    'humanAlarmStrategy',
    'Person detection',
    'Get an alert as soon as someone is there.',
    'human',
  ),
  createBenefit('Basic', 'dailyQuickLook', 'Daily quick review', 'A short video of each day.', 'play'),
  createBenefit('Basic', 'securityReportStrategy', 'Security report', 'Everything that happened this week.', 'secur'),
  createBenefit('Plus', 'DescriptiveAlert', 'Descriptive alerts', 'Alerts that describe what happened.', 'message'),
  createBenefit('Plus', 'messagePushFilter', 'Smart alert filter', 'Get only the alerts that matter.', 'notif'),
  createBenefit('Plus', 'shapeDetection', 'Person recognition', 'Tells your family and strangers apart.', 'people'),
  createBenefit('Plus', 'inspectionStrategy', 'Camera check', 'Get notified when a camera needs attention.', 'search'),
  createBenefit('Pro', 'continuousCloudStorage', 'Continuous recording', 'Never miss a moment.', 'video'),
]

/** Returns the benefits of a grade, including those of lower grades. */
export const getBenefits = (grade: Grade): Benefit[] =>
  benefits
    .filter(({lowestGrade}) => grades.indexOf(lowestGrade) <= grades.indexOf(grade))
    .map(({lowestGrade, ...benefit}) => benefit)

/** Returns the benefits of a grade, with descriptions in HTML. */
export const getBenefitsWithHtml = (grade: Grade): Benefit[] =>
  getBenefits(grade).map(benefit => ({
    ...benefit,
    descr: `<p>${benefit.descr} <a href="https://example.com/${benefit.rightsType}">Learn more</a></p>`,
  }))
