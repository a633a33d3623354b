import {TouchableView} from '@app/kits/agent/agentKit'
import {useTheme} from '@app/kits/agent/theme'
import {useNativeDriver} from '@app/ui/nativeDriver'
import {useEffect, useState} from 'react'
import {Animated, StyleSheet, View} from 'react-native'
import type {Recommend} from '../../core/types'
import {CardText} from '../common/CardText'

export interface SubSuggestListProps {
  recommends: readonly Recommend[]
  maxWidth: number
  elementId: string
  onSend(ask: {content: string; toolName: string | undefined}): void
}

/** Suggested questions to tap. Whenever they change, they slide in one after another, from the bottom up. */
export function SubSuggestList(props: SubSuggestListProps) {
  const questionsKey = JSON.stringify(props.recommends.map(({question, toolName}) => [question, toolName]))
  // A new key remounts the list, which restarts the animation.
  return <AnimatedSuggestions key={questionsKey} {...props} />
}

function AnimatedSuggestions({recommends, maxWidth, elementId, onSend}: SubSuggestListProps) {
  const {colors} = useTheme()
  const [rows] = useState(() =>
    recommends.map((recommend, id) => ({...recommend, id, progress: new Animated.Value(0)})),
  )
  useEffect(() => {
    const moves = rows.map(({progress}) => Animated.timing(progress, {toValue: 1, duration: 312, useNativeDriver}))
    const entrance = Animated.stagger(67, moves.reverse())
    entrance.start()
    return () => entrance.stop()
  }, [rows])
  return (
    <View style={styles.list}>
      {rows.map(({id, question, toolName, progress}) => {
        const translateY = progress.interpolate({inputRange: [0, 1], outputRange: [14, 0]})
        return (
          <Animated.View key={id} style={{maxWidth, opacity: progress, transform: [{translateY}]}}>
            <TouchableView
              elementId={elementId}
              onPress={() => onSend({content: question, toolName})}
              style={[styles.chip, {backgroundColor: colors.c43, borderColor: colors.c52}]}
            >
              <CardText>{question}</CardText>
            </TouchableView>
          </Animated.View>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  list: {alignItems: 'flex-start', gap: 10},
  chip: {paddingHorizontal: 16, paddingVertical: 10, borderWidth: 0.5, borderRadius: 20},
})
