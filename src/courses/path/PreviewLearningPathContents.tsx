/*
 * Shows what a course will look like and publishes either the whole draft or the changes to a
 * published course, as `isFromContentsPage` says. Submit starts a chain: read the course afresh,
 * check that it is ready, ask the user, check again, then start the matching publish action. That
 * action tells the observables about the result and closes the pages that are no longer needed.
 * The page draws from the cached course, so a change in the cache shows up here and in the checks.
 */
import { StyleSheet, Text } from 'react-native'
import { getDraftedCourseByIdApi, publishDraftedCourseApi } from '@/api/courseDrafts'
import { getCourseById, getCoursesApi } from '@/api/courses'
import { getBatchesApi } from '@/api/departments'
import { publishLpOfPublishedCourseApi } from '@/api/learningPaths'
import { getCourse, readRecord, useRecord } from '@/core/kept/cache'
import { sameId } from '@/core/common/ids'
import { observables } from '@/core/hubs/observables'
import { isRefusal } from '@/core/services/failure'
import { useWords } from '@/core/user/me'
import { itemIn } from '@/learningPath/editing'
import type { CourseRecord } from '@/records/course'
import { useAsk } from '@/ui/ask'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { colors, space, text } from '@/ui/design'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Screen } from '@/ui/Screen'
import { leavePages } from './leavePages'
import { canShowContents } from './previewed'
import { PreviewContentItem } from './PreviewContentItem'
import { useContentPublishing } from './useContentPublishing'

/** Publishes a draft. When only the answer gets lost, it stands among the published courses all the same. */
async function publish({ id, programID }: CourseRecord) {
  try {
    return await publishDraftedCourseApi(id)
  } catch (error) {
    // A course with a program is looked for among that program's batches, others in the general
    // list. If this lookup fails, its own error is thrown in place of the first one.
    const there = programID ? await getBatchesApi(programID) : (await getCoursesApi(0, 1000)).body
    // Not found means that publishing did fail, so the first error goes on to the caller.
    if (!there.some((course) => sameId(course.id, id))) throw error
    return getCourseById(id)
  }
}

const previews = ['PreviewLearningPathContents', 'AddModuleWisePaymentPlan']
/**
 * `leavePages` closes the unbroken run of these names on top. With Home, CreateCourse,
 * AddLearningPath and the preview open, this list leaves Home, while `previews` would close the
 * preview alone.
 */
const editing = [...previews, 'AddLearningPath', 'CreateCourse']

/** The last look at a course, or at what was changed in it, before the students see it. */
export function PreviewLearningPathContents({
  navigation,
  route,
}: ScreenProps<'PreviewLearningPathContents'>) {
  const { courseId, isFromContentsPage } = route.params
  // Without a cached course the id alone has to do: the page then has no title and no contents.
  const course = useRecord('course', courseId) ?? { id: courseId }
  /** The part that is published, as a course has it by now. */
  const partOf = ({ learningPath: root }: CourseRecord) =>
    (root && itemIn({ ...root, contents: [root] }, route.params.learningPath.id)) ?? route.params.learningPath
  // `partOf` puts the root into the contents of a copy of itself, so the search by id takes in the
  // root too. The item from the route serves when there is no root or no match.
  const learningPath = partOf(course)
  const { course: word, course_small } = useWords()
  const ask = useAsk()
  const publishingChanges = useAction(() => publishLpOfPublishedCourseApi(courseId, learningPath.id), {
    cover: true,
    saved(root) {
      observables.triggerUpdateRecordedCourseLearningPathObservable(learningPath)
      // The cached course is read again here, since the one from the render may be older by the
      // time the answer comes. The published root then replaces its path.
      observables.triggerCourseObservable({
        delete: false,
        course: { ...(getCourse(courseId) ?? course), learningPath: root },
      })
    },
    done: () => leavePages(navigation, previews),
  })
  const publishingCourse = useAction(() => publish(course), {
    cover: true,
    // Holds for both ways out of `publish`, the direct answer and the course that was found
    // afterwards.
    good: (stored) => !!stored?.id,
    saved(stored) {
      // The course leaves the drafts first and then joins the published ones.
      observables.triggerDraftedCourseObservable({ delete: true, course: stored!, isCoursePublished: false })
      // The lists of a program heed only what names it.
      observables.triggerCourseObservable({ delete: false, course: stored!, programID: stored!.programID })
    },
    done: () => leavePages(navigation, editing),
  })
  const checks = useContentPublishing(courseId, isFromContentsPage)
  // A course without a path has nothing to check. Otherwise the part is looked up in the course
  // passed in, not in the one last rendered.
  const isReady = (now: CourseRecord) => !now.learningPath || checks.isReady(now, partOf(now))
  async function read() {
    try {
      return await readRecord(
        'course',
        courseId,
        isFromContentsPage ? getCourseById : getDraftedCourseByIdApi,
      )
    } catch (error) {
      // It may be published already, when only the answer got lost: another try finds that out.
      if (isFromContentsPage || !isRefusal(error)) throw error
      // With the course at hand the chain goes on to `publish`, whose fallback looks among the
      // published courses.
      return course
    }
  }
  // Colleagues may have added something since the way to this page was free.
  const reading = useAction(read, { cover: true, done: (now) => void onPublishCourse(now) })
  async function onPublishCourse(now: CourseRecord) {
    // Stops before the question, so nobody confirms something that can't be published yet.
    if (!isReady(now)) return
    const yes = await ask({
      title: isFromContentsPage ? 'Publish Changes' : `Publish ${word}`,
      text: `Are you sure you want to publish ${isFromContentsPage ? 'the changes you made to ' : ''}this ${course_small}?`,
      icon: 'warning',
      tone: 'warning',
      yes: 'Publish',
      no: 'Cancel',
    })
    // The cache may have changed while the question was open, so the check is repeated on its
    // newest course.
    if (yes && isReady(getCourse(courseId) ?? now))
      (isFromContentsPage ? publishingChanges : publishingCourse).start()
  }

  // These are the contents of the whole course, even when one module is being published; `shows`
  // narrows them down by that part.
  const contents = course.learningPath?.contents ?? []
  const shows = (item: (typeof contents)[number]) => canShowContents(item, learningPath, isFromContentsPage)
  // The button is busy through reading and both ways of publishing, which keeps a second chain
  // from starting meanwhile.
  return (
    <Screen
      title={course.name}
      scroll
      ground={colors.ground}
      contentStyle={styles.contents}
      footer={
        <Button
          title="Submit"
          busy={reading.busy || publishingChanges.busy || publishingCourse.busy}
          onPress={reading.start}
        />
      }
    >
      <Text style={text.title}>Preview</Text>
      {contents.length ? (
        contents
          .filter(shows)
          .map((item) => (
            <PreviewContentItem
              key={item.id}
              item={item}
              {...{ course, learningPath, isFromContentsPage, shows }}
            />
          ))
      ) : (
        <Text style={styles.nothing}>No Contents Available</Text>
      )}
      {checks.sheet}
    </Screen>
  )
}

const styles = StyleSheet.create({
  contents: { gap: space.s, padding: space.m },
  nothing: { ...text.small, padding: space.xl, textAlign: 'center' },
})
