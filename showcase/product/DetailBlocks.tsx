import type {ProductDetail} from '../core/types'
import {CardBlock} from './CardBlock'
import {TemplateBlock} from './TemplateBlock'

/** What the makers tell of a product. Kinds that this app doesn't know are left out. */
export const DetailBlocks = ({blocks}: {blocks: ProductDetail['detailList']}) =>
  blocks.map((block, index) => {
    // biome-ignore lint/suspicious/noArrayIndexKey: a block is its place
    if (block?.type === 'card') return <CardBlock key={index} data={block} index={index} />
    // biome-ignore lint/suspicious/noArrayIndexKey: a block is its place
    if (block?.type === 'embeddedTemplate') return <TemplateBlock key={index} data={block} />
    return null
  })
