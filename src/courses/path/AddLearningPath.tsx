/*
 * Lets the staff walk through the modules of a course, add, reorder and edit their contents, and
 * publish them. The outer component loads the published course or its draft into the record cache
 * and applies what the hubs tell to the tree there; the editor draws from that record, so an edit
 * reaches the screen by way of the cache. The editor itself keeps only the ids of the opened
 * modules and finds the items anew on every render. A draft that is deleted elsewhere closes the
 * screen, but only once no unsaved work is held above it.
 */
import { useFocusEffect } from '@react-navigation/native'
import { mayInCourse } from '@/core/user/rights'
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react'
import { StyleSheet, Text, View, type ScrollView } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { getCourseById } from '@/api/courses'
import { getDraftedCourseByIdApi } from '@/api/courseDrafts'
import { changeRecord, useRecord } from '@/core/kept/cache'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import { isRefusal } from '@/core/services/failure'
import { useInstitution } from '@/core/user/me'
import type { Id } from '@/records/common'
import type { CourseRecord } from '@/records/course'
import type { LearningPathItemRecord } from '@/records/learningPath'
import { AppStatusBar } from '@/ui/AppStatusBar'
import { useAsk } from '@/ui/ask'
import { Button } from '@/ui/Button'
import { useLoad } from '@/ui/data/useLoad'
import { colors, column, space, text } from '@/ui/design'
import { Header } from '@/ui/Header'
import { HeaderButton } from '@/ui/HeaderButton'
import { Loaded } from '@/ui/Loaded'
import { useBack } from '@/ui/navigation/back'
import { isWorkHeld, noWorkHeld } from '@/ui/navigation/useLeaveGuard'
import { useFoot } from '@/ui/navigation/foot'
import type { ScreenProps } from '@/ui/navigation/routes'
import { ReorderList } from '@/ui/gestures'
import { useMoves } from '@/ui/navigation/useMoves'
import { AddTiles } from './AddTiles'
import { Breadcrumb } from './Breadcrumb'
import { LearningPathItem } from './LearningPathItem'
import { ModuleSheet } from './ModuleSheet'
import { canShowPublishChangesBtn, changed, isDragDisabled, published, trailTo } from '@/learningPath/editing'
import { useContentPublishing } from './useContentPublishing'
import { useDraftOver } from './useDraftOver'
import { useReordering } from './useReordering'

type Props = ScreenProps<'AddLearningPath'>
type Item = LearningPathItemRecord

/** Where the staff build a recorded course, module by module. */
export function AddLearningPath(props: Props) {
  const { route } = props
  const moves = useMoves()
  const { courseId, isFromContentsPage } = route.params
  const course = useRecord('course', courseId)
  // Draft and published course come from different calls but land under the same record key, so
  // the rest of the screen needn't know which it has.
  const read = isFromContentsPage ? getCourseById : getDraftedCourseByIdApi
  const load = useLoad(['course', courseId], () => read(courseId), { final: isRefusal })
  const leave = () => moves.close()
  // Nobody was told while the device slept. Of a published course its own page beneath tells.
  const isRefused = !isFromContentsPage && isRefusal(load.failed)
  // An effect event sees the latest load and courseId without being a dependency, so the effect
  // below runs only when the refusal comes or goes.
  const askAgain = useEffectEvent(async () => {
    // Once may be a fault of the moment.
    const error = await read(courseId).then(load.reload, (refusal: unknown) => refusal)
    // If the second read succeeds, the load is repeated and nothing is told. Only a second refusal
    // is taken to mean that the draft is gone; another failure, such as a lost connection, leaves
    // the screen as it is.
    if (isRefusal(error))
      observables.triggerDraftedCourseObservable({ delete: true, course: { id: courseId } })
  })
  useEffect(() => {
    if (isRefused) void askAgain()
  }, [isRefused])
  const [isOver, setIsOver] = useState(false)
  // For a published course no id is passed, since there is no draft whose end should close this
  // screen.
  useDraftOver(isFromContentsPage ? undefined : courseId, () => {
    // What is being written above stays until its author leaves it. Other forms would only save into nothing.
    if (isWorkHeld()) setIsOver(true)
    else moves.close(true)
  })
  // The callback must keep its identity between renders, or the focus effect would run again with
  // each one. It changes when isOver does, so the effect also runs if the draft ends while this
  // screen has the focus.
  useFocusEffect(
    useCallback(() => {
      // Coming back into focus isn't enough: the form above may still be letting go of its work,
      // so closing waits for that.
      if (isOver) void noWorkHeld().then(() => moves.close())
    }, [isOver, moves]),
  )
  // Edits go to the cached record, not to local state, so other readers of this course see them
  // too. A course without a learning path is returned as the same object. The edit must return a
  // new tree instead of changing the one it is given.
  const change = (edit: (root: Item) => Item) =>
    changeRecord('course', courseId, (old) =>
      old.learningPath ? { ...old, learningPath: edit(old.learningPath) } : old,
    )
  useObservable(observables.getLearningPathContentObservable, (told) => change((root) => changed(root, told)))
  useObservable(observables.getUpdateRecordedCourseLearningPathObservable, ({ id }) =>
    change((root) => publishedIn(root, id)),
  )
  return (
    <View style={styles.page}>
      <AppStatusBar />
      {course?.learningPath ? (
        <Editor {...props} course={course} root={course.learningPath} change={change} />
      ) : (
        <>
          <Header onBackPress={leave} middleComponent={{ text: course?.name ?? '' }} />
          <Loaded load={{ ...load, data: undefined }}>{() => null}</Loaded>
        </>
      )}
    </View>
  )
}

