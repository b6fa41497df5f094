/*
 * Passes classroom and resource events on to the offline storage. Its module is imported only when
 * an event calls for it, and nothing waits for the result.
 */
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'

/** Downloads of a classroom follow it: a new name or icon, and its end. */
export function useOfflineUpkeep() {
  useObservable(observables.getClassroomObservables, ({ channel, delete: gone }) => {
    void import('@/resources/offline').then(({ FunctionType, updateOrDeleteOfflineStorageData }) =>
      updateOrDeleteOfflineStorageData(
        channel,
        gone ? FunctionType.DELETE_CLASS : FunctionType.UPDATE_DETAILS,
      ),
    )
  })
  useObservable(observables.getResourcesWebsocketObservable, ({ channelID, resource, delete: gone }) => {
    // Only a deleted resource matters here; its other changes do nothing to the storage.
    if (gone) {
      void import('@/resources/offline').then((offline) =>
        offline.deleteOfflineStorageResourceData(channelID, resource.id),
      )
    }
  })
}
