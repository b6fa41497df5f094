import { pricesSettled, useConversionDue } from '@/ui/money/conversions'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { getCertificateTemplateApi } from '@/api/certificates'
import {
  createRecordedBatchDraftApi,
  createRecordedCourseDraftApi,
  deleteDraftedCourseApi,
  editDraftedCourseApi,
  getDraftedCourseByIdApi,
  getDraftedCoursesApi,
} from '@/api/courseDrafts'
import { getSupportedCurrenciesApi } from '@/api/coursePurchase'
import {
  createClgBatchApi,
  createCourseApi,
  getCourseById,
  getCoursesApi,
  modifyCourseApi,
} from '@/api/courses'
import { loadBatchesApi, loadDraftBatchesApi } from '@/api/departments'
import { deleteFeeCategoriesApi } from '@/api/feeCollection'
import { saveCourse, useRecord } from '@/core/kept/cache'
import { CourseRole } from '@/core/common/enums'
import { failureText, isOffline, somethingWrong } from '@/core/services/failure'
import { observables } from '@/core/hubs/observables'
import { auth, currencyCode, useSession } from '@/core/user/session'
import { showFailure } from '@/core/common/toast'
import { useAddress } from '@/payments'
import type { ApiErrorRecord, Id } from '@/records/common'
import type { CourseRecord } from '@/records/course'
import { useAsk } from '@/ui/ask'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { useLoad } from '@/ui/data/useLoad'
import { useMaker } from '@/ui/data/useMaker'
import { useNewest } from '@/ui/data/useNewest'
import { colors, radius, space } from '@/ui/design'
import { useAnchors } from '@/ui/form/useAnchors'
import { useFollow } from '@/ui/form/useFollow'
import { useForm } from '@/ui/form/useForm'
import { Loaded } from '@/ui/Loaded'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Screen } from '@/ui/Screen'
import { Sheet } from '@/ui/Sheet'
import { useMoves } from '@/ui/navigation/useMoves'
import { AboutSection } from './AboutSection'
import { AddressBankDetails } from './AddressBankDetails'
import {
  courseBody,
  courseChecks,
  costs,
  isFree,
  isLive,
  lacksPrices,
  newCourse,
  removedCategories,
  storedCourse,
  switched,
} from './courseForm'
import { DaysSection } from './DaysSection'
import { FeeSection } from './FeeSection'
import { Semesters, Weightage } from './GradesSection'
import { refreshInstitution } from './institution'
import { lacksGateway, locksOf } from './locks'
import { MoreCourseOptions } from './MoreCourseOptions'
import { PlanSection } from './PlanSection'
import { TermsLine } from './TermsLine'
import { WhereToRouteDialog } from '@/college'
import { useInstitution, useWords, useMe } from '@/core/user/me'

type Props = ScreenProps<'CreateCourse'>

/** The server's own words, where it has said any. */
const saidText = (failure: ApiErrorRecord) => (isOffline(failure) ? somethingWrong : failureText(failure))

/** Creates a course or a batch, or changes what one is and costs. */
export function CreateCourse(props: Props) {
  const { courseId, loadCourseData } = props.route.params ?? {}
  if (courseId && loadCourseData) return <Drafted {...props} courseId={courseId} />
  if (courseId) return <Stored {...props} courseId={courseId} />
  return <CourseFormPage {...props} course={undefined} />
}

function Stored({ courseId, ...props }: Props & { courseId: Id }) {
  const load = useNewest('course', courseId, getCourseById)
  if (load.data) return <CourseFormPage {...props} course={load.data} />
  return (
    <Screen title="Edit Info">
      <Loaded load={load}>{() => null}</Loaded>
    </Screen>
  )
}

