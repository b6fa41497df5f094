/*
 * Shows a sheet with one name field that either creates a folder under parentId or renames the
 * given one. Both run through the same action, which on success announces the saved folder to the
 * lists and then closes the sheet. While the action is busy, the sheet and its buttons are told
 * so.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ResourceType } from '@/core/common/enums'
import { hideKeyboard } from '@/platform/keyboard'
import type { Id } from '@/records/common'
import type { ResourceRecord } from '@/records/work'
import { newResource, requestsOf, tellChange, type Home } from '@/resources/home'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { useMaker } from '@/ui/data/useMaker'
import { space } from '@/ui/design'
import { FormField } from '@/ui/FormField'
import { Sheet } from '@/ui/Sheet'

/**
 * Limits the field and feeds the countdown in its label: a name of 20 characters shows 45 left.
 */
const longest = 65

interface Props {
  home: Home
  /** Where a new folder goes; none for the top level. */
  parentId: Id | null
  /** The folder that is renamed; without one, a new one is made. */
  folder?: ResourceRecord
  onClose(): void
}

/** Makes a folder or renames one. */
export function FolderSheet({ home, parentId, folder, onClose }: Props) {
  // The folder's title is read on the first render only, so a later change of the prop does not
  // overwrite what is being typed.
  const [name, setName] = useState(folder?.title ?? '')
  const [message, setMessage] = useState('')
  const { addFolder, renameFolder } = requestsOf(home)
  const once = useMaker()
  // Only creating goes through the maker, with a test that recognises the new folder under the
  // same parent by its type and its exact name. Renaming has an id to aim at and needs no such
  // search.
  const saving = useAction(
    () =>
      folder
        ? renameFolder(home.id, { name }, folder.id)
        : once(
            addFolder(home.id, { name }, parentId),
            newResource(home, parentId, ({ type, title }) => type === ResourceType.FOLDER && title === name),
          ),
    {
      // An answer without an id does not count as a saved folder.
      good: (saved) => !!saved?.id,
      saved: (saved) => tellChange(home, saved),
      done: onClose,
    },
  )
  // The trim serves the test alone: a name of nothing but blanks sets the message and sends no
  // request, while any other name is sent as it was typed.
  const save = () => (name.trim() ? saving.start() : setMessage('Folder name required'))
  return (
    <Sheet visible title={folder ? 'Rename Folder' : 'Add Folder'} busy={saving.busy} onClose={onClose}>
      <FormField
        label={`Folder Name (${longest - name.length})`}
        placeholder="Type here"
        value={name}
        onChange={(text) => {
          // The name and the message change together, so the warning from the last attempt goes as
          // soon as the user types.
          setName(text)
          setMessage('')
        }}
        message={message}
        max={longest}
        autoFocus
        autoCapitalize="sentences"
        returnKeyType="next"
        onNext={hideKeyboard}
      />
      <View style={styles.buttons}>
        <Button
          title="Cancel"
          kind="outline"
          disabled={saving.busy}
          onPress={onClose}
          style={styles.button}
        />
        <Button title={folder ? 'Save' : 'Create'} busy={saving.busy} onPress={save} style={styles.button} />
      </View>
    </Sheet>
  )
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: space.m },
  button: { flex: 1 },
})
