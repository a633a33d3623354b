import {AppText} from '@app/ui/AppText'
import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'

interface PlanCardFootProps {
  /** How the plan goes on; may be empty. */
  tag?: string | undefined
  tagColor: string
  tagBackground: string
  /** The plan's cameras. */
  children: ReactNode
}

/** The last line of a plan's card. A tag stands in the card's corner, below the cameras where both don't fit beside each other. */
export const PlanCardFoot = ({tag, tagColor, tagBackground, children}: PlanCardFootProps) => (
  <View style={styles.foot}>
    {children}
    {tag ? (
      <AppText size={11} color={tagColor} style={[styles.tag, {backgroundColor: tagBackground}]}>
        {tag}
      </AppText>
    ) : null}
  </View>
)

const styles = StyleSheet.create({
  foot: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', columnGap: 8, rowGap: 4},
  // It reaches into the card's padding.
  tag: {
    marginStart: 'auto',
    marginEnd: -15,
    marginBottom: -15,
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 10,
    overflow: 'hidden',
  },
})
