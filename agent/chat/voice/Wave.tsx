import {Animation} from '@app/ui/Animation'
import {type StyleProp, View, type ViewStyle} from 'react-native'
import {useCachedAnimation} from './useCachedAnimation'

export interface WaveProps {
  /** Whether the recording will be sent when it ends, rather than discarded. */
  willSend: boolean
  style?: StyleProp<ViewStyle>
}

/** Sound wave that is animated while recording. */
export function Wave({willSend, style}: WaveProps) {
  const listening = useCachedAnimation('listening')
  const canceling = useCachedAnimation('canceling')
  const animation = willSend ? listening : canceling
  // The key makes the other animation start from its first frame.
  const key = willSend ? 'listening' : 'canceling'
  return <View style={style}>{animation && <Animation key={key} source={animation} style={fill} />}</View>
}

const fill = {width: '100%', height: '100%'} as const
