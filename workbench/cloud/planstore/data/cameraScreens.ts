import {byDeviceId} from '../../household/sampleCameras'
import {getImageUrl} from '../../originPlaceholder'
import type {Fields} from '../../types'

/** Benefits that a camera doesn't support although its plan includes them, by device ID. */
export const unsupportedBenefits = byDeviceId({recorder: ['messagePushFilter', 'shapeDetection']})

/** Benefit upgrades that are available to a camera, by device ID. */
export const benefitUpgrades = byDeviceId<Fields>({
  frontDoor: {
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
})

/** Plans that are included in a camera's mobile contract, by device ID. */
export const operatorPlans = byDeviceId<Fields>({
  withOperatorPlan: {serviceDays: 90, grade: 'Basic', rightsList: ['storageStrategy'], ISPGoodsId: 'operator-90'},
})

const HOUR = 60 * 60_000
const createReportJson = (fields: object) =>
  JSON.stringify({devStatus: 0, privacyMask: 0, cloudDecode: 0, networkStatus: 0, storage: 0, ...fields})

/** Latest inspection reports of cameras, by device ID. Three are always from today, even shortly after midnight. */
export const inspections = byDeviceId<(now: number) => Fields>({
  frontDoor: now => {
    const midnight = new Date(now).setHours(0, 0, 0, 0)
    const today = (part: number) => Math.floor(midnight + ((now - midnight) * part) / 4)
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
})

/** People whom the user's cameras recognize. */
export const recognizedPeople = ['Robin', 'Kim', 'Sam'].map((name, index) => ({
  featureId: `face-${index + 1}`,
  memberName: name,
  authAvatarUrl: getImageUrl(`people ${name}`),
}))
