import {AppText} from '@app/ui/AppText'
import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'

interface PlanCardFooterProps {
  /** Tag such as "Auto-renewal"; may be empty. */
  tag?: string | undefined
  tagColor: string
  tagBackground: string
  /** Camera count to show beside the tag. */
  children: ReactNode
}

/**
 * Bottom line of a plan card. The tag sits in the card's corner and wraps below the cameras if both don't fit on one
 * line.
 */
export const PlanCardFooter = ({tag, tagColor, tagBackground, children}: PlanCardFooterProps) => (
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
  // Negative margins move the tag into the card's padding.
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
