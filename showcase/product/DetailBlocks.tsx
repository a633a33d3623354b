import type {ProductDetail} from '../core/types'
import {CardBlock} from './CardBlock'
import {TemplateBlock} from './TemplateBlock'

/** The blocks of a product's description. Unknown types are left out. */
export const DetailBlocks = ({blocks}: {blocks: ProductDetail['detailList']}) =>
  blocks.map((block, index) => {
    // biome-ignore lint/suspicious/noArrayIndexKey: a block is identified by its position
    if (block?.type === 'card') return <CardBlock key={index} data={block} isFirst={index === 0} />
    // biome-ignore lint/suspicious/noArrayIndexKey: a block is identified by its position
    if (block?.type === 'embeddedTemplate') return <TemplateBlock key={index} data={block} />
    return null
  })
