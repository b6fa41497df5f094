/*
 * Asks for a module's name in a sheet and stores it, as a new module below `learningPathId` or as
 * another name for the given `module`. Whether `module` is there decides the request, the title
 * and the button. The typed text goes from `save` into `saving`, whose action ends in a learning
 * path item or null; `good` judges that result, `saved` passes it to the observable, and `done`
 * closes the sheet.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { addLearningPathModuleApi, editLearningPathModuleApi } from '@/api/learningPaths'
import { getCourse } from '@/core/kept/cache'
import { saysOk } from '@/core/services/failure'
import { observables } from '@/core/hubs/observables'
import { LearningPathType } from '@/core/common/enums'
import { itemIn } from '@/learningPath/editing'
import { newItem } from '@/ui/data/pathItems'
import type { Id } from '@/records/common'
import type { LearningPathItemRecord } from '@/records/learningPath'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { useMaker } from '@/ui/data/useMaker'
import { space } from '@/ui/design'
import { FormField } from '@/ui/FormField'
import { Sheet } from '@/ui/Sheet'

interface Props {
  courseId: Id
  isFromContentsPage: boolean
  /** The module that holds it. */
  learningPathId: Id
  /** The module that gets another name; none for a new one. */
  module?: LearningPathItemRecord
  onClose(): void
}

/** Names a module, new or known. */
export function ModuleSheet({ courseId, isFromContentsPage, learningPathId, module, onClose }: Props) {
  const [name, setName] = useState(module?.name ?? '')
  const [message, setMessage] = useState('')
  // Used for adding alone; renaming calls its service directly.
  const once = useMaker()
  const saving = useAction(
    async (typed: string): Promise<LearningPathItemRecord | null> => {
      // The new module is recognised by its type and exact name: for "Algebra", a video called
      // "Algebra" doesn't match.
      if (!module)
        return once(
          addLearningPathModuleApi(courseId, learningPathId, { name: typed }, isFromContentsPage),
          newItem(
            courseId,
            isFromContentsPage,
            learningPathId,
            (item) => item.type === LearningPathType.LEARNING_PATH && item.name === typed,
          ),
        )
      const reply = await editLearningPathModuleApi(courseId, module.id, { name: typed }, isFromContentsPage)
      // Null has no id, so `good` turns a refused rename down.
      if (!saysOk(reply, 'Learningpath updated')) return null
      // Colleagues may have put something into it meanwhile.
      const root = getCourse(courseId)?.learningPath
      // The cached item comes first because the prop may hold older contents, and the prop steps
      // in when the cache has no such item. The name is laid over it last, as the cache may still
      // have the old one.
      return { ...((root && itemIn(root, module.id)) ?? module), name: typed }
    },
    {
      good: (stored) => !!stored?.id,
      // `content!` leans on `good` having ruled out null.
      saved: (content) =>
        observables.triggerLearningPathContentObservable({
          delete: false,
          content: content!,
          learningPathId,
          isNew: !module,
        }),
      done: onClose,
    },
  )
  function save() {
    if (!name) return setMessage('Module name required')
    // An unchanged name closes without a request. For a new module `module?.name` is undefined, so
    // no typed name equals it.
    if (name === module?.name) return onClose()
    saving.start(name)
  }
  return (
    <Sheet visible title={`${module ? 'Edit' : 'Add'} Module`} busy={saving.busy} onClose={onClose}>
      <FormField
        label="Module Name"
        placeholder="Enter module name"
        value={name}
        onChange={(typed) => {
          // The message belongs to the last attempt to save, so typing takes it away.
          setName(typed)
          setMessage('')
        }}
        message={message}
        disabled={saving.busy}
        autoFocus
      />
      <View style={styles.buttons}>
        <Button
          kind="outline"
          title="Cancel"
          style={styles.button}
          disabled={saving.busy}
          onPress={onClose}
        />
        <Button
          title={module ? 'Update' : 'Create'}
          style={styles.button}
          busy={saving.busy}
          onPress={save}
        />
      </View>
    </Sheet>
  )
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: space.m },
  button: { flex: 1 },
})
