/*
 * Edits, publishes and plays the learning path of a course, a tree of modules holding videos,
 * assessments and files. Most editing functions take a `published` flag that picks between the
 * draft's address and the published course's; left out, it means the draft. Playing and answering
 * have one address each and no flag. Functions ending in `Address` send nothing and leave the
 * upload or download to the caller. Currency is the one value taken from outside the arguments,
 * and only for module fees.
 */
import { classroomService, query } from '@/core/services/address'
import { http } from '@/core/services/http'
import type { QuestionRecord } from '@/records/assessment'
import type { FileRefRecord, Id, MessageReply } from '@/records/common'
import type { CourseRecord } from '@/records/course'
import type { LearningPathItemRecord, ModuleFeeNodeRecord } from '@/records/learningPath'
import { currency, given } from './queries'

/**
 * Null is a possible reply to adding or editing an item, so callers must check before they put it
 * into the tree.
 */
type Item = LearningPathItemRecord | null

// Editing: a draft course and a published one have addresses of their own, at times of another version.

export const addLearningPathModuleApi = (
  courseId: Id,
  lpId: Id,
  module: { name: string },
  published = false,
) =>
  http.make<Item>(
    published
      ? classroomService`/v1/course/${courseId}/published/lp/${lpId}/sublp`
      : classroomService`/v1/course/${courseId}/lp/${lpId}/sublp`,
    module,
  )

/**
 * `moduleId` is the module being renamed, in the place where adding has the parent's id. The two
 * requests share their addresses and differ in the verb, so passing the parent here would address
 * the parent instead.
 */
export const editLearningPathModuleApi = (
  courseId: Id,
  moduleId: Id,
  module: { name: string },
  published = false,
) =>
  http.put<MessageReply>(
    published
      ? classroomService`/v1/course/${courseId}/published/lp/${moduleId}/sublp`
      : classroomService`/v1/course/${courseId}/lp/${moduleId}/sublp`,
    module,
  )

/**
 * Sent as a form, unlike the YouTube variant. The draft's address is v2 and the published one v1,
 * so the version has to be chosen together with the path.
 */
export const addLearningPathVideoApi = (courseId: Id, lpId: Id, video: object, published = false) =>
  http.makeForm<Item>(
    published
      ? classroomService`/v1/course/${courseId}/published/lp/${lpId}/video`
      : classroomService`/v2/course/${courseId}/lp/${lpId}/video`,
    video,
  )

/**
 * Here too the draft uses v2 and the published course v1. The body is the link, sent with
 * `http.make` and not as a form.
 */
export const addLearningPathYoutubeVideoApi = (courseId: Id, lpId: Id, link: object, published = false) =>
  http.make<Item>(
    published
      ? classroomService`/v1/course/${courseId}/published/lp/${lpId}/youtube`
      : classroomService`/v2/course/${courseId}/lp/${lpId}/youtube`,
    link,
  )

/**
 * The video is named in the query as `videoID`, and the path ends at the module. Both addresses
 * are v1, though adding to a draft uses v2.
 */
export const editLearningPathYoutubeVideoApi = (
  courseId: Id,
  lpId: Id,
  videoId: Id,
  link: object,
  published = false,
) =>
  http.put<Item>(
    published
      ? classroomService`/v1/course/${courseId}/published/lp/${lpId}/youtube${query({ videoID: videoId })}`
      : classroomService`/v1/course/${courseId}/lp/${lpId}/youtube${query({ videoID: videoId })}`,
    link,
  )

/**
 * Both addresses are v2 here, while editing the same assessment uses v1 for both. The duration is
 * text when adding.
 */
export const addLearingPathAssessmentApi = (
  courseId: Id,
  lpId: Id,
  assessment: { duration: string; mandatoryToAttend: boolean; title: string },
  published = false,
) =>
  http.make<Item>(
    published
      ? classroomService`/v2/course/${courseId}/published/lp/${lpId}/assessment`
      : classroomService`/v2/course/${courseId}/lp/${lpId}/assessment`,
    assessment,
  )

/**
 * The assessment's id is part of the path, unlike a YouTube video's. `duration` may be a number or
 * text, and `mandatoryToAttend` may be left out; there is no title in this type.
 */
export const editLearingPathAssessmentApi = (
  courseId: Id,
  lpId: Id,
  assessmentId: Id,
  change: { duration: number | string; mandatoryToAttend?: boolean },
  published = false,
) =>
  http.put<Item>(
    published
      ? classroomService`/v1/course/${courseId}/published/lp/${lpId}/assessment/${assessmentId}`
      : classroomService`/v1/course/${courseId}/lp/${lpId}/assessment/${assessmentId}`,
    change,
  )

/**
 * Everything is in the address and there is no body. Moving content "c9" to order 2 in module "m1"
 * puts "m1" in the path, and `contentID` "c9" with `order` 2 in the query.
 */
export const changeLearningPathOrderApi = (
  courseId: Id,
  lpId: Id,
  contentId: Id,
  order: number,
  published = false,
) =>
  http.put(
    published
      ? classroomService`/v1/course/${courseId}/published/lp/${lpId}/order${query({ contentID: contentId, order })}`
      : classroomService`/v1/course/${courseId}/lp/${lpId}/order${query({ contentID: contentId, order })}`,
  )

