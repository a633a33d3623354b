import {reportError} from '@app/runtime/errors/reportError'
import {parseString} from '@app/runtime/parse/fields'
import {toRecords} from '@app/runtime/parse/toRecords'
import {parseQuestions} from '../../core/parseQuestions'
import {GetRecommendationV3} from '../../core/services/chatServices'
import {storage} from '../../core/storage'
import type {AgentSuggestion} from '../../core/types'

/** Parses the server's list of suggestions, dropping those without a name. */
const parseSuggestions = (list: unknown): readonly AgentSuggestion[] =>
  toRecords<AgentSuggestion>(list)
    .map(({module, questionList, ...rest}) => ({
      ...rest,
      module: parseString(module),
      questionList: parseQuestions(questionList),
    }))
    .filter(({module}) => module !== '')

const getStorageKey = (userId = '') => `RN_Agent_Cache_${userId}_RecommendTypes`

/** Loads the user's cached suggestions, or an empty list if none are cached yet. */
export const loadCachedSuggestions = async (userId: string | undefined): Promise<readonly AgentSuggestion[]> =>
  parseSuggestions(await storage.get(getStorageKey(userId)))

/** Fetches new suggestions and caches them. The list is empty if the server has none. */
export async function fetchSuggestions(userId: string | undefined): Promise<readonly AgentSuggestion[]> {
  const response = await GetRecommendationV3()
  const suggestions = parseSuggestions(response?.recommendations)
  if (suggestions.length > 0) storage.save(getStorageKey(userId), suggestions).catch(reportError)
  return suggestions
}
