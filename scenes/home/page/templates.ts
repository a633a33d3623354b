import {toRecords} from '@app/runtime/parse/toRecords'
import {RecommendSceneSupportType} from '../../common/scene/recommendTypeTables'

export type Template = (typeof RecommendSceneSupportType)[number] & {
  recommendSceneType: number | string
  triggerType?: 'manual' | 'auto'
  scenePic?: string
  sceneBigPic?: string
}

/**
 * Parses the templates in a response and adds the texts, images and colors for their type. Drops templates whose type
 * this version doesn't know.
 */
export function parseTemplates(reply: unknown): Template[] {
  if (typeof reply !== 'object' || reply === null) throw new Error('The response has no templates')
  const {recommendIfEnableList} = reply as {recommendIfEnableList?: unknown}
  return toRecords<Template>(recommendIfEnableList).flatMap(template => {
    const typeDetails = RecommendSceneSupportType[template.recommendSceneType as number]
    if (!typeDetails) return []
    const images = {scenePic: toImageUrl(template.scenePic), sceneBigPic: toImageUrl(template.sceneBigPic)}
    return {...template, ...images, ...typeDetails} as Template
  })
}

const toImageUrl = (image: unknown) => (typeof image === 'string' ? image : '')
