import {ScrollView, type ScrollViewProps} from 'react-native'
import {RtlScrollContext} from './Touchable'

/** Horizontal scroll view for cards or buttons. */
export function HorizontalScroll({rtl, children, ...rest}: ScrollViewProps & {rtl: boolean}) {
  return (
    // On iOS, a tap on the status bar scrolls the page to the top only if no other scroll view has `scrollsToTop`.
    <ScrollView horizontal scrollsToTop={false} showsHorizontalScrollIndicator={false} {...rest}>
      <RtlScrollContext value={rtl}>{children}</RtlScrollContext>
    </ScrollView>
  )
}
