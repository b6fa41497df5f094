import { View } from 'react-native'
import { useRoomForFloating } from './navigation/foot'

/** The last piece of a list that is no `PagedFlatList` and no `Screen`: what floats over the page hides no row. */
export const RoomForFloating = () => <View style={{ height: useRoomForFloating() }} />
