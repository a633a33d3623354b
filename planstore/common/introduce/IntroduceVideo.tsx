import {Video, type VideoProps} from '@app/services/ui/Video'
import {useNavigation} from '@react-navigation/native'
import {sendVideoPlayResult} from '../../core/track/createPlanTracking'
import {usePlanTracking} from '../../core/track/usePlanTracking'

const v_screen_name = 'vIntroduce'

interface IntroduceVideoProps extends Pick<VideoProps, 'width' | 'height' | 'source' | 'poster' | 'style'> {
  onPlay?(): void
}

/** Video on an introduction page. Analytics events report how long it was watched. */
export function IntroduceVideo({onPlay, ...video}: IntroduceVideoProps) {
  const navigation = useNavigation()
  const {sendScreenClick} = usePlanTracking()
  const reportWatchTime = (seconds: number) =>
    sendVideoPlayResult({v_video_type: video.source, v_screen_name, v_introduce_video_play_time: seconds})
  return (
    <Video
      {...video}
      navigation={navigation}
      onPlay={() => {
        onPlay?.()
        sendScreenClick({v_element_id: 'vIntroduce_videoPlay', v_screen_name})
      }}
      onPause={reportWatchTime}
      onEnd={reportWatchTime}
    />
  )
}
