import {businessText} from '../../core/texts/businessText'

/** Cloud recording modes, with their translation keys and images. */
export const modes = {
  event: {
    title: 'mode_event_based_cloud_option',
    note: undefined,
    picture: 'recordsOnEvents',
    text: 'mode_event_based_recording_explain',
  },
  uninterrupted: {
    title: 'mode_uninterrupted_cloud_option',
    note: 'mode_aor_storage_mode_device_notice',
    picture: 'recordsAllDay',
    text: 'plan_record_timed_snapshot_explain',
  },
} as const
export type CloudMode = keyof typeof modes

export const isMode = (mode: string): mode is CloudMode => Object.hasOwn(modes, mode)

/** Returns the title of a mode, or an empty string for a mode unknown to this version. */
export const modeTitle = (mode: string): string => (isMode(mode) ? businessText(modes[mode].title) : '')
