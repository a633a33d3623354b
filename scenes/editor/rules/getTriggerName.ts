import type {ExteriorItem} from '../../core/types'

/** Returns a trigger's name without the value that follows it in stored titles such as "Brightness: >50%". */
export const getTriggerName = (exterior: ExteriorItem | undefined): string => exterior?.title.split(':')[0] ?? ''
