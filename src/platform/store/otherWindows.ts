import { reloadAppAsync } from 'expo'

/** A phone has one window, and nobody else writes its store. */
export const onOtherWindow =
  (_heard: (key: string) => unknown): (() => void) =>
  () =>
    undefined
export const askBeforeLeaving = (_asks: boolean) => undefined
export const startAnew = () => void reloadAppAsync().catch(() => undefined)
export const startNewest = () => undefined
