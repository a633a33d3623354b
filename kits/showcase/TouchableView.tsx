import {createTouchable} from '@app/ui/createTouchable'

export const TouchableView = createTouchable({throttleMs: 300})
