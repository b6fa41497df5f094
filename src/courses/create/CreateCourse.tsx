/*
 * Runs the screen that makes or edits a course, a batch or a draft. The form loads the stored
 * record if there is one, the sections edit its values, and save removes dropped fee categories
 * before it sends the course itself. Live courses are created or changed outright, while recorded
 * ones are kept as drafts and lead on to their contents. The refs for sent fees and removed
 * categories carry what earlier attempts did into the next one. After a save the lists are told
 * first, then the screen closes, moves on or asks where to go.
 */
import { mayInCourse } from '@/core/user/rights'
import { useConversionDue } from '@/ui/money/conversions'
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
import { CourseRole } from '@/core/common/enums'
import { failureText, isOffline, isRefusal, somethingWrong } from '@/core/services/failure'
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
import { colors, radius, space } from '@/ui/design'
import { useRecordForm } from '@/ui/form/useRecordForm'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Screen } from '@/ui/Screen'
import { Sheet } from '@/ui/Sheet'
import { useMoves } from '@/ui/navigation/useMoves'
import { AboutSection } from './AboutSection'
import { AddressBankDetails } from './AddressBankDetails'
import { isFree, isLive, lacksPrices, removedCategories, type FeeRow } from './courseFees'
import {
  courseBody,
  courseChecks,
  courseParts,
  newCourse,
  storedCourse,
  switched,
  type CourseValues,
} from './courseForm'
import { DaysSection } from './DaysSection'
import { FeeSection } from './FeeSection'
import { Semesters, Weightage } from './GradesSection'
import { refreshInstitution } from './institution'
import { lacksGateway, locksOf } from './locks'
import { mergedFees } from './mergedFees'
import { MoreCourseOptions } from './MoreCourseOptions'
import { PlanSection } from './PlanSection'
import { TermsLine } from './TermsLine'
import { WhereToRouteDialog } from '@/college'
import { useDraftOver } from '@/courses/path/useDraftOver'
import { useInstitution, useWords, useMe } from '@/core/user/me'

/** The server's own words, where it has said any. */
const saidText = (failure: ApiErrorRecord) => (isOffline(failure) ? somethingWrong : failureText(failure))

/**
 * Shared by the redirect of those who edit contents alone and by the step after saving a draft.
 */
const contentsOf = ({ id, learningPath }: CourseRecord) => ({
  courseId: id,
  learningPathId: learningPath?.id,
  isFromContentsPage: false,
})

/**
 * These two roles may open a draft but are sent past this form to its contents.
 */
const editsContents = (role: CourseRecord['role']) =>
  role === CourseRole.COURSE_MANAGER || role === CourseRole.ANALYST

/** A draft, for those who work on it. */
async function readDraft(id: Id): Promise<CourseRecord> {
  const draft = await getDraftedCourseByIdApi(id)
  const isMine = editsContents(draft?.role) || mayInCourse(draft?.role, 'run')
  // A draft that is missing or not theirs is rejected with an empty object, so the failure carries
  // no words from the server.
  return draft?.id && isMine ? draft : Promise.reject({})
}

