import { StyleSheet } from 'react-native'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import { touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'

/** In the corner of the class: makes a box of it, or lets it fill the screen again. */
export function SizeButton({ isFull }: { isFull: boolean }) {
  return (
    <Touchable
      style={styles.button}
      accessibilityLabel={isFull ? 'Make the class small' : 'Show the class in full screen'}
      onPress={() => ClassroomPageObservables.triggerLiveClassFullScreenObservable(!isFull)}
    >
      <Icon name={isFull ? 'contract' : 'expand'} size={isFull ? 24 : 20} color="#fff" />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: touch,
    height: touch,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
