import {initI18n} from '@app/runtime/i18n/initI18n'
import {planStoreTables} from '@app/texts/planstore/tables'
import {createScreen} from '@app/workbench/test/createScreen'
import {pressButton} from '@app/workbench/test/pressButton'
import {render, screen} from '@testing-library/react'
import {expect, test, vi} from 'vitest'
import {DialogModal} from './DialogModal'

await initI18n({tables: planStoreTables}, 'en-US')

test('closes once the user has confirmed, and then calls onClose', async () => {
  const onConfirm = vi.fn()
  const onClose = vi.fn()
  const {wrapper} = createScreen()
  render(<DialogModal isVisible content="Activate?" onConfirm={onConfirm} onClose={onClose} />, {wrapper})
  await pressButton('OK')
  await vi.waitFor(() => expect(screen.queryByText('Activate?')).toBeNull())
  expect(onConfirm).toHaveBeenCalledOnce()
  expect(onClose).toHaveBeenCalledOnce()
  expect(onClose).toHaveBeenCalledAfter(onConfirm)
})

test('is titled "Notice" by default', () => {
  const {wrapper} = createScreen()
  render(<DialogModal isVisible content="Activate?" />, {wrapper})
  expect(screen.getByRole('heading').textContent).toBe('Notice')
})
