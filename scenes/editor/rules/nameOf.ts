import type {ExteriorItem} from '../../core/types'

/** A trigger's name without the value that a stored one has after it: "Brightness: >50%". */
export const nameOf = (exterior: ExteriorItem | undefined): string => exterior?.title.split(':')[0] ?? ''