/**
 * Walks down the tree and replaces the item with this id by its published form; the search doesn't
 * go on beneath a match. With a root 1 that holds modules 2 and 3, the id 3 gives a new root whose
 * third part alone goes through published(). Items without contents are returned as they are, and
 * an id that isn't found changes no values.
 */
const publishedIn = (node: Item, id: Id): Item =>
  sameId(node.id, id)
    ? published(node)
    : node.contents
      ? { ...node, contents: node.contents.map((item) => publishedIn(item, id)) }
      : node

interface EditorProps extends Props {
  course: CourseRecord
  root: Item
  /**
   * Takes a function instead of a finished tree, so each edit starts from the latest cached one
   * and two quick changes don't overwrite each other.
   */
  change(edit: (root: Item) => Item): void
}

/**
 * Drawn only while the course has a learning path, so root can be relied on here. If the path went
 * missing, this component would be removed and its opened modules forgotten.
 */
function Editor({ route, course, root, change }: EditorProps) {
  const institution = useInstitution()
  const moves = useMoves()
  const { isFromContentsPage } = route.params
  const { id: courseId, name = '', role } = course
  const { bottom } = useSafeAreaInsets()
  const ask = useAsk()
  const list = useRef<ScrollView>(null)
  /** The modules that are open, each in the one before; none at the root. */
  const [opened, setOpened] = useState<readonly Id[]>([])
  // Ids are kept instead of items, so the trail follows every change of the tree. The trail begins
  // with the root, which opened leaves out; that is why slices of it start at 1. With root, A and
  // B in the trail, pressing A in the breadcrumb (place 1) keeps slice(1, 2), just A, and pressing
  // the root (place 0) keeps nothing.
  const trail = trailTo(root, opened)
  // The assertion holds because the trail has the root in it even when no module is open.
  const shown = trail.at(-1)!
  const contents = shown.contents ?? []
  const isRoot = trail.length === 1
  const place = { course, trail, isFromContentsPage }
  // Undefined means that the sheet is closed, an empty object that a new module is being named,
  // and an object with a module that this one is edited.
  const [named, setNamed] = useState<{ module?: Item }>()
  const publishing = useContentPublishing(courseId, isFromContentsPage)
  // It is handed change as well, so a new order can be written to the same cached tree that the
  // list is drawn from.
  const reorder = useReordering(courseId, shown, isFromContentsPage, change)

  // What was added here stands at the end; what colleagues add moves nothing under the finger.
  const [added, setAdded] = useState(0)
  // The number only serves to start the effect below: each addition to the module on the screen
  // raises it, where a plain flag would react just once.
  useObservable(observables.getLearningPathContentObservable, ({ isNew, learningPathId }) => {
    if (isNew && sameId(learningPathId, shown.id)) setAdded(added + 1)
  })
  useEffect(() => {
    // Nothing has been added on the first render, so the list isn't scrolled when the page opens.
    if (!added) return
    // The row reaches the list by way of the cache; the 300 ms give it time to be laid out, as
    // scrolling at once could stop short of it.
    const timer = setTimeout(() => list.current?.scrollToEnd({ animated: true }), 300)
    // A further addition within that time cancels the waiting scroll, so several quick ones end in
    // a single movement.
    return () => clearTimeout(timer)
  }, [added])

  const leave = () => moves.close()
  // Drops the root and the last module. From root, A and B this leaves A; from root and A it
  // leaves nothing, which is the root.
  const goUp = () => setOpened(trail.slice(1, -1).map(({ id }) => id))
  // The device's back goes up one module at a time and leaves only from the root, while the arrow
  // in the header leaves at once from any depth.
  useBack(() => {
    if (isRoot) leave()
    else goUp()
    // Reports the press as handled, so that the screen isn't closed on top of the step up.
    return true
  })
  async function goHome() {
    const yes = await ask({
      title: 'Alert',
      text: 'Are you sure you want to go to home?',
      yes: 'Continue',
      no: 'Cancel',
    })
    if (yes) leave()
  }

  const runs = mayInCourse(role, 'administer')
  // The team is managed from here only for a draft, and not where the college hierarchy is
  // enabled.
  const hasTeam = runs && !isFromContentsPage && !institution.features?.enableCollegeHierarchy
  // A draft is published as a whole and so only from its root; in a published course the helper
  // decides for the module that is shown.
  const canPublish = runs && (isFromContentsPage ? canShowPublishChangesBtn(place) : isRoot)
  // The list is keyed by the module's id, so opening another module builds a new list, and neither
  // the scroll position nor a drag carries over. Dragging is off while an earlier move is still
  // being saved.
  return (
    <>
      <Header
        onBackPress={leave}
        middleComponent={{ text: name }}
        rightComponent={
          hasTeam && (
            <HeaderButton
              icon="people"
              label="Manage Team"
              onPress={() =>
                moves.goTo('ManageTeam', { id: courseId, isCourse: true, fromCourseDraft: true })
              }
            />
          )
        }
      />
      <Breadcrumb
        trail={trail}
        role={role}
        onNavItemPressed={(at) => setOpened(trail.slice(1, at + 1).map(({ id }) => id))}
      />
      <ReorderList
        key={shown.id}
        ref={list}
        items={contents}
        keyOf={({ id }) => String(id)}
        disabled={reorder.busy || isDragDisabled(place)}
        onReordered={reorder.move}
        contentStyle={styles.contents}
        header={<AddTiles place={place} onAddModule={() => setNamed({})} />}
        empty={<Text style={styles.nothing}>No Contents Available</Text>}
        draw={(item, rowMoves) => (
          <LearningPathItem
            rowMoves={rowMoves}
            item={item}
            course={course}
            learningPath={shown}
            isFromContentsPage={isFromContentsPage}
            onModuleItemPressed={() => setOpened([...trail.slice(1).map(({ id }) => id), item.id])}
            onEditModulePressed={() => setNamed({ module: item })}
          />
        )}
      />
      <View style={[styles.footer, { paddingBottom: bottom + space.m }]} onLayout={useFoot(true)}>
        {(isFromContentsPage || !isRoot) && (
          <Button kind="outline" title="Go Back" style={styles.button} onPress={isRoot ? leave : goUp} />
        )}
        {!isFromContentsPage && (
          <Button kind="outline" title="Go To Home" style={styles.button} onPress={() => void goHome()} />
        )}
        {canPublish && (
          <Button
            title={isFromContentsPage ? 'Publish Changes' : 'Publish'}
            style={styles.button}
            onPress={() => publishing.publish(course, shown)}
          />
        )}
      </View>
      {named && (
        <ModuleSheet
          courseId={courseId}
          isFromContentsPage={isFromContentsPage}
          learningPathId={shown.id}
          module={named.module}
          onClose={() => setNamed(undefined)}
        />
      )}
      {publishing.sheet}
    </>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.ground },
  contents: { width: '100%', maxWidth: column, alignSelf: 'center', gap: space.m, padding: space.m },
  nothing: { ...text.small, padding: space.xl, textAlign: 'center' },
  footer: {
    flexDirection: 'row',
    gap: space.m,
    width: '100%',
    maxWidth: column,
    alignSelf: 'center',
    paddingHorizontal: space.m,
    paddingTop: space.m,
  },
  button: { flex: 1, paddingHorizontal: space.s },
})
