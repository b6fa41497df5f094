/*
 * Offers the actions a reader's role allows on a resource, in a sheet behind three dots.
 * actionsFor chooses the actions, entries gives them their words and icons, and run says what each
 * one does. A choice first closes the sheet and then runs; deleting also asks for confirmation
 * before the request is sent. Without any action nothing is drawn.
 */
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { saysOk } from '@/core/services/failure'
import { observables } from '@/core/hubs/observables'
import { useWords } from '@/core/user/me'
import type { ResourceRecord } from '@/records/work'
import { requestsOf, tellChange, type Home } from '@/resources/home'
import { ActionSheet, type ActionButtonRecord } from '@/ui/ActionSheet'
import { useAfterModalCloses } from '@/ui/afterModalCloses'
import { useAsk } from '@/ui/ask'
import { useAction } from '@/ui/data/useAction'
import { colors, touch } from '@/ui/design'
import { Icon, type IconName } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'
import { useMoves } from '@/ui/navigation/useMoves'
import { actionsFor, kindOf, type ResourceAction } from './actions'
import { openEditForm } from './editForm'

interface Props {
  home: Home
  resource: ResourceRecord
  /** The reader's role in the classroom or course. */
  role: string | undefined
  onOpen(): void
}

/**
 * The Record type makes the compiler demand an entry here, and one in run below, for each new
 * ResourceAction.
 */
const entries: Record<ResourceAction, { title: string; icon: IconName }> = {
  open: { title: 'Open', icon: 'open-outline' },
  edit: { title: 'Edit', icon: 'create-outline' },
  move: { title: 'Move To', icon: 'arrow-forward-circle-outline' },
  rename: { title: 'Rename', icon: 'text-outline' },
  delete: { title: 'Delete', icon: 'trash-outline' },
}

/** The three dots of a resource, with what its reader can do about it. */
export function ResourceMenu({ home, resource, role, onOpen }: Props) {
  const words = useWords()
  const moves = useMoves()
  const ask = useAsk()
  const afterModalCloses = useAfterModalCloses()
  // A long list would otherwise hold a sheet for each row.
  const [isOpen, setIsOpen] = useState<boolean>()
  const { id, fromCourse } = home
  const kind = kindOf(resource)
  // Nothing is sent until removal.start() is called. While removal.busy holds, the dots are
  // disabled, so the menu can't be opened again during the request.
  const removal = useAction(() => requestsOf(home).remove(id, resource.id), {
    good: (reply) => saysOk(reply, 'Resource deleted successfully', 'contains'),
    saved: () => tellChange(home, resource, true),
  })
  // Asks first, and starts the removal on a yes. For a resource of a course the question is
  // preceded by a warning that the copies in the classrooms go too; in a classroom, a folder gives
  // just "Are you sure you want to delete this folder?".
  async function remove() {
    const { course_small, classroom_small } = words
    const question = `Are you sure you want to delete this ${kind.toLowerCase()}?`
    const yes = await ask({
      title: 'Delete Resource',
      text: fromCourse
        ? `Deleting a resource from the ${course_small} will automatically delete it from all the ${classroom_small}s. This action can't be undone.\n${question}`
        : question,
      icon: 'trash',
      tone: 'danger',
      yes: 'Delete',
      no: 'Cancel',
    })
    if (yes) removal.start()
  }
  // Rename is the one action that goes through an observable: the folder and its home are sent
  // along for a dialog outside this component.
  const run: Record<ResourceAction, () => void> = {
    open: onOpen,
    edit: () => openEditForm(moves, home, resource),
    move: () => moves.push('MoveToFoldersList', { document: resource, classroomId: id, fromCourse }),
    rename: () =>
      observables.triggerShowFolderAddDialogObservable({
        folderToRename: resource,
        classroomID: id,
        fromCourse,
      }),
    delete: () => void remove(),
  }
  const actions = actionsFor(resource, role)
  // Has to stay below the hooks: React needs the same hooks in each render, even if a change of
  // role empties the list.
  if (!actions.length) return null
  const buttons = actions.map((action): ActionButtonRecord => {
    const { title, icon } = entries[action]
    // Deleting alone names the kind, as in "Delete Folder", and is coloured as dangerous; the
    // other titles stay as they are in entries.
    const danger = action === 'delete'
    return {
      title: danger ? `${title} ${kind}` : title,
      icon: { type: 'Ionicons', name: icon, color: danger ? colors.danger : colors.soft },
      danger,
      // The action waits for the sheet to be gone because it may bring up a dialog itself, as
      // delete does, and two modals at once can get in each other's way.
      onPress: () => {
        setIsOpen(false)
        afterModalCloses(run[action])
      },
    }
  })
  // Once opened, the sheet stays mounted with visible false rather than being removed, so that it
  // can close by itself and afterModalCloses has a closing modal to wait for.
  return (
    <>
      <Touchable
        style={styles.dots}
        onPress={() => setIsOpen(true)}
        disabled={removal.busy}
        accessibilityLabel={`Actions for ${resource.title}`}
      >
        <Icon name="ellipsis-vertical" size={20} color={colors.soft} />
      </Touchable>
      {isOpen !== undefined && (
        <ActionSheet
          visible={isOpen}
          header={resource.title}
          actionButtons={buttons}
          onRequestClose={() => setIsOpen(false)}
          isLight
        />
      )}
    </>
  )
}

const styles = StyleSheet.create({
  dots: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
})
