import type {ComponentType} from 'react'
import type {AnswerEntry, AnswerItem} from '../conversation/entries'
import {AnswerChips} from './AnswerChips'
import {ActionMsg} from './items/ActionMsg'
import {ActivityBanner} from './items/ActivityBanner'
import {AnswerChoices} from './items/AnswerChoices'
import {AnswerLinks} from './items/AnswerLinks'
import {DeviceRouteList} from './items/DeviceRouteList'
import {GoodsResultList} from './items/GoodsResultList'
import {HtmlAnswer} from './items/HtmlAnswer'
import type {ItemProps} from './items/itemProps'
import {LinkButton} from './items/LinkButton'
import {MarkdownAnswer} from './items/MarkdownAnswer'
import {MediaBlocks} from './items/MediaBlocks'
import {PickList} from './items/PickList'
import {PlainText} from './items/PlainText'
import {SearchResults} from './items/SearchResults'
import {RichTextErrorBoundary} from './rich/RichTextErrorBoundary'
import {TypewriterText} from './TypewriterText'

const itemComponents: {[Kind in AnswerItem['kind']]: ComponentType<ItemProps<Kind>>} = {
  text: PlainText,
  markdown: MarkdownAnswer,
  html: HtmlAnswer,
  banner: ActivityBanner,
  link: LinkButton,
  goods: GoodsResultList,
  links: DeviceRouteList,
  pick: PickList,
  choices: AnswerChoices,
  linkGroups: AnswerLinks,
  search: SearchResults,
  media: MediaBlocks,
  action: ActionMsg,
  unknown: () => null,
}

/** Kinds of items that show while the first text is still being typed out. All others wait until it has finished. */
const shownWhileTyping: ReadonlySet<AnswerItem['kind']> = new Set(['html', 'banner'])

export function AnswerItems({answer, newest}: {answer: AnswerEntry; newest: boolean}) {
  const {id, stage, items} = answer
  if (stage === 'thinking' || stage === 'thought') return null
  const isTyping = stage === 'typing'
  return items.map((item, index) => {
    const ItemComponent = itemComponents[item.kind] as ComponentType<ItemProps<AnswerItem['kind']>>
    const isText = item.kind === 'text' || item.kind === 'markdown'
    const isBeingTyped = isTyping && isText && index === 0
    const isShown = !isTyping || shownWhileTyping.has(item.kind)
    return (
      // biome-ignore lint/suspicious/noArrayIndexKey: the items of an answer never change their order
      <RichTextErrorBoundary key={index}>
        {isBeingTyped && <TypewriterText id={id} text={item.content} />}
        {isShown && <ItemComponent item={item} answer={answer} newest={newest} />}
        {!isTyping && item.chips && <AnswerChips chips={item.chips} plan={answer.plan} disabled={!newest} />}
      </RichTextErrorBoundary>
    )
  })
}
