import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {StyleSheet} from 'react-native'
import type {DetailBlock} from '../core/types'
import {BlockTexts} from './BlockTexts'
import {FullWidthImage} from './FullWidthImage'

/** Block with text above an image. */
export function CardBlock({data, index}: {data: DetailBlock; index: number}) {
  const {colors} = usePluginTheme()
  const {mainTitle, subTitle, content, pic, style} = data
  return (
    <>
      {(mainTitle || subTitle || content) !== '' && (
        <BlockTexts
          data={data}
          isCentered={style !== 'left'}
          color={colors.c40}
          contentColor={colors.c41}
          style={[styles.texts, index > 0 && styles.later]}
        />
      )}
      {pic !== '' && <FullWidthImage uri={pic} />}
    </>
  )
}

const styles = StyleSheet.create({texts: {paddingBottom: 20}, later: {paddingTop: 20}})
