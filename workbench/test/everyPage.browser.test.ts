import {describe, expect, test} from 'vitest'
import type {PhoneHandle} from '../page/workbench'
import {plugins} from '../web/plugins'
import {openPhone} from './openPhone'

declare const phone: PhoneHandle

describe.each(Object.entries(plugins))('%s', (module, {components}) => {
  test('the phone lists every component that the plug-in registers', async () => {
    const {page, front} = await openPhone(`?open=${module}/${Object.keys(components)[0]}`)
    await front()
    expect((await page.evaluate(() => phone.components)).sort()).toEqual(Object.keys(components).sort())
  })

  test.each(Object.entries(components))('%s opens', async (component, {ext}) => {
    const {front, expectNoErrors} = await openPhone(`?open=${module}/${component}&ext=${JSON.stringify(ext ?? {})}`)
    await front()
    await expectNoErrors()
  })
})
