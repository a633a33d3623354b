import {GetRecommendationV3} from '../../core/services'
import {storage} from '../../core/storage'
import type {AgentSuggestion} from '../../core/types'

const keyOf = (userId = '') => `RN_Agent_Cache_${userId}_RecommendTypes`

/** The user's last suggestions; empty before the first. */
export const keptSuggestions = async (userId: string | undefined): Promise<readonly AgentSuggestion[]> =>
  (await storage.get<readonly AgentSuggestion[]>(keyOf(userId))) ?? []

/** Fresh suggestions, which are also kept. Empty when the server has none. */
export async function loadSuggestions(userId: string | undefined): Promise<readonly AgentSuggestion[]> {
  const {recommendations = []} = await GetRecommendationV3()
  if (recommendations.length) await storage.save(keyOf(userId), recommendations)
  return recommendations
}