/** A draft is asked for anew: others work on it, too. */
function Drafted({ courseId, ...props }: Props & { courseId: Id }) {
  const moves = useMoves()
  // The page closes at the first failure: one that is still to be tried again would close the next page, too.
  const draft = useLoad(['courseDraft', courseId], () => getDraftedCourseByIdApi(courseId), {
    fresh: true,
    final: () => true,
  })
  const { data: course, failed } = draft
  const editsContents = course?.role === CourseRole.COURSE_MANAGER || course?.role === CourseRole.ANALYST
  const mayEdit = editsContents || course?.role === CourseRole.ADMIN || course?.role === CourseRole.OWNER
  const isGone = !!failed || course === null || (!!course && !(course.id && mayEdit))

  useEffect(() => {
    if (isGone) {
      showFailure(failed ? saidText(failed) : somethingWrong)
      moves.close()
    } else if (course) {
      saveCourse(course)
      if (!editsContents) return
      observables.triggerDraftedCourseObservable({ delete: false, course, isCoursePublished: false })
      moves.replace('AddLearningPath', contentsOf(course))
    }
  }, [isGone, failed, course, editsContents, moves])

  if (course?.id && mayEdit && !editsContents) return <CourseFormPage {...props} course={course} />
  return (
    <Screen title="Edit Info">
      <Loaded load={{ ...draft, failed: undefined }}>{() => null}</Loaded>
    </Screen>
  )
}

const contentsOf = ({ id, learningPath }: CourseRecord) => ({
  courseId: id,
  learningPathId: learningPath?.id,
  isFromContentsPage: false,
})

