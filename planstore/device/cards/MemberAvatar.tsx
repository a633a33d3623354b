import {settings} from '@app/runtime/edition/settings'
import {session} from '@app/runtime/session'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {businessPicture} from '../../core/pictures/businessPicture'
import {encryptedPicture} from './encryptedPicture'

/** Avatar of a family member, with a placeholder if there is no image or it hasn't loaded yet. */
export function MemberAvatar({url = ''}: {url?: string}) {
  const {colors} = usePluginTheme()
  const [isLoaded, setLoaded] = useState(false)
  const plain = <FastImage source={businessPicture('normalShapeRecognitionIcon')} style={styles.fill} />
  if (!url) return <View style={styles.avatar}>{plain}</View>
  const userKeySalt = session.userId + settings.avatarWord
  const sequence = {sequenceUrls: [url]}
  return (
    <View style={styles.avatar}>
      <FastImage
        {...encryptedPicture(url, {...sequence, userKeySalt}, {...sequence, deCode: {userKeySalt}})}
        resizeMode="cover"
        style={[styles.fill, {borderWidth: 1.5, borderColor: colors.c43}]}
        onLoad={() => setLoaded(true)}
      />
      {!isLoaded && plain}
    </View>
  )
}

const SIDE = 25
const styles = StyleSheet.create({
  avatar: {width: SIDE, height: SIDE, marginStart: -11},
  fill: {position: 'absolute', width: SIDE, height: SIDE, borderRadius: SIDE / 2},
})
