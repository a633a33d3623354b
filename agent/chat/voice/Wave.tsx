import {Animation} from '@app/ui/Animation'
import {type StyleProp, View, type ViewStyle} from 'react-native'
import {useKeptAnimation} from './useKeptAnimation'

export interface WaveProps {
  /** Letting go sends. */
  keep: boolean
  style?: StyleProp<ViewStyle>
}

/** Moves while the microphone listens. */
export function Wave({keep, style}: WaveProps) {
  const listening = useKeptAnimation('listening')
  const cancelling = useKeptAnimation('cancelling')
  const animation = keep ? listening : cancelling
  return <View style={style}>{animation && <Animation key={String(keep)} source={animation} style={fill} />}</View>
}

const fill = {width: '100%', height: '100%'} as const