/**
 * Removes one item from the module `lpId`; the item itself is named in the query. The draft goes
 * to v2 and the published course to v1.
 */
export const deleteLearningPathItemApi = (courseId: Id, lpId: Id, contentId: Id, published = false) =>
  http.delete<MessageReply>(
    published
      ? classroomService`/v1/course/${courseId}/published/lp/${lpId}/content${query({ contentID: contentId })}`
      : classroomService`/v2/course/${courseId}/lp/${lpId}/content${query({ contentID: contentId })}`,
  )

/**
 * The fees are amounts in the currency named in the query, so both must belong together: a
 * currency that changes between filling in the form and sending it would alter what the amounts
 * mean. The reply may be null in place of the course.
 */
export const addLearningPathModuleFeeApi = (courseId: Id, fees: ModuleFeeNodeRecord, published = false) =>
  http.post<CourseRecord | null>(
    published
      ? classroomService`/v1/course/${courseId}/published/fee${query({ currency: given(currency()) })}`
      : classroomService`/v1/course/${courseId}/fee${query({ currency: given(currency()) })}`,
    fees,
  )

// Publishing and playing

export const publishLpOfPublishedCourseApi = (courseId: Id, lpId: Id) =>
  http.get<LearningPathItemRecord>(
    classroomService`/v1/course/${courseId}/published/learning-path/${lpId}/publish`,
  )

/**
 * Has no `published` flag: it reads from the address without the `published` segment.
 */
export const getLearningPathAssessmentQuestions = (courseId: Id, lpId: Id, assessmentId: Id) =>
  http.list<QuestionRecord>(
    classroomService`/v1/course/${courseId}/lp/${lpId}/assessment/${assessmentId}/questions`,
  )

/**
 * The caller decides which video comes next and passes its id; nothing here works out the order.
 * The reply is a file reference, not a learning path item.
 */
export const getNextVideoInLearningPathApi = (courseId: Id, lpId: Id, videoId: Id) =>
  http.get<FileRefRecord>(classroomService`/v1/course/${courseId}/lp/${lpId}/video-url/${videoId}`)

/**
 * The duration goes in the query of a PUT without a body. `contentId` follows the module's id
 * directly in the path, with no segment such as "content" between them.
 */
export const updateLearningPathVideoWatchDurationApi = (
  courseId: Id,
  lpId: Id,
  contentId: Id,
  duration: number,
) =>
  http.put<MessageReply>(
    classroomService`/v1/course/${courseId}/lp/${lpId}/${contentId}/duration${query({ duration })}`,
  )

// Forms with files, and documents

export const lessonVideoAddress = (courseId: Id, lpId: Id, published = false) =>
  published
    ? classroomService`/v1/course/${courseId}/published/lp/${lpId}/video`
    : classroomService`/v1/course/${courseId}/lp/${lpId}/video`

/** Files that stand by themselves in a module. */
export const moduleFilesAddress = (courseId: Id, lpId: Id, published = false) =>
  published
    ? classroomService`/v1/course/${courseId}/published/lp/${lpId}/resource`
    : classroomService`/v1/course/${courseId}/lp/${lpId}/resource`

/** Files that go along with a lesson. */
export const lessonFilesAddress = (courseId: Id, lpId: Id, lessonId: Id, published = false) =>
  published
    ? classroomService`/v1/course/${courseId}/published/lp/${lpId}/content/${lessonId}/resources`
    : classroomService`/v1/course/${courseId}/lp/${lpId}/content/${lessonId}/resources`

/** Reads the questions of a spreadsheet. */
export const courseQuestionSheetAddress = (courseId: Id, published = false) =>
  published
    ? classroomService`/v1/course/${courseId}/published/lp/assessment/import`
    : classroomService`/v1/course/${courseId}/lp/assessment/import`

/** Of a new question, or of one that is there. */
export const courseQuestionAddress = (
  courseId: Id,
  lpId: Id,
  assessmentId: Id,
  published = false,
  questionID?: Id,
) =>
  published
    ? classroomService`/v1/course/${courseId}/published/lp/${lpId}/assessment/${assessmentId}/question${query({ questionID })}`
    : classroomService`/v1/course/${courseId}/lp/${lpId}/assessment/${assessmentId}/question${query({ questionID })}`

/**
 * One address for draft and published courses alike. It belongs to the assessment as a whole,
 * where `courseQuestionAddress` can name a single question.
 */
export const courseAnswersAddress = (courseId: Id, lpId: Id | undefined, assessmentId: Id) =>
  classroomService`/v1/course/${courseId}/lp/${lpId}/assessment/${assessmentId}/participate`

/** The questions as a spreadsheet. */
export const courseAssessmentSheetAddress = (courseId: Id, assessmentId: Id, published = false) =>
  published
    ? classroomService`/v1/course/${courseId}/published/lp/assessment/${assessmentId}/excel`
    : classroomService`/v1/course/${courseId}/lp/assessment/${assessmentId}/excel`
