import { useSyncExternalStore } from 'react'
import { LoginState } from '@/core/common/enums'
import { subject } from '@/core/hubs/hub'
import type { LiveClassroomDataRecord } from '@/records/classroom'

export interface RootState {
  loginState: LoginState
  /** The institution's configuration has been applied; until then only the waiting screen is drawn. */
  webConfigData: boolean
  /** The installation belongs to no institution: waiting won't help. */
  refused: boolean
  pageName: string
  liveClassroomData: LiveClassroomDataRecord | undefined
  showGatewayDownDialog: boolean
}

const first: RootState = {
  loginState: LoginState.init,
  webConfigData: false,
  refused: false,
  pageName: '',
  liveClassroomData: undefined,
  showGatewayDownDialog: false,
}

let state = first
const changes = subject<void>(false)
const subscribe = (changed: () => void) => {
  const subscription = changes.source.subscribe(changed)
  return () => subscription.unsubscribe()
}

/** What the root draws from. Functions read `root.get()`, never a value that a component once held. */
export const root = {
  get: () => state,
  set(patch: Partial<RootState>) {
    state = { ...state, ...patch }
    changes.publish()
  },
  reset: () => root.set(first),
}

export const useRoot = () => useSyncExternalStore(subscribe, root.get, root.get)
