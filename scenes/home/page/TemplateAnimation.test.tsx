import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {render, waitFor} from '@testing-library/react'
import {expect, test, vi} from 'vitest'
import {storage} from '../../core/storage'
import {TemplateAnimation} from './TemplateAnimation'

test('an animation that the phone can not read any more is loaded again', async () => {
  simulatePhone()
  const load = vi.fn(async () => new Response('{}', {status: 404}))
  vi.stubGlobal('fetch', load)
  // As Android does with a text of more than two megabytes.
  vi.spyOn(storage, 'get').mockRejectedValue(new Error('Row too big to fit into CursorWindow'))
  render(<TemplateAnimation type={3} uri="https://pictures.example/evening.json" style={{}} />)
  await waitFor(() => expect(load).toHaveBeenCalledOnce())
})
