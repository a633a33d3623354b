import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {StyleSheet} from 'react-native'
import type {DetailBlock} from '../core/types'
import {BlockTexts} from './BlockTexts'
import {FullWidthImage} from './FullWidthImage'

export interface CardBlockProps {
  data: DetailBlock
  /** Whether this is the first block of the description. */
  isFirst: boolean
}

/** Block with text above an image. */
export function CardBlock({data, isFirst}: CardBlockProps) {
  const {colors} = usePluginTheme()
  const {mainTitle, subTitle, content, pic, style} = data
  const hasText = mainTitle !== '' || subTitle !== '' || content !== ''
  return (
    <>
      {hasText && (
        <BlockTexts
          data={data}
          isCentered={style !== 'left'}
          color={colors.c40}
          contentColor={colors.c41}
          style={[styles.texts, !isFirst && styles.later]}
        />
      )}
      {pic !== '' && <FullWidthImage uri={pic} />}
    </>
  )
}

const styles = StyleSheet.create({texts: {paddingBottom: 20}, later: {paddingTop: 20}})
