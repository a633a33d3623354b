import type {RemoteImageSource} from '@app/runtime/remoteImages'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {TouchableView} from '@app/services/ui/TouchableView'
import {AppText} from '@app/ui/AppText'
import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {Chevron} from '../../common/look/Chevron'

export interface CardHeaderProps {
  image: RemoteImageSource
  title: string
  /** Text in front of the arrow. */
  buttonText?: string | undefined
}

/** Header row of a benefit card. */
export function CardHeader({image, title, buttonText}: CardHeaderProps) {
  const {colors} = usePluginTheme()
  return (
    <View style={styles.head}>
      <FastImage source={image} style={styles.icon} />
      <View style={styles.texts}>
        <AppText size={16} color={colors.c40} style={styles.title}>
          {title}
        </AppText>
        {Boolean(buttonText) && (
          <AppText size={14} color={colors.c10}>
            {buttonText}
          </AppText>
        )}
      </View>
      <Chevron />
    </View>
  )
}

interface BenefitCardProps {
  elementId: string
  onPress(): void
  children: ReactNode
}

/** White card that opens a benefit of the plan. */
export function BenefitCard({elementId, onPress, children}: BenefitCardProps) {
  const {colors} = usePluginTheme()
  return (
    <TouchableView elementId={elementId} style={[styles.card, {backgroundColor: colors.c43}]} onPress={onPress}>
      {children}
    </TouchableView>
  )
}

interface BenefitCardWithButtonsProps extends BenefitCardProps {
  /** Accessibility label of the card's own button. */
  label: string
}

/**
 * Benefit card whose content has buttons of its own. The card's button lies behind the content, which must let all
 * other touches through.
 */
export function BenefitCardWithButtons({label, elementId, onPress, children}: BenefitCardWithButtonsProps) {
  const {colors} = usePluginTheme()
  return (
    <View style={[styles.card, {backgroundColor: colors.c43}]}>
      <TouchableView elementId={elementId} aria-label={label} style={StyleSheet.absoluteFill} onPress={onPress} />
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  card: {gap: 8, padding: 15, borderRadius: 10},
  head: {flexDirection: 'row', alignItems: 'center', gap: 10},
  icon: {width: 30, height: 30},
  // The button text wraps below the title if it doesn't fit beside it.
  texts: {flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 10},
  title: {flexGrow: 1, fontWeight: 'bold'},
})