function CourseFormPage({ route, course }: Props & { course: CourseRecord | undefined }) {
  const me = useMe()
  const moves = useMoves()
  const { program, programId, organizationID, editCourseInfoOnly } = route.params ?? {}
  const { course: word, course_small } = useWords()
  const { enterpriseID, features = {} } = useInstitution()
  const isCollege = !!features.enableCollegeHierarchy
  const isStored = !!course
  const ask = useAsk()
  const anchors = useAnchors()
  const currencies = useLoad(['currencies', auth.id], getSupportedCurrenciesApi)
  const form = useForm(
    () => (course ? storedCourse(course) : newCourse(isCollege ? program : undefined)),
    courseChecks(currencies.data ?? []),
    anchors.scrollTo,
  )
  useFollow(form, useRecord('course', course?.id), storedCourse, [costs])
  const { values } = form
  const live = isLive(values)
  const locks = locksOf(course, values)
  const address = useAddress()
  const lacksAddress = !isFree(values) && address === null
  const isLocked = lacksGateway(values) || lacksAddress
  const [created, setCreated] = useState<Id>()
  // A fee that the server has taken out isn't taken out again when the save after it has failed.
  const removed = useRef<Id[]>([])

  const institution = me.organizationID ?? course?.organization?.id ?? organizationID
  const categories = useLoad(['courseCategories', institution], () => refreshInstitution(institution))
  useConversionDue(currencies.loading && lacksPrices(values))
  const templates = useLoad(['certificateTemplates'], getCertificateTemplateApi, { when: values.certified })
  const template = templates.data?.find(({ value }) => value === values.template) ?? templates.data?.[0]

  const first = categories.data?.[0]
  const { fill, current } = form
  useEffect(() => {
    if (first && !current().category) fill({ category: first })
  }, [first, current, fill])

  // Where the device is may become known only now. An amount that has been typed keeps the currency beside it.
  const here = useSession(() => currencyCode)
  const follow = useEffectEvent(() => {
    if (here && here !== values.currency && !values.fee && !course && !program) fill({ currency: here })
  })
  useEffect(() => follow(), [here])

  const once = useMaker()
  const save = async () => {
    const typed = form.current()
    const categoryIDs = removedCategories(typed).filter((id) => !removed.current.includes(id))
    if (course && categoryIDs.length) {
      await deleteFeeCategoriesApi({ categoryIDs }, course.id).catch(() => Promise.reject({}))
      removed.current.push(...categoryIDs)
    }
    // A course with certificates needs one of their designs, also before the list has come.
    const design = typed.certified && !template ? (await getCertificateTemplateApi())[0] : template
    const body = courseBody({ ...typed, template: design?.value ?? typed.template })
    if (course) {
      if (live || editCourseInfoOnly) return modifyCourseApi(body, course.id)
      return editDraftedCourseApi(body, course.id)
    }
    const program = isCollege ? programId : undefined
    const create = () => {
      if (program)
        return live
          ? createClgBatchApi(program, organizationID, body)
          : createRecordedBatchDraftApi(program, body)
      return live ? createCourseApi(body, organizationID) : createRecordedCourseDraftApi(body, organizationID)
    }
    const newest = () => {
      if (program) return (live ? loadBatchesApi : loadDraftBatchesApi)(program, 0, 50)
      return (live ? getCoursesApi : getDraftedCoursesApi)(0, 50)
    }
    return once(create, newest, (made) => made.find(({ name }) => name === body.name))
  }
  const isDraft = !live && !editCourseInfoOnly
  const saving = useAction(save, {
    after: pricesSettled,
    good: (stored) => !!stored?.id,
    saved(stored) {
      if (!stored) return
      if (isDraft) {
        observables.triggerDraftedCourseObservable({
          delete: false,
          course: stored,
          isCoursePublished: false,
        })
        saveCourse(stored)
      } else
        observables.triggerCourseObservable({
          delete: false,
          course: stored,
          programID: !isStored && isCollege ? programId : undefined,
        })
      // The lists of the institution may count its courses; the next start asks again anyway.
      refreshInstitution(organizationID).catch(() => undefined)
    },
    done(stored) {
      if (!stored) return
      if (isDraft) moves.replace('AddLearningPath', contentsOf(stored))
      else if (isStored) moves.close()
      else setCreated(stored.id)
    },
    failed: saidText,
  })
  const discarding = useAction((gone: CourseRecord) => deleteDraftedCourseApi(gone.id), {
    cover: true,
    saved: (_, gone) =>
      observables.triggerDraftedCourseObservable({ delete: true, course: gone, isCoursePublished: false }),
    done: () => moves.close(),
  })
  const discard = async (gone: CourseRecord) => {
    const yes = await ask({
      title: `Delete ${word}`,
      text: `Are you sure you want to delete this ${course_small}?`,
      icon: 'trash-outline',
      tone: 'danger',
      yes: 'Delete',
      no: 'Cancel',
    })
    if (yes) discarding.start(gone)
  }

  return (
    <Screen
      scroll
      scrollRef={anchors.scroll}
      title={isStored ? 'Edit Info' : `Create ${word}`}
      ground={colors.ground}
      footer={
        <>
          {/* Why the buttons are pale. */}
          {lacksAddress && <AddressBankDetails />}
          {!isStored && <TermsLine what={course_small} isPlatform={enterpriseID === 'TAVRIN'} />}
          <View style={styles.row}>
            {course && isDraft && (
              <Button
                kind="refuse"
                title="Discard and Exit"
                style={styles.half}
                disabled={saving.busy || isLocked}
                onPress={() => void discard(course)}
              />
            )}
            <Button
              title={isDraft ? 'Save and Continue' : isStored ? 'Save' : 'Create'}
              style={styles.half}
              busy={saving.busy}
              disabled={isLocked}
              onPress={() => form.check() && saving.start()}
            />
          </View>
        </>
      }
    >
      <View style={styles.card} {...anchors.at('about')}>
        <AboutSection
          form={form}
          isStored={isStored}
          categories={categories.data ?? undefined}
          onSwitch={(type) => form.set(switched(type, program))}
        />
      </View>
      <View style={styles.card} {...anchors.at('fee')}>
        <PlanSection form={form} locks={locks} />
        <FeeSection form={form} locks={locks} isStored={isStored} currencies={currencies.data ?? []} />
      </View>
      {live && values.semesters.length > 0 && (
        <View style={styles.card}>
          <Semesters form={form} />
        </View>
      )}
      {live && (
        <View style={styles.card} {...anchors.at('weightage')}>
          <Weightage form={form} />
        </View>
      )}
      {!isCollege && (
        <View style={styles.card} {...anchors.at('days')}>
          <DaysSection form={form} />
        </View>
      )}
      <View style={styles.card} {...anchors.at('more')}>
        <MoreCourseOptions form={form} templates={templates} template={template} />
      </View>
      {/* The form has done its work: left open, it would make a second course. */}
      <Sheet visible={created !== undefined} onClose={() => moves.close()}>
        <WhereToRouteDialog
          isCreatingSection={false}
          onNavigatePressed={(target) => {
            if (target === 'NotNow') moves.close()
            else moves.replace(target, { course: created })
          }}
        />
      </Sheet>
    </Screen>
  )
}

const styles = StyleSheet.create({
  card: { gap: space.m, padding: space.l, borderRadius: radius.l, backgroundColor: colors.surface },
  row: { flexDirection: 'row', gap: space.m },
  half: { flex: 1 },
})
