import {getImageUrl} from '../../originPlaceholder'
import type {Fields} from '../../types'
import {MONTH, type Plan, type SampleData, YEAR} from '../types'
import {createTrialSampleData, trials, trialsOnlyOffer} from './free'

const plan = (fields: Partial<Plan> & Pick<Plan, 'id' | 'grade' | 'lenses'> & {daysLeft?: number}) => ({
  chargeType: 'vipStrategy' as const,
  serviceTime: MONTH,
  cameras: 1,
  renews: false,
  payAppId: '1',
  orderNo: String(fields.id + 8500),
  ...fields,
})

/** Sample data for the camera screens, the plan hub and the user's plans. */
export const devices: SampleData = {
  cameras: {
    c15: createTrialSampleData({...trialsOnlyOffer, isAgain: true}, trials.basicAgain),
    c16: {
      hadPlan: true,
      ...createTrialSampleData({...trialsOnlyOffer, isAgain: true}, trials.plusAgain, trials.entryAgain),
    },
    c18: {free: {grade: 'Basic', days: 7}},
    c19: {isShared: true},
    c20: {status: {unlimitedFlowFlag: true}, record: {unlimitedFlowFlag: true}},
  },
  plans: [
    plan({
      id: 521,
      grade: 'Plus',
      serviceTime: YEAR,
      cameras: 2,
      renews: true,
      payAppId: '2',
      lenses: ['c12/0', 'c13/0'],
      daysLeft: 150,
      more: {downgrade: true},
    }),
    plan({id: 522, grade: 'Starter', isFree: true, payAppId: '', lenses: ['c15/0'], daysLeft: 20}),
    plan({id: 523, grade: 'Basic', lenses: ['c12/0']}),
    plan({id: 524, grade: 'Basic', serviceTime: YEAR, cameras: 2, lenses: ['c14/0', 'c17/0'], daysLeft: 3}),
    plan({
      id: 525,
      grade: 'Basic',
      serviceTime: YEAR,
      renews: true,
      lenses: ['c19/0'],
      daysLeft: 200,
      isFromOtherUser: true,
      more: {
        strategyOwnerId: 'kim',
        strategyOwnerEmail: 'kim@example.com',
        strategyOwnerIcon: getImageUrl('people Kim'),
      },
    }),
    plan({
      id: 531,
      chargeType: 'aiInsightStrategy',
      grade: 'Basic',
      renews: true,
      lenses: ['c12/0'],
      daysLeft: 25,
    }),
    {
      id: 525,
      chargeType: 'vipStrategy',
      grade: 'Basic',
      serviceTime: YEAR,
      cameras: 1,
      renews: false,
      lenses: ['c19/0'],
      daysLeft: 200,
      isFromOtherUser: true,
    },
    plan({id: 534, grade: 'Basic', renews: true, payAppId: '6', lenses: [], onlyUnused: true}),
  ],
  offers: [],
  displays: [],
}

/** Benefits that a camera doesn't support although its plan includes them, by device ID. */
export const unsupportedBenefits: Record<string, string[]> = {d2: ['messagePushFilter', 'shapeDetection']}

/** Benefit upgrades that are available to a camera, by device ID. */
export const benefitUpgrades: Record<string, Fields> = {
  d1: {
    popConfigId: 7,
    popIntervalTimeUnit: 'day',
    popIntervalTime: 7,
    popTitle: {content: 'New in your plan'},
    popText: {content: 'Add AI search to your camera at no extra cost.'},
    popRightDesc: {content: 'Describe what you remember to find the recording.'},
    popSafetyDesc: {content: 'Only you can see your recordings.'},
    popBackPicUrl: {content: getImageUrl('head guard')},
    popRightPicUrl: {content: getImageUrl('card search')},
  },
}

/** Plans that are included in a camera's mobile contract, by device ID. */
export const operatorPlans: Record<string, Fields> = {
  c17: {serviceDays: 90, grade: 'Basic', rightsList: ['storageStrategy'], ISPGoodsId: 'operator-90'},
}

const HOUR = 60 * 60_000
const createReportJson = (fields: object) =>
  JSON.stringify({devStatus: 0, privacyMask: 0, cloudDecode: 0, networkStatus: 0, storage: 0, ...fields})

/** Latest inspection reports of cameras, by device ID. Three are always from today, even shortly after midnight. */
export const inspections: Record<string, (now: number) => Fields> = {
  d1: now => {
    const midnight = new Date(now).setHours(0, 0, 0, 0)
    const today = (part: number) => midnight + ((now - midnight) * part) / 4
    return {
      devicePassword: 'secret of d1',
      abilityRefs: '1,8072001,12',
      reportList: [
        {
          time: today(3),
          reportJson: createReportJson({}),
          inspectionResult: 'normal',
          authStatus: 'on',
          imgUrl: getImageUrl('camera'),
        },
        {
          time: String(today(2)),
          reportJson: createReportJson({privacyMask: 1}),
          inspectionResult: 'normal',
          authStatus: 'on',
        },
        null,
        {time: today(1), reportJson: '{"devStatus":', inspectionResult: 'abnormal', authStatus: 'on'},
        {time: midnight - 5 * HOUR, reportJson: createReportJson({devStatus: 1}), inspectionResult: 'abnormal'},
      ],
    }
  },
}

/** People whom the user's cameras recognize. */
export const recognizedPeople = ['Robin', 'Kim', 'Sam'].map((name, index) => ({
  featureId: `face-${index + 1}`,
  memberName: name,
  authAvatarUrl: getImageUrl(`people ${name}`),
}))
