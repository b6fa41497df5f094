/*
 * Lays out one gallery page from the transfer, attachment and message samples, with buttons that
 * open the camera and formula pages. The sample question from the messages doubles as the one the
 * camera page replies to.
 */
import { Text } from 'react-native'
import { Button } from '@/ui/Button'
import { text } from '@/ui/design'
import { useMoves } from '@/ui/navigation/useMoves'
import { Screen } from '@/ui/Screen'
import { Attachments } from './files/Attachments'
import { Messages, question } from './files/Messages'
import { signIn, Transfers } from './files/Transfers'

/** Files, their transfers, the camera and what the chats show of them. */
export function Files() {
  const moves = useMoves()
  return (
    <Screen title="Files" scroll>
      <Transfers />
      <Text style={text.heading}>Pages</Text>
      <Button
        title="Take a photo for a chat"
        onPress={async () => {
          // The camera page opens only once this has resolved; a rejection leaves the user here.
          await signIn()
          moves.push('CameraScreen', { from: 'message', classroomId: 501, messageToReply: question })
        }}
      />
      <Button title="Type a formula" kind="outline" onPress={() => moves.push('MathKeyboard')} />
      <Text style={text.heading}>Attached files</Text>
      <Attachments />
      <Text style={text.heading}>Quotes and links</Text>
      <Messages />
    </Screen>
  )
}
