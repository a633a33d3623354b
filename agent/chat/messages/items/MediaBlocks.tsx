import {scaleElementSize} from '@app/runtime/phone/screenScale'
import {StyleSheet, View} from 'react-native'
import {openUrl} from '../../../core/bridge'
import {parseTaskMode} from '../../../core/links/parseTaskMode'
import {showOpenFailure} from '../../../core/showOpenFailure'
import {CardText} from '../../common/CardText'
import type {MediaBlock} from '../../conversation/entries'
import {ImageThumb} from '../rich/ImageThumb'
import {toMediaUrl} from '../rich/toMediaUrl'
import {VideoThumb} from '../rich/VideoThumb'
import {useMediaViewer} from '../useMediaViewer'
import type {ItemProps} from './itemProps'
import {OptionButton} from './OptionButton'

/** Blocks of text, images, videos and links. */
export const MediaBlocks = ({item: {blocks}, newest}: ItemProps<'media'>) => (
  <View>
    {blocks.map((block, at) => (
      <Block key={String(at)} block={block} isLast={at === blocks.length - 1} disabled={!newest} />
    ))}
  </View>
)

interface BlockProps {
  block: MediaBlock
  isLast: boolean
  disabled: boolean
}

function Block({block, isLast, disabled}: BlockProps) {
  const space = {marginBottom: scaleElementSize(16)}
  switch (block.type) {
    case 'text':
      return (
        <View style={space}>
          {block.lines.map((line, at) => (
            <CardText key={String(at)}>{line}</CardText>
          ))}
        </View>
      )
    case 'image':
      return (
        <View style={[styles.grid, !isLast && space]}>
          {block.addresses.map((url, index) => (
            <ImageThumb key={String(index)} url={url} index={index} contentLength={block.addresses.length} />
          ))}
        </View>
      )
    case 'video':
      return block.addresses.map((url, at) => <VideoThumb key={String(at)} url={url} lastMedia={isLast} />)
    case 'route':
      return <Routes routes={block.routes} disabled={disabled} />
  }
}

type Route = Extract<MediaBlock, {type: 'route'}>['routes'][number]

function Routes({routes, disabled}: {routes: readonly Route[]; disabled: boolean}) {
  const {openImage} = useMediaViewer()
  function openRoute({type, url}: Route) {
    if (type === 'task') {
      // Opens the link, and shows a toast if that fails.
      void parseTaskMode(url)
      return
    }
    const webUrl = toMediaUrl(url)
    if (!webUrl) return
    if (type === 'image') openImage(webUrl)
    if (type === 'h5') openUrl(webUrl).catch(showOpenFailure)
  }
  return (
    <View style={{gap: scaleElementSize(16)}}>
      {routes.map((route, at) => (
        <OptionButton
          key={String(at)}
          text={route.content}
          disabled={disabled}
          onPress={() => openRoute(route)}
          elementId="ZUZedoz_pressRichMsgRoute_68fghj88"
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({grid: {flexDirection: 'row', flexWrap: 'wrap'}})
