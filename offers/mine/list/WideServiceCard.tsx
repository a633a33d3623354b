import {FastImage} from '@app/services/ui/FastImage'
import {ImageBackground} from '@app/services/ui/ImageBackground'
import {TouchableView} from '@app/services/ui/TouchableView'
import {StyleSheet, View} from 'react-native'
import {CardTexts} from './CardTexts'
import {CornerBadge} from './CornerBadge'
import type {CardProps} from './cardProps'

/** Card for the user's only service. It fills the page's width, and its icon extends beyond the top edge. */
export function WideServiceCard({look, badge, title, text, isRTL, elementId, onPress}: CardProps) {
  const mirrored = isRTL && styles.mirrored
  return (
    <TouchableView elementId={elementId} onPress={onPress} style={styles.card}>
      <ImageBackground source={look.background} resizeMode="cover" style={styles.background} imageStyle={mirrored}>
        <View style={styles.area}>
          <CardTexts title={title} text={text} colors={look} />
        </View>
      </ImageBackground>
      <FastImage source={look.icon} resizeMode="contain" style={[styles.icon, mirrored]} />
      {badge !== '' && <CornerBadge text={badge} color={look.badgeText} background={look.badge} top={-5} />}
    </TouchableView>
  )
}

const styles = StyleSheet.create({
  card: {height: 90},
  background: {height: 90, borderRadius: 20, overflow: 'hidden'},
  area: {flex: 1, justifyContent: 'center'},
  icon: {position: 'absolute', end: 17, bottom: 13, width: 80, height: 96},
  mirrored: {transform: [{scaleX: -1}]},
})
