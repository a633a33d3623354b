import {byDeviceId, sampleCameras} from '../../household/sampleCameras'

/** Services of a camera that can be turned on and off. Undefined ones are not supported by the camera. */
export interface ServiceSwitches {
  storage: boolean
  objects: Partial<Record<'human' | 'pet' | 'vehicle' | 'parcel', boolean>>
  mode?: 'event' | 'uninterrupted'
  aiInsight?: boolean
  messagePushFilter?: boolean
  shapeDetection?: boolean
  inspection?: {inspectSwitch: boolean; pushStatus: boolean; authStatus: boolean}
}

/** Default for cameras that aren't listed in `sampleSwitches`. */
export const defaultSwitches: ServiceSwitches = {storage: true, objects: {human: true}, shapeDetection: false}

/** Initial switches of cameras, by device ID. */
export const sampleSwitches = byDeviceId<ServiceSwitches>({
  frontDoor: {
    storage: true,
    objects: {human: true, pet: true, vehicle: true, parcel: true},
    mode: 'event',
    aiInsight: true,
    messagePushFilter: true,
    shapeDetection: true,
    inspection: {inspectSwitch: true, pushStatus: true, authStatus: true},
  },
  encrypted: {
    storage: true,
    objects: {human: true, pet: false, parcel: true},
    mode: 'event',
    aiInsight: true,
    inspection: {inspectSwitch: true, pushStatus: true, authStatus: false},
  },
  withSimCardAfterExpiry: {storage: false, objects: {parcel: true}},
  recordingEvents: {storage: true, objects: {human: true}, mode: 'event'},
  recordingContinuously: {storage: true, objects: {human: true}, mode: 'uninterrupted'},
  offline: {storage: true, objects: {human: true, pet: true}, mode: 'event', aiInsight: true},
})

/** Passwords of the cameras that encrypt their recordings, by device ID. */
export const cameraPasswords = byDeviceId({encrypted: 'camera31'})

/** IDs of the cameras whose services can't be changed, because they are offline. */
export const offlineCameras: ReadonlySet<string> = new Set([sampleCameras.offline.deviceId])

/** Number of today's recordings by type, for cameras that aren't listed in `recordingCountsToday`. */
export const defaultRecordingCounts: Record<number, number> = {2001: 7, 2005: 9}

/** Number of today's recordings for each device ID and type. Some types don't stand for a detected object. */
export const recordingCountsToday = byDeviceId<Record<number, number>>({frontDoor: {2001: 3, 2003: 1, 2009: 2}})
