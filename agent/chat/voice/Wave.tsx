import {Animation} from '@app/ui/Animation'
import {type StyleProp, View, type ViewStyle} from 'react-native'
import {useCachedAnimation} from './useCachedAnimation'

export interface WaveProps {
  /** Whether the recording will be sent when it ends, rather than discarded. */
  keep: boolean
  style?: StyleProp<ViewStyle>
}

/** Sound wave that is animated while recording. */
export function Wave({keep, style}: WaveProps) {
  const listening = useCachedAnimation('listening')
  const cancelling = useCachedAnimation('cancelling')
  const animation = keep ? listening : cancelling
  return <View style={style}>{animation && <Animation key={String(keep)} source={animation} style={fill} />}</View>
}

const fill = {width: '100%', height: '100%'} as const
