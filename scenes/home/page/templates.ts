import {toRecords} from '@app/runtime/parse/toRecords'
import {RecommendSceneSupportType, type RecommendType} from '../../common/scene/recommendTypeTables'

/** Template as the server sends it. */
interface TemplateReply {
  recommendSceneType: number | string
  triggerType?: 'manual' | 'auto'
  scenePic?: unknown
  sceneBigPic?: unknown
}

/** Template with the texts, images and colors for its type. */
export type Template = TemplateReply & RecommendType & {scenePic: string; sceneBigPic: string}

/** Parses the templates in a response. Drops those whose type this version doesn't know. */
export function parseTemplates(reply: unknown): Template[] {
  if (typeof reply !== 'object' || reply === null) throw new Error('The response has no templates')
  const {recommendIfEnableList} = reply as {recommendIfEnableList?: unknown}
  const templates: Template[] = []
  for (const template of toRecords<TemplateReply>(recommendIfEnableList)) {
    const typeDetails = RecommendSceneSupportType[template.recommendSceneType]
    if (!typeDetails) continue
    templates.push({
      ...template,
      scenePic: toImageUrl(template.scenePic),
      sceneBigPic: toImageUrl(template.sceneBigPic),
      ...typeDetails,
    })
  }
  return templates
}

const toImageUrl = (image: unknown) => (typeof image === 'string' ? image : '')
