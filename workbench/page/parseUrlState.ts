import {defaultSettings} from '../host/defaultSettings'
import {parseNestedJson} from '../host/parseHostCall'
import type {PhoneSettings} from '../host/types'

export interface UrlState {
  settings: PhoneSettings
  /** First container to open, written as "<module key>/<component>" in the URL. */
  open?: {module: string; component: string; ext?: unknown}
  /** Whether to show only the phone's screen, without the panels. */
  isScreenOnly: boolean
}

interface PartialUrlState extends Omit<UrlState, 'settings'> {
  settings: Partial<PhoneSettings>
}

const toQueryValue = (value: string | boolean) => {
  if (typeof value === 'string') return value
  return value ? '1' : '0'
}

/** Returns a setting's value from the URL, or its default if the URL doesn't contain it. */
function parseSetting(queryValue: string | null, defaultValue: string | boolean) {
  if (queryValue === null) return defaultValue
  return typeof defaultValue === 'boolean' ? queryValue === '1' : queryValue
}

export function parseUrlState(search: string): UrlState {
  const query = new URLSearchParams(search)
  const settings = Object.entries(defaultSettings).map(([name, value]) => [name, parseSetting(query.get(name), value)])
  const [module, component] = query.get('open')?.split('/') ?? []
  return {
    settings: Object.fromEntries(settings) as unknown as PhoneSettings,
    open: module && component ? {module, component, ext: parseNestedJson(query.get('ext') ?? undefined)} : undefined,
    isScreenOnly: query.get('bare') === '1',
  }
}

/** Builds the URL query from which `parseUrlState` restores this state. Missing settings keep their defaults. */
export function buildUrlQuery({settings, open, isScreenOnly}: PartialUrlState): string {
  const query = new URLSearchParams()
  if (open) query.set('open', `${open.module}/${open.component}`)
  if (open?.ext) query.set('ext', JSON.stringify(open.ext))
  for (const [name, value] of Object.entries(settings)) {
    if (value !== defaultSettings[name as keyof PhoneSettings]) query.set(name, toQueryValue(value))
  }
  if (isScreenOnly) query.set('bare', '1')
  return query.size ? `?${query}`.replaceAll('%2F', '/') : ''
}
