import { pair } from './hub'

/** An assessment form opens the document picker: whatever plays on it pauses. */
export const fileSelected = pair<boolean>()('getfileSelectedObservable', 'triggerfileSelectedObservable')
