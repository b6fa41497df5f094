/*
 * Opens the video, music, PDF and photo pages by pushing them onto the navigation, and shows the
 * audio bars in place. Nearly all media comes from one base address, taken from the page query or
 * else from the gateway, so one query value redirects the samples together. Some entries ask for
 * files named as gone, to bring out the failure states.
 */
import { Text } from 'react-native'
import { assessmentFunctions } from '@/core/common/assessmentFunctions'
import { pageQuery } from '@/platform/address'
import { defaultGateway } from '@/platform/gateway'
import { Button } from '@/ui/Button'
import { text } from '@/ui/design'
import { MiniAudioPlayer } from '@/ui/media/MiniAudioPlayer'
import { PreviewAudioPlayer } from '@/ui/media/PreviewAudioPlayer'
import { useMoves } from '@/ui/navigation/useMoves'
import { Screen } from '@/ui/Screen'

// Files of one's own: ?kit=media&files=http://…
const files = pageQuery.get('files') ?? `${defaultGateway}/files`
/**
 * Built once when the module loads, from a base that should not end in a slash, since one is added
 * here.
 */
const sound = `${files}/voice-test.mp3`

/** The players and viewers. */
export function Media() {
  const moves = useMoves()
  // Takes a file name relative to the base. Scrolling stays on unless the third argument is true,
  // as it is for the sample that shows a page at a time. The damaged sample hands a JPEG to the
  // PDF viewer.
  const pdf = (title: string, file: string, disableScroll = false) =>
    moves.push('PdfFileViewer', { title, path: `${files}/${file}`, disableScroll })
  // Every video opened here allows picture in picture, including the one that is gone.
  const video = (file: string) =>
    moves.push('VideoPlayerPage', { videoUri: `${files}/${file}`, pictureInPicture: true })
  return (
    <Screen title="Players and viewers" scroll>
      <Text style={text.heading}>Pages</Text>
      <Button title="Video" onPress={() => video('lesson.mp4')} />
      <Button title="Video that is gone" kind="outline" onPress={() => video('gone.mp4')} />
      <Button
        title="Music"
        onPress={() => moves.push('MusicPlayer', { title: 'Listening exercise 3', uri: sound })}
      />
      <Button title="PDF" onPress={() => pdf('Worksheet', 'worksheet.pdf')} />
      <Button
        title="PDF, a page at a time"
        kind="outline"
        onPress={() => pdf('Paper', 'worksheet.pdf', true)}
      />
      <Button title="Damaged PDF" kind="outline" onPress={() => pdf('Damaged', 'board.jpg')} />
      <Button title="Photo" onPress={() => moves.push('PhotoViewer', { document: `${files}/board.jpg` })} />
      <Button
        title="Sample picture"
        kind="outline"
        onPress={() =>
          moves.push('PhotoViewer', { document: '', localImageName: 'exported_questionaire.png' })
        }
      />
      <Text style={text.heading}>Audio bars</Text>
      <MiniAudioPlayer id={1} fileName="Question 4" fileSource={sound} />
      <MiniAudioPlayer id={2} fileName="A file that is gone" fileSource={`${files}/gone.mp3`} />
      <PreviewAudioPlayer id={3} fileName="An attached recording" fileSource={sound} page="create" />
      <PreviewAudioPlayer id={4} fileName="The same in white" fileSource={sound} invertMusicPlayerColor />
      <Button
        title="Open the document picker"
        kind="outline"
        small
        onPress={() => assessmentFunctions.triggerfileSelectedObservable(true)}
      />
    </Screen>
  )
}
