/*
 * Brings up questions, toasts, menus, an action sheet, a bottom sheet and a deletion that asks for
 * a password. Each overlay is opened by a button or menu entry. The two sheets are shown by local
 * flags, whereas the question is awaited as a promise and the deletion keeps its state in its
 * hook.
 */
import { useState } from 'react'
import { Text } from 'react-native'
import { showToast } from '@/core/common/toast'
import { ActionSheet } from '@/ui/ActionSheet'
import { useAsk } from '@/ui/ask'
import { Button } from '@/ui/Button'
import { colors, text } from '@/ui/design'
import { FormField } from '@/ui/FormField'
import { Menu } from '@/ui/Menu'
import { Sheet } from '@/ui/Sheet'
import { useSecretDeletion } from '@/ui/useSecretDeletion'
import { Group, Sample } from './Group'

export function Dialogs() {
  const ask = useAsk()
  const [sheet, setSheet] = useState(false)
  // Held here and not inside the sheet, so text typed into the field is still there after the
  // sheet is closed and opened again. Create closes the sheet without clearing it.
  const [name, setName] = useState('')
  const [actions, setActions] = useState(false)
  // One deletion serves both the menu entry and the button further down: either calls its ask
  // function, and its view is rendered once, in the password sample. Without that view in the tree
  // there would be nowhere to draw what the hook returns.
  const deletion = useSecretDeletion({
    title: 'Delete Course',
    text: 'Are you sure you want to delete this course?',
    // Imitates a server within the page. After 800 ms a wrong password rejects with a status and a
    // message in a plain object, and the one accepted password resolves with a message. Nothing is
    // deleted.
    send: async (password) => {
      await new Promise((done) => setTimeout(done, 800))
      if (password !== 'secret') throw { status: 400, message: 'Incorrect Password' }
      return { message: 'Course deleted successfully' }
    },
    success: 'Course deleted successfully',
    done: () => showToast('Deleted'),
  })
  // Also called from inside the open sheet, which shows a question appearing over another overlay.
  const askToDelete = async () => {
    const yes = await ask({
      title: 'Delete Classroom',
      text: 'Are you sure you want to delete this classroom?',
      icon: 'trash-outline',
      tone: 'danger',
      yes: 'Delete',
      no: 'Cancel',
    })
    // Any falsy answer counts as a refusal, so only an explicit yes reports a deletion.
    showToast(yes ? 'Deleted' : 'Kept')
  }
  return (
    <Group>
      <Sample name="useAsk, AlertDialogBox">
        <Button title="Ask" kind="outline" onPress={() => void askToDelete()} />
        <Button
          title="Tell"
          kind="outline"
          onPress={() => void ask({ title: 'Saved', text: 'Your answers have been saved.', yes: 'OK' })}
        />
      </Sample>
      <Sample name="showToast">
        <Button
          title="Toast"
          kind="outline"
          onPress={() => showToast('Something went wrong, Try again later')}
        />
        <Button title="Toast at the top" kind="outline" onPress={() => showToast('Copied', true)} />
      </Sample>
      <Sample name="Menu" row>
        <Menu
          color={colors.ink}
          entries={[
            { text: 'Edit', icon: 'create-outline', onPress: () => showToast('Edit') },
            { text: 'Share', icon: 'share-outline', onPress: () => showToast('Share') },
            { text: 'Delete', icon: 'trash-outline', danger: true, onPress: deletion.ask },
          ]}
        />
      </Sample>
      <Sample name="useSecretDeletion, PasswordBox">
        <Button title="Delete with the password" kind="outline" onPress={deletion.ask} />
        {deletion.view}
      </Sample>
      <Sample name="ActionSheet">
        <Button title="Open action sheet" kind="outline" onPress={() => setActions(true)} />
        <ActionSheet
          visible={actions}
          header="Download Report"
          onRequestClose={() => setActions(false)}
          actionButtons={[
            {
              title: 'Download PDF',
              icon: { type: 'FontAwesome', name: 'file-pdf-o', color: '#bf263c' },
              // Clears the same flag as the close request does. The entries below carry no
              // handler, so what a press on them does is left to the action sheet.
              onPress: () => setActions(false),
            },
            {
              title: 'Download Excel',
              icon: { type: 'MaterialCommunityIcons', name: 'file-excel', color: '#1d7f45' },
              highliteText: true,
            },
            { title: 'Make presenter', useSvgIcon: true },
            { title: 'No picture' },
          ]}
        />
      </Sample>
      <Sample name="Sheet, BottomSheet">
        <Button title="Open sheet" kind="outline" onPress={() => setSheet(true)} />
        <Sheet visible={sheet} title="New folder" onClose={() => setSheet(false)}>
          <Text style={text.small}>Folders keep the resources of a classroom in order.</Text>
          <FormField label="Name" value={name} onChange={setName} autoFocus />
          <Button title="Ask over the sheet" kind="outline" onPress={() => void askToDelete()} />
          <Button title="Create" onPress={() => setSheet(false)} />
        </Sheet>
      </Sample>
    </Group>
  )
}
