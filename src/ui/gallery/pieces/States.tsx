/*
 * Puts the loading wrapper into each of its unfinished states by hand, without any request.
 */
import { useState } from 'react'
import { Text } from 'react-native'
import { networkFailed } from '@/core/services/failure'
import { text } from '@/ui/design'
import { Loaded } from '@/ui/Loaded'
import { Notice } from '@/ui/Notice'
import { Group, Sample } from './Group'

export function States() {
  // Counts presses on reload, including the button of the notice, and appears in the caption of
  // the failed sample.
  const [tries, setTries] = useState(0)
  // A neutral base in which each sample overrides a single field. Undefined data means nothing has
  // arrived, while null is what the missing sample passes for an answer without content.
  const load = { data: undefined, loading: false, failed: undefined, reload: () => setTries(tries + 1) }
  const draw = () => <Text style={text.body}>Loaded</Text>
  return (
    <Group>
      <Sample name="Loaded: loading">
        <Loaded load={{ ...load, loading: true }}>{draw}</Loaded>
      </Sample>
      <Sample name={`Loaded: failed, tried again ${tries} times`}>
        <Loaded load={{ ...load, failed: { status: 403 } }}>{draw}</Loaded>
      </Sample>
      <Sample name="Loaded: offline">
        <Loaded load={{ ...load, failed: { message: networkFailed } }}>{draw}</Loaded>
      </Sample>
      <Sample name="Loaded: missing">
        <Loaded load={{ ...load, data: null }} missing="Course not found">
          {draw}
        </Loaded>
      </Sample>
      <Sample name="Notice">
        <Notice
          icon="calendar-outline"
          title="No classes today"
          text="Classes that your tutors schedule appear here."
          action={{ title: 'Open calendar', onPress: load.reload }}
        />
      </Sample>
    </Group>
  )
}
