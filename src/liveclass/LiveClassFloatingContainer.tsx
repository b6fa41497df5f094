import { StyleSheet, Text, View } from 'react-native'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import { useLiveClassroomData } from '@/core/liveClassroomData'
import { Button } from '@/ui/Button'
import { radius, shadow, space, text } from '@/ui/design'

/** Lies above all pages while the user is in a live class. The class itself is not built yet. */
export function LiveClassFloatingContainer() {
  const request = useLiveClassroomData()
  if (!request) return null
  return (
    <View style={styles.box} accessibilityRole="alert">
      <Text style={text.strong} numberOfLines={1}>
        {request.classroom.name}
      </Text>
      <Text style={text.small}>The live class is not built yet.</Text>
      <Button
        small
        kind="danger"
        title="Leave"
        onPress={() => ClassroomPageObservables.triggerLiveClassroomDataObservable(undefined)}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  box: {
    position: 'absolute',
    right: space.m,
    bottom: 140,
    gap: space.s,
    maxWidth: 260,
    padding: space.l,
    borderRadius: radius.l,
    backgroundColor: '#fff',
    ...shadow.raised,
  },
})
