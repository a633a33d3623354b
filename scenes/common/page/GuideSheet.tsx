import {LModal} from '@app/kits/lkit/LModal'
import {LPageControl} from '@app/kits/lkit/LPageControl'
import {Text} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import {trackLibraryUse} from '@app/runtime/trackLibraryUse'
import {DirectedView} from '@app/ui/DirectedView'
import {Pager} from '@app/ui/Pager'
import {SheetButton} from '@app/ui/SheetButton'
import {Touchable} from '@app/ui/Touchable'
import {useEffect, useState} from 'react'
import {Image, type ImageSourcePropType, ScrollView, StyleSheet, useWindowDimensions, View} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'

export interface GuidePage {
  images: readonly ImageSourcePropType[]
  title?: string | undefined
  /** Paragraphs. Empty ones are skipped. */
  texts: readonly (string | undefined)[]
  /** Label of the button, "Next" by default. */
  button?: string | undefined
}

export interface GuideSheetProps {
  visible: boolean
  pages: readonly GuidePage[]
  colors: {
    page: string
    panel: string
    title: string
    text: string
    brand: string
    onBrand: string
    /** Color of the dots for images that aren't in view. */
    dot: string
  }
  /** Analytics IDs of the two buttons. */
  elementIds: {next: string; close: string}
  /** Called when the user closes the sheet or finishes the last page. */
  onClose(): void
}

const IMAGE_ASPECT_RATIO = 375 / 338

/** Sheet that introduces a feature in several pages, each with images that advance automatically. */
export function GuideSheet({visible, pages, colors, elementIds, onClose}: GuideSheetProps) {
  const {width, height} = useWindowDimensions()
  const insets = useSafeAreaInsets()
  const [pageIndex, setPageIndex] = useState(0)
  const [imageIndex, setImageIndex] = useState(0)
  useEffect(() => trackLibraryUse('carousel'), [])
  const page = pages[pageIndex]
  if (!page) return null

  function showPage(index: number) {
    setPageIndex(index)
    setImageIndex(0)
  }
  function showNextPage() {
    const isLastPage = pageIndex === pages.length - 1
    if (isLastPage) onClose()
    else showPage(pageIndex + 1)
  }
  // Limit the height, or the images would leave no room for the texts and the button on a wide screen.
  const imageHeight = Math.min(width / IMAGE_ASPECT_RATIO, height / 2)
  const imageWidth = imageHeight * IMAGE_ASPECT_RATIO
  return (
    <LModal
      visible={visible}
      popup
      animationType="slide-up"
      maskClosable
      onClose={onClose}
      onAnimationEnd={isShown => {
        if (!isShown) showPage(0)
      }}
      style={{flex: 1, marginTop: insets.top, backgroundColor: colors.page, ...styles.sheet}}
      bodyStyle={styles.body}
    >
      <Pager
        key={pageIndex}
        data={page.images}
        width={width}
        height={imageHeight}
        autoplayMs={3000}
        loop
        onIndexChange={setImageIndex}
        renderItem={source => (
          <Image source={source} style={[styles.image, {width: imageWidth, height: imageHeight}]} />
        )}
      />
      <View style={[styles.panel, {backgroundColor: colors.panel, paddingBottom: insets.bottom + 16}]}>
        {/* Always left to right, like the images. */}
        <DirectedView rtl={false}>
          <LPageControl
            numberOfPages={page.images.length}
            currentPage={imageIndex}
            indicatorStyle={[styles.dot, {backgroundColor: colors.dot}]}
            currentIndicatorStyle={[styles.dot, {backgroundColor: colors.brand}]}
          />
        </DirectedView>
        {page.title ? (
          <Text role="heading" size={20} color={colors.title} numberOfLines={2} style={styles.title}>
            {page.title}
          </Text>
        ) : null}
        <ScrollView key={pageIndex} style={styles.texts}>
          {page.texts.filter(Boolean).map(text => (
            <Text key={text} size={16} color={colors.text} style={styles.text}>
              {text}
            </Text>
          ))}
        </ScrollView>
        <SheetButton
          label={page.button || t('common_next')}
          look={{text: colors.onBrand, fill: colors.brand, radius: 22, height: 44, fontSize: 15}}
          elementId={elementIds.next}
          onPress={showNextPage}
        />
      </View>
      <Touchable
        aria-label={t('common_close')}
        hitSlop={8}
        elementId={elementIds.close}
        style={[styles.close, {backgroundColor: colors.panel}]}
        onPress={onClose}
      >
        <Text size={24} color={colors.title} style={styles.cross}>
          ×
        </Text>
      </Touchable>
    </LModal>
  )
}

const styles = StyleSheet.create({
  sheet: {width: '100%', borderTopLeftRadius: 16, borderTopRightRadius: 16},
  body: {flex: 1},
  image: {alignSelf: 'center', borderRadius: 15},
  panel: {
    flex: 1,
    marginTop: -15,
    paddingTop: 16,
    paddingHorizontal: 25,
    borderTopLeftRadius: 15,
    borderTopRightRadius: 15,
  },
  dot: {width: 8, height: 8, borderRadius: 4},
  title: {marginTop: 12, fontWeight: 'bold'},
  texts: {flex: 1, marginVertical: 12},
  text: {lineHeight: 24, marginBottom: 8},
  // The close button has its own background, so that it's visible on any image.
  close: {
    position: 'absolute',
    top: 10,
    end: 10,
    width: 30,
    height: 30,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
  },
  cross: {lineHeight: 28},
})
