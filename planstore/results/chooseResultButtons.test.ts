import {initI18n} from '@app/runtime/i18n/initI18n'
import {t} from '@app/runtime/i18n/t'
import {planStoreTables} from '@app/texts/planstore/tables'
import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {expect, test} from 'vitest'
import {parsePlanDetail} from '../core/records/parsePlanDetail'
import {chooseResultButtons} from './chooseResultButtons'
import {parseResultParams} from './parseResultParams'

await initI18n({tables: planStoreTables}, 'en-US')

const camera = sampleCameras.frontDoor

interface Purchase {
  /** Fields of the plan, which is for one camera by default. */
  plan?: object
  cameras?: object[]
  /** Parameters of the result screen. */
  params?: object
  /** Whether the server finds no camera that could use the plan. */
  hasNoCamera?: boolean
}

function getButtons({plan, cameras = [camera], params, hasNoCamera = false}: Purchase) {
  const detail = parsePlanDetail({strategyInfo: {allowDeviceNum: 1, bindDeviceNum: 1, ...plan}, deviceList: cameras})
  return chooseResultButtons({...detail, result: parseResultParams(params), hasNoCamera})
}

const planWithContinuousRecording = {rightList: ['continuousCloudStorage'], allowDeviceNum: 2, bindDeviceNum: 2}
const recordingCamera = {deviceId: 'a', supportCloudAOR: true}
const fromPromotion = {customInfo: {isFromPromotion: 'true'}}
const forCamera = {deviceInfo: camera}

test.each<[string, Purchase, string[]]>([
  ['a user without a camera', {hasNoCamera: true, cameras: []}, ['Save for Later']],
  [
    'the camera that the plan was bought for, even if `hasNoCamera` is set',
    {hasNoCamera: true, params: forCamera},
    ['View Now'],
  ],
  [
    'a camera that can record continuously',
    {plan: planWithContinuousRecording, cameras: [recordingCamera]},
    ['Set Cloud Recording Mode', 'Manage Plan'],
  ],
  [
    'a shared camera, whose recording mode only its owner can set',
    {plan: planWithContinuousRecording, cameras: [{...recordingCamera, isShare: true}]},
    ['View Now'],
  ],
  ['several selected cameras', {params: {customInfo: {batchBuy: 'true'}}}, ['Manage Plan', 'Done']],
  ['a promotion', {params: fromPromotion}, ['Manage Plan', 'Done']],
  ['a promotion for a single camera', {params: {...fromPromotion, ...forCamera}}, ['View Now']],
  ['a plan with room for more cameras', {plan: {allowDeviceNum: 4, bindDeviceNum: 2}}, ['Link Cameras', 'Later']],
  ['a plan that is full because each lens counts', {plan: {allowDeviceNum: 2, virtualCamera: 2}}, ['View Now']],
])('offers the next steps for %s', (_case, purchase, labels) => {
  expect(getButtons(purchase).map(({text}) => t(text))).toEqual(labels)
})

test.each(['using', 'waiting'])('"Later" opens the tab that has the new plan: %s', strategyStatus => {
  const buttons = getButtons({plan: {allowDeviceNum: 4, strategyStatus}, cameras: []})
  const later = buttons.find(({text}) => t(text) === 'Later')
  expect(later?.to).toMatchObject({params: {tablabelIndex: strategyStatus}})
})
