import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import {StyleSheet} from 'react-native'
import {BenefitCard, CardHeader, type CardHeaderProps} from './BenefitCard'

interface BenefitEntryCardProps extends CardHeaderProps {
  describe: string
  elementId: string
  onPress(): void
}

/** Benefit card with a header and a description. */
export function BenefitEntryCard({describe, elementId, onPress, ...head}: BenefitEntryCardProps) {
  const {colors} = usePluginTheme()
  return (
    <BenefitCard elementId={elementId} onPress={onPress}>
      <CardHeader {...head} />
      <AppText size={14} color={colors.c41} style={styles.text}>
        {describe}
      </AppText>
    </BenefitCard>
  )
}

const styles = StyleSheet.create({text: {marginStart: 40}})
