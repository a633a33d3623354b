import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, useWindowDimensions} from 'react-native'
import {TouchableView} from './TouchableView'

export interface CommonProblemProps {
  top?: number
  right?: number
  onPress?: () => void
  elementId?: string
}

/** Tab at the edge of the screen that leads to frequently asked questions. */
export function CommonProblem({top, right = 0, onPress, elementId = ''}: CommonProblemProps) {
  const {colors} = usePluginTheme()
  const {height} = useWindowDimensions()
  return (
    <TouchableView
      elementId={elementId}
      onPress={() => onPress?.()}
      style={[styles.tab, {top: top ?? height - 180, right, backgroundColor: colors.c43}]}
    >
      <AppText numberOfLines={1} adjustsFontSizeToFit color={colors.c10}>
        {t('services:service.introduce.faq')}
      </AppText>
    </TouchableView>
  )
}

const styles = StyleSheet.create({
  tab: {
    position: 'absolute',
    width: 80,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderTopLeftRadius: 25,
    borderBottomLeftRadius: 25,
    boxShadow: '2px 0 3px rgba(0, 0, 0, 0.3)',
  },
})
