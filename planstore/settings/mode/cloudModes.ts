import {businessText} from '../../core/texts/businessText'

/** Cloud recording modes, with their translation keys and images. */
export const cloudModeOptions = {
  event: {
    title: 'mode_event_based_cloud_option',
    note: undefined,
    image: 'recordsOnEvents',
    text: 'mode_event_based_recording_explain',
  },
  uninterrupted: {
    title: 'mode_uninterrupted_cloud_option',
    note: 'mode_aor_storage_mode_device_notice',
    image: 'recordsAllDay',
    text: 'plan_record_timed_snapshot_explain',
  },
} as const
export type CloudMode = keyof typeof cloudModeOptions

export const isCloudMode = (mode: string): mode is CloudMode => Object.hasOwn(cloudModeOptions, mode)

/** Returns the title of a mode, or an empty string for a mode unknown to this version. */
export const formatModeTitle = (mode: string): string =>
  isCloudMode(mode) ? businessText(cloudModeOptions[mode].title) : ''
