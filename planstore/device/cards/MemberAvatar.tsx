import {settings} from '@app/runtime/edition/settings'
import {session} from '@app/runtime/session'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {getBusinessImage} from '../../core/images/getBusinessImage'
import {buildEncryptedImageProps} from './buildEncryptedImageProps'

/** Avatar of a family member, with a placeholder if there is no image or it hasn't loaded yet. */
export function MemberAvatar({url = ''}: {url?: string}) {
  const {colors} = usePluginTheme()
  const [isLoaded, setLoaded] = useState(false)
  const placeholder = <FastImage source={getBusinessImage('normalShapeRecognitionIcon')} style={styles.fill} />
  if (!url) return <View style={styles.avatar}>{placeholder}</View>
  const encryptedImage = {
    url,
    location: {sequenceUrls: [url]},
    decryption: {userKeySalt: session.userId + settings.avatarSalt},
  }
  return (
    <View style={styles.avatar}>
      <FastImage
        {...buildEncryptedImageProps(encryptedImage)}
        resizeMode="cover"
        style={[styles.fill, {borderWidth: 1.5, borderColor: colors.c43}]}
        onLoad={() => setLoaded(true)}
      />
      {!isLoaded && placeholder}
    </View>
  )
}

const SIZE = 25
const styles = StyleSheet.create({
  avatar: {width: SIZE, height: SIZE, marginStart: -11},
  fill: {position: 'absolute', width: SIZE, height: SIZE, borderRadius: SIZE / 2},
})
