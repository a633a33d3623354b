import {FastImage} from '@app/services/ui/FastImage'
import {useScaleSize} from '@app/ui/useScaleSize'
import {getImage} from '../core/images/getImage'

/** Icon that marks a grade with descriptive alerts. */
export function AiIcon({size}: {size: number}) {
  const scaleSize = useScaleSize()
  const side = scaleSize(size)
  return <FastImage source={getImage('ai_sign')} style={{width: side, height: side}} />
}
