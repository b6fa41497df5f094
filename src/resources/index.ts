export { OfflineDownloadedResourceHelper } from './offline/cleanUp'
export { setOfflineResources, updateOfflineResourcesJSON } from './offline/downloads'
export { isClassroomIconUpdated, saveClassIconToInternalStorage } from './offline/icons'
export { getClassroomOfflineResources, initOfflineClassroomResources } from './offline/store'
export {
  deleteOfflineStorageResourceData,
  FunctionType,
  updateOrDeleteOfflineStorageData,
} from './offline/upkeep'
