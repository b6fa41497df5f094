import { maker } from './maker'

const lost = { message: 'Network request failed' }

test('what was made although its answer got lost is not made again', async () => {
  let stored: string | undefined
  const make = jest.fn(async (): Promise<string> => {
    stored = 'made'
    throw lost
  })
  const find = jest.fn(async () => stored)
  expect(await maker()(make, find)).toBe('made')

  // Nobody can be asked until the next press.
  const once = maker()
  find.mockRejectedValueOnce(lost).mockRejectedValueOnce(lost)
  await expect(once(make, find)).rejects.toBe(lost)
  await expect(once(make, find)).rejects.toBe(lost)
  expect(await once(make, find)).toBe('made')
  expect(make).toHaveBeenCalledTimes(2)
})

test('what never arrived, or was refused, is made by the next press', async () => {
  const once = maker()
  const find = jest.fn(async () => undefined)
  const make = jest.fn(async () => 'made')
  make.mockRejectedValueOnce(lost as never).mockRejectedValueOnce({ status: 400 } as never)
  await expect(once(make, find)).rejects.toBe(lost)
  await expect(once(make, find)).rejects.toEqual({ status: 400 })
  expect(find).toHaveBeenCalledTimes(2)
  expect(await once(make, find)).toBe('made')
  expect(find).toHaveBeenCalledTimes(2)
})
