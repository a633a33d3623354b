import {ImageBackground} from '@app/services/ui/ImageBackground'
import {TouchableView} from '@app/services/ui/TouchableView'
import {StyleSheet, View} from 'react-native'
import {CardTexts} from './CardTexts'
import {CornerBadge} from './CornerBadge'
import type {CardProps} from './cardProps'

/** Card for one of several services in a row. */
export function ServiceCard({look, badge, title, text, isRTL, elementId, onPress}: CardProps) {
  const mirrored = isRTL && styles.mirrored
  return (
    <TouchableView elementId={elementId} onPress={onPress} style={styles.card}>
      <ImageBackground source={look.background} resizeMode="contain" style={styles.image} imageStyle={mirrored}>
        <View style={styles.area}>
          <CardTexts title={title} text={text} colors={look} />
        </View>
      </ImageBackground>
      {badge !== '' && <CornerBadge text={badge} color={look.badgeText} background={look.badge} top={21} />}
    </TouchableView>
  )
}

const styles = StyleSheet.create({
  card: {width: 303, height: 110, marginHorizontal: 5},
  image: {width: 303, height: 110},
  mirrored: {transform: [{scaleX: -1}]},
  area: {flex: 1, justifyContent: 'center', paddingTop: 25},
})