/** Creates a course or a batch, or changes what one is and costs. */
export function CreateCourse({ route }: ScreenProps<'CreateCourse'>) {
  const me = useMe()
  const moves = useMoves()
  // Opened without parameters, the screen makes a new course.
  const { courseId, loadCourseData, program, programId, organizationID, editCourseInfoOnly } =
    route.params ?? {}
  const { course: word, course_small } = useWords()
  const { enterpriseID, features = {} } = useInstitution()
  const isCollege = !!features.enableCollegeHierarchy
  // Tells a stored course from a new one by the route alone, before any record has loaded.
  const isStored = courseId !== undefined
  const ask = useAsk()
  const currencies = useLoad(['currencies', auth.id], getSupportedCurrenciesApi)
  // The fee rows of the latest save, for the merge below. A ref is enough, since nothing on the
  // screen depends on them.
  const sent = useRef<readonly FeeRow[]>([])
  // A new course has no key and starts from newCourse, in a college from its program. With
  // loadCourseData the record is read as a draft, which also tests the role. The checks run
  // against an empty list of currencies until the real one arrives.
  const form = useRecordForm(
    isStored ? ['course', courseId] : null,
    () => (loadCourseData ? readDraft : getCourseById)(courseId!),
    {
      read: (stored) => (stored ? storedCourse(stored) : newCourse(isCollege ? program : undefined)),
      checks: courseChecks(currencies.data ?? []),
      together: courseParts,
      merge: (before, next, mine) => mergedFees(before, next, mine, sent.current),
      isPriced: true,
      // One that is still to be tried again would close the next page, too.
      final: () => !!loadCourseData,
    },
  )
  const { values, record: course } = form
  // Applies to drafts alone: their failure is shown as a toast and the screen closes. Other
  // records leave the failure to the Screen, through form.until.
  const refused = loadCourseData ? form.until?.failed : undefined
  useEffect(() => {
    if (!refused) return
    showFailure(saidText(refused))
    moves.close()
  }, [refused, moves])
  // Who may change no more than the contents of a draft goes on to them.
  const contents = loadCourseData && editsContents(course?.role) ? course : undefined
  // Replaced and not pushed, so that going back from the contents doesn't land on this form.
  useEffect(() => {
    if (contents) moves.replace('AddLearningPath', contentsOf(contents))
  }, [contents, moves])
  /** Published or deleted by a colleague: what was typed can still be read. */
  const [isOver, setIsOver] = useState(false)
  // Watches drafts alone; for anything else no id is passed.
  useDraftOver(loadCourseData ? courseId : undefined, () => setIsOver(true))
  const live = isLive(values)
  const locks = locksOf(course, values)
  const address = useAddress()
  // Null alone means that there is no address. While it is undefined the buttons aren't locked on
  // its account.
  const lacksAddress = !isFree(values) && address === null
  const isLocked = lacksGateway(values) || lacksAddress
  // Set after a new course that isn't a draft has been made; having an id here opens the sheet at
  // the end.
  const [created, setCreated] = useState<Id>()
  // A fee that the server has taken out isn't taken out again when the save after it has failed.
  const removed = useRef<Id[]>([])

  // The user's own institution comes first, then that of the loaded course, then the one from the
  // route.
  const institution = me.organizationID ?? course?.organization?.id ?? organizationID
  // Waits for the form, because the course it loads may be what names the institution.
  const categories = useLoad(['courseCategories', institution], () => refreshInstitution(institution), {
    when: !form.until,
  })
  useConversionDue(currencies.loading && lacksPrices(values))
  // The designs are fetched once certificates are switched on.
  const templates = useLoad(['certificateTemplates'], getCertificateTemplateApi, { when: values.certified })
  // Falls back to the first design when the chosen one isn't in the list. Before the list has come
  // there is none.
  const templateOf = ({ template }: CourseValues) =>
    templates.data?.find(({ value }) => value === template) ?? templates.data?.[0]
  const template = templateOf(values)

  const first = categories.data?.[0]
  const { suggest } = form
  const { category } = values
  // A suggestion fills the empty category and thereby ends its own condition, so a chosen or
  // stored category is left alone.
  useEffect(() => {
    if (first && !category) suggest({ category: first })
  }, [first, category, suggest])

  // Where the device is may become known only now. An amount that has been typed keeps the currency beside it.
  const here = useSession(() => currencyCode)
  // An effect event sees the latest values without being run by them. With the values as
  // dependencies, emptying the fee would be enough to change the currency again.
  const follow = useEffectEvent(() => {
    if (here && here !== values.currency && !values.fee && !isStored && !program)
      form.suggest({ currency: here })
  })
  useEffect(() => follow(), [here])

  const once = useMaker()
  // The order counts: removed fee categories first, then the design, then the course. If the first
  // step fails, the course isn't sent.
  const save = async (typed: CourseValues) => {
    // Leaves out what an earlier attempt has already deleted. With 4 and 7 removed in the form and
    // 4 already gone, just 7 is sent.
    const categoryIDs = removedCategories(typed).filter((id) => !removed.current.includes(id))
    if (course && categoryIDs.length) {
      // The failure is swapped for an empty one, so the server's words about fee categories are
      // dropped, but the save still stops here.
      await deleteFeeCategoriesApi({ categoryIDs }, course.id).catch(() => Promise.reject({}))
      // Recorded after the deletion has succeeded, so a failed one is tried again with the next
      // save.
      removed.current.push(...categoryIDs)
    }
    // A course with certificates needs one of their designs, also before the list has come.
    const known = templateOf(typed)
    // The list is asked for just when certificates are on and no design is known yet. If it comes
    // back empty, the template already in the values is kept.
    const design = typed.certified && !known ? (await getCertificateTemplateApi())[0] : known
    const body = courseBody({ ...typed, template: design?.value ?? typed.template })
    // Set before the request goes out, so that the rows are known even if its answer gets lost.
    sent.current = typed.categories
    if (course) {
      // A live course, or one opened for its info alone, is changed directly; anything else that
      // is stored is changed as a draft.
      if (live || editCourseInfoOnly) return modifyCourseApi(body, course.id)
      return editDraftedCourseApi(body, course.id)
    }
    // Hides the program from the route: within save this name holds an id, and it is undefined
    // outside colleges.
    const program = isCollege ? programId : undefined
    // Four requests, chosen by whether there is a program and whether the course is live. Mind the
    // order of arguments: the college batch takes the body last, the plain course takes it first.
    const create = () => {
      if (program)
        return live
          ? createClgBatchApi(program, organizationID, body)
          : createRecordedBatchDraftApi(program, body)
      return live ? createCourseApi(body, organizationID) : createRecordedCourseDraftApi(body, organizationID)
    }
    // create() is called right here, so the request is running when once gets it. The matching
    // list, of batches or courses, live or drafts, is where the new one can be found.
    return once(create(), {
      list() {
        // Looks at the first 50 entries alone.
        if (program) return (live ? loadBatchesApi : loadDraftBatchesApi)(program, 0, 50)
        return (live ? getCoursesApi : getDraftedCoursesApi)(0, 50)
      },
      // Compared with the name in the body, which is the one the server was sent.
      find: (made) => made.find(({ name }) => name === body.name),
    })
  }
  // Agrees with the choice in save: a stored course goes to the draft request exactly when this is
  // true. It also picks the observable, the buttons and the next screen.
  const isDraft = !live && !editCourseInfoOnly
  const saving = useAction(() => form.save(save), {
    // An answer without an id doesn't count as a success.
    good: (stored) => !!stored?.id,
    saved(stored) {
      if (!stored) return
      // Drafts and courses are announced separately. The program's id goes along for a new batch
      // in a college, not for a change to one.
      if (isDraft)
        observables.triggerDraftedCourseObservable({
          delete: false,
          course: stored,
          isCoursePublished: false,
        })
      else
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
      form.kept()
      // A draft goes on to its contents, an edit closes, and a new course opens the sheet.
      // Replacing the form keeps a return to it from saving the draft a second time as new.
      if (isDraft) moves.replace('AddLearningPath', contentsOf(stored))
      else if (isStored) moves.close()
      else setCreated(stored.id)
    },
    failed(failure) {
      // A refusal means the server didn't take the rows, so they are forgotten. After other
      // failures it may have taken them, and they stay for the merge.
      if (isRefusal(failure)) sent.current = []
      return saidText(failure)
    },
  })
  // The draft is handed to the action when it starts, so the announcement afterwards names the one
  // that was deleted.
  const discarding = useAction((gone: CourseRecord) => deleteDraftedCourseApi(gone.id), {
    cover: true,
    saved: (_, gone) =>
      observables.triggerDraftedCourseObservable({ delete: true, course: gone, isCoursePublished: false }),
    done: () => moves.close(),
  })
  // Deletes after a yes; any other answer leaves the draft and the form as they are.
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

  // The discard button needs a loaded draft, so a new course doesn't have it. Once a draft is
  // over, the row of buttons is hidden while the sections stay readable. Semesters and weightage
  // belong to live courses, and the days are left out in colleges. A missing gateway or address
  // disables the footer's buttons but not the fields.
  return (
    <Screen
      scroll
      title={isStored ? 'Edit Info' : `Create ${word}`}
      until={form.until}
      ground={colors.ground}
      footer={
        <>
          {/* Why the buttons are pale. */}
          {lacksAddress && <AddressBankDetails />}
          {!isStored && <TermsLine what={course_small} isPlatform={enterpriseID === 'TAVRIN'} />}
          <View style={[styles.row, isOver && styles.hidden]}>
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
              onPress={() => saving.start()}
            />
          </View>
        </>
      }
    >
      <View style={styles.card}>
        <AboutSection
          form={form}
          isStored={isStored}
          categories={categories.data ?? undefined}
          onSwitch={(type) => form.set(switched(type, program))}
        />
      </View>
      <View style={styles.card}>
        <PlanSection form={form} locks={locks} />
        <FeeSection form={form} locks={locks} isStored={isStored} currencies={currencies.data ?? []} />
      </View>
      {live && values.semesters.length > 0 && (
        <View style={styles.card}>
          <Semesters form={form} />
        </View>
      )}
      {live && (
        <View style={styles.card}>
          <Weightage form={form} />
        </View>
      )}
      {!isCollege && (
        <View style={styles.card}>
          <DaysSection form={form} />
        </View>
      )}
      <View style={styles.card}>
        <MoreCourseOptions form={form} templates={templates} template={template} />
      </View>
      {/* The form has done its work: left open, it would make a second course. */}
      <Sheet visible={created !== undefined} onClose={() => moves.close()}>
        <WhereToRouteDialog
          isCreatingSection={false}
          onNavigatePressed={(target) => {
            // Any other target is itself the name of a screen, which takes this form's place and
            // gets the new course's id.
            if (target === 'NotNow') moves.close()
            else moves.replace(target, { course: created })
          }}
        />
      </Sheet>
    </Screen>
  )
}

/**
 * The hidden style takes the row out of the layout, so no gap is left in the footer.
 */
const styles = StyleSheet.create({
  card: { gap: space.m, padding: space.l, borderRadius: radius.l, backgroundColor: colors.surface },
  row: { flexDirection: 'row', gap: space.m },
  half: { flex: 1 },
  hidden: { display: 'none' },
})
