/*
 * Lets code outside React read and change the stage through plain functions, which all go to the
 * one state in running.ts.
 */
import type { FakeParticipant } from '@/liveclass/conference/enums'
import { getLiveClass, tell } from './running'

export { getOriginalJitsiUserID } from './people'

export const getLargeVideoUser = () => getLiveClass().large
export const setLargeVideoUser = (id: string) => tell({ type: 'large', id })

export const getIsGridViewScreen = () => getLiveClass().isGrid
/**
 * Has no effect while the class is a small box.
 */
export const setIsGridViewScreen = (isGrid: boolean) => tell({ type: 'grid', isGrid })
export const getIsFullScreenMode = () => getLiveClass().isFull
export const setIsFullScreenMode = (isFull: boolean) => tell({ type: 'full', isFull })
export const setIsWhiteBoardScreen = (isBoard: boolean) => tell({ type: 'board', isBoard })

/**
 * Ignored if the owner isn't in the class or the id is already listed.
 */
export const createVirtualParticipant = (owner: string, id: string, kind: FakeParticipant) =>
  tell({ type: 'screen', owner, id, kind })
