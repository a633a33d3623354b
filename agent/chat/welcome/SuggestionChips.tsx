import {Text, TouchableView} from '@app/kits/agent/agentKit'
import {useTheme} from '@app/kits/agent/theme'
import {useNativeDriver} from '@app/ui/nativeDriver'
import {useEffect, useState} from 'react'
import {Animated, ScrollView, StyleSheet} from 'react-native'
import type {AgentSuggestion} from '../../core/types'
import {useIsRecording} from '../voice/useVoice'

export interface SuggestionChipsProps {
  suggestions: readonly AgentSuggestion[]
  onPick(suggestion: AgentSuggestion): void
}

/** Chips for groups of suggested questions, which slide in when they first appear. */
export function SuggestionChips({suggestions, onPick}: SuggestionChipsProps) {
  const {colors, isRTL} = useTheme()
  // A tap would open the keyboard or the list of all devices over the recording.
  const isLocked = useIsRecording()
  const [offsetX] = useState(() => new Animated.Value(-40))
  useEffect(() => {
    const step = (toValue: number) => Animated.timing(offsetX, {toValue, duration: 500, useNativeDriver})
    const slide = Animated.sequence([step(15), step(0)])
    slide.start()
    return () => slide.stop()
  }, [offsetX])
  return (
    <Animated.View style={[styles.box, {transform: [{translateX: isRTL ? Animated.multiply(offsetX, -1) : offsetX}]}]}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.chips}>
        {suggestions.map(suggestion => (
          <TouchableView
            key={suggestion.module}
            hitSlop={{top: 4, bottom: 4}}
            elementId="ZUZedoz_suggestList_3ndg12"
            disabled={isLocked}
            onPress={() => onPick(suggestion)}
            style={[styles.chip, {backgroundColor: colors.c114}, isLocked && styles.dimmed]}
          >
            <Text size={14} color={colors.c40}>
              {suggestion.module}
            </Text>
          </TouchableView>
        ))}
      </ScrollView>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  box: {flexShrink: 1, marginTop: 20},
  chips: {flexDirection: 'row', flexWrap: 'wrap', gap: 12, paddingBottom: 12},
  dimmed: {opacity: 0.5},
  chip: {paddingHorizontal: 16, paddingVertical: 10, borderRadius: 20},
})
