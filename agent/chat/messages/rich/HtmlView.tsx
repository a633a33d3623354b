import {LongPressContext} from '@app/kits/agent/Tooltip'
import {parseNumber} from '@app/runtime/parse/fields'
import {AppText} from '@app/ui/AppText'
import {codeFont} from '@app/ui/codeFont'
import {Fragment, type ReactNode, use} from 'react'
import {Pressable, ScrollView, StyleSheet, Text, type TextStyle, View, type ViewStyle} from 'react-native'
import {getColumnWidths} from './getColumnWidths'
import type {HtmlBlock, HtmlInline, HtmlTag} from './parseHtml'

type Attributes = HtmlTag['attributes']

export interface HtmlViewProps {
  blocks: readonly HtmlBlock[]
  /** Text styles by tag. `text` is the style of all text. */
  styles: Record<string, TextStyle>
  /**
   * Custom renderers by tag, for block and inline elements. `words` is the text of an inline element, and empty for a
   * block.
   */
  elements: Record<string, (attributes: Attributes, words: string) => ReactNode>
  /** Color of the lines in tables, of horizontal rules and beside quotes. */
  lineColor?: string
  onLink(address: string): void
}

/** Renders the parsed HTML of an answer with native components. */
export function HtmlView({blocks, styles, elements, lineColor, onLink}: HtmlViewProps) {
  // The blocks never change their order, so the index can be the key.
  const renderBlocks = (
    list: readonly HtmlBlock[],
    style: TextStyle | undefined,
    parent?: HtmlTag,
    /** Column widths of the surrounding table. */
    widths: readonly number[] = [],
  ): ReactNode[] =>
    list.map((block, at) => {
      const key = String(at)
      if ('inlines' in block)
        return (
          <AppText key={key} style={style}>
            {block.inlines.map(renderInline)}
          </AppText>
        )
      const {tag, attributes} = block
      const renderElement = getOwn(elements, tag)
      if (renderElement) return <Fragment key={key}>{renderElement(attributes, '')}</Fragment>
      const {marginVertical, ...text} = getOwn(styles, tag) ?? {}
      const columns = tag === 'table' ? getColumnWidths(block.children) : widths
      const inner = renderBlocks(block.children, {...style, ...getOwn(inlineStyles, tag), ...text}, block, columns)
      if (tag === 'table')
        return (
          <Table key={key} lineColor={lineColor}>
            {inner}
          </Table>
        )
      if (tag === 'li')
        return (
          <View key={key} style={blockStyles.li}>
            <AppText style={[style, {marginEnd: 6}]}>
              {parent?.tag === 'ol' ? `${(parseNumber(parent.attributes.start) ?? 1) + at}.` : '•'}
            </AppText>
            <View style={blockStyles.rest}>{inner}</View>
          </View>
        )
      // A paragraph in a list item has no margin, so that it is aligned with its bullet.
      const margin = parent?.tag === 'li' ? 0 : marginVertical
      return (
        <View
          key={key}
          style={[
            {borderColor: lineColor, marginVertical: margin},
            getOwn(blockStyles, tag),
            parent?.tag === 'tr' && {width: widths[at], flexGrow: widths[at]},
          ]}
        >
          {inner}
        </View>
      )
    })

  const renderInline = (inline: HtmlInline, at: number): ReactNode => {
    if (typeof inline === 'string') return inline
    const key = String(at)
    const {tag, attributes, inlines} = inline
    const renderElement = getOwn(elements, tag)
    if (renderElement) {
      const text = inlines.filter(inner => typeof inner === 'string').join('')
      return <Fragment key={key}>{renderElement(attributes, text)}</Fragment>
    }
    const {href = ''} = attributes
    const isLink = /^https?:\/\//i.test(href)
    return (
      <Text
        key={key}
        role={isLink ? 'link' : undefined}
        // Only links that can be opened look like links.
        style={(isLink || tag !== 'a') && [getOwn(inlineStyles, tag), getOwn(styles, tag)]}
        onPress={isLink ? () => onLink(href) : undefined}
      >
        {inlines.map(renderInline)}
      </Text>
    )
  }

  return <View>{renderBlocks(blocks, styles.text)}</View>
}

/**
 * Table that scrolls horizontally. It handles the long press on the answer by itself, as iOS doesn't scroll anything
 * inside a pressable view.
 */
function Table({lineColor, children}: {lineColor: string | undefined; children: ReactNode}) {
  return (
    <ScrollView horizontal contentContainerStyle={blockStyles.wide}>
      <Pressable
        accessible={false}
        tabIndex={-1}
        onLongPress={use(LongPressContext)}
        style={[blockStyles.table, {borderColor: lineColor}]}
      >
        {children}
      </Pressable>
    </ScrollView>
  )
}

/** Looks up a tag, ignoring inherited properties. Tags come from the server, and one could be named `constructor`. */
const getOwn = <T,>(table: Record<string, T>, tag: string): T | undefined =>
  Object.hasOwn(table, tag) ? table[tag] : undefined

const bold: TextStyle = {fontWeight: 'bold'}
const italic: TextStyle = {fontStyle: 'italic'}
const strikethrough: TextStyle = {textDecorationLine: 'line-through'}
const underlined: TextStyle = {textDecorationLine: 'underline'}
const code: TextStyle = {fontFamily: codeFont}

const inlineStyles: Record<string, TextStyle> = {
  b: bold,
  strong: bold,
  th: bold,
  em: italic,
  i: italic,
  s: strikethrough,
  del: strikethrough,
  u: underlined,
  ins: underlined,
  a: underlined,
  code,
  pre: code,
}

const blockStyles: Record<string, ViewStyle> = StyleSheet.create({
  images: {flexDirection: 'row', flexWrap: 'wrap', rowGap: 6},
  li: {flexDirection: 'row'},
  rest: {flex: 1},
  wide: {flexGrow: 1},
  table: {flexGrow: 1, borderWidth: 1, borderRadius: 6, marginVertical: 5},
  tr: {flexDirection: 'row'},
  td: {padding: 6},
  th: {padding: 6},
  blockquote: {borderStartWidth: 3, paddingStart: 10},
  hr: {borderTopWidth: 1, marginVertical: 10},
})
