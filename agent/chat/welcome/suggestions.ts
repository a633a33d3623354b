import {reportError} from '@app/runtime/errors/reportError'
import {parseString} from '@app/runtime/parse/fields'
import {toRecords} from '@app/runtime/parse/toRecords'
import {parseQuestions} from '../../core/parseQuestions'
import {GetRecommendationV3} from '../../core/services/chatServices'
import {storage} from '../../core/storage'
import type {AgentSuggestion} from '../../core/types'

const parseSuggestions = (list: unknown): readonly AgentSuggestion[] =>
  toRecords<AgentSuggestion>(list).flatMap(({module, questionList, ...rest}) => {
    const name = parseString(module)
    return name ? {...rest, module: name, questionList: parseQuestions(questionList)} : []
  })

const getStorageKey = (userId = '') => `RN_Agent_Cache_${userId}_RecommendTypes`

/** Loads the user's cached suggestions, or an empty list if none are cached yet. */
export const loadCachedSuggestions = async (userId: string | undefined): Promise<readonly AgentSuggestion[]> =>
  parseSuggestions(await storage.get(getStorageKey(userId)))

/** Fetches new suggestions and caches them. The list is empty if the server has none. */
export async function fetchSuggestions(userId: string | undefined): Promise<readonly AgentSuggestion[]> {
  const recommendations = parseSuggestions((await GetRecommendationV3())?.recommendations)
  if (recommendations.length) storage.save(getStorageKey(userId), recommendations).catch(reportError)
  return recommendations
}
