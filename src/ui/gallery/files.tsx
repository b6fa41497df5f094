import { useNavigation } from '@react-navigation/native'
import { Text } from 'react-native'
import { Button } from '@/ui/Button'
import { text } from '@/ui/design'
import { push } from '@/ui/navigation/moves'
import type { AppNavigation } from '@/ui/navigation/routes'
import { Screen } from '@/ui/Screen'
import { Attachments } from './files/Attachments'
import { Messages, question } from './files/Messages'
import { signIn, Transfers } from './files/Transfers'

/** Files, their transfers, the camera and what the chats show of them. */
export function Files() {
  const navigation = useNavigation<AppNavigation>()
  return (
    <Screen title="Files" scroll>
      <Transfers />
      <Text style={text.heading}>Pages</Text>
      <Button
        title="Take a photo for a chat"
        onPress={async () => {
          await signIn()
          push(navigation, 'CameraScreen', { from: 'message', classroomId: 501, messageToReply: question })
        }}
      />
      <Button title="Type a formula" kind="outline" onPress={() => push(navigation, 'MathKeyboard')} />
      <Text style={text.heading}>Attached files</Text>
      <Attachments />
      <Text style={text.heading}>Quotes and links</Text>
      <Messages />
    </Screen>
  )
}
