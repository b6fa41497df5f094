/*
 * Leads through three steps that gather one admission, then asks for confirmation and saves it.
 * Going forward makes the current step hand on its data, which is merged into the admission; going
 * back skips that and marks the step as unchecked. Opened steps stay mounted and are only hidden,
 * and a changed key is what empties one of them. After saving, a reply with a user name brings up
 * the login details, while one without it shows a toast and leaves the page.
 */
import { Fragment, useRef, useState } from 'react'
import { StyleSheet, Text, View, type ScrollView } from 'react-native'
import { checkEmailAddressApi } from '@/api/account'
import { admitStudentApi, checkAlreadyMemberInCourseApi } from '@/api/admission'
import { failureText } from '@/core/services/failure'
import { showToast } from '@/core/common/toast'
import type { Admission } from '@/records/admission'
import { useAsk } from '@/ui/ask'
import { Button } from '@/ui/Button'
import { refreshList } from '@/ui/data/lists'
import { useAction } from '@/ui/data/useAction'
import { useMaker } from '@/ui/data/useMaker'
import { colors, radius, space, text, touch } from '@/ui/design'
import { showFirstMessage } from '@/ui/firstMessage'
import { Icon } from '@/ui/Icon'
import { knownTown } from '@/ui/form/knownTown'
import { noPlace } from '@/ui/form/PlaceFields'
import { useLeaveGuard } from '@/ui/navigation/useLeaveGuard'
import { Screen } from '@/ui/Screen'
import { Touchable } from '@/ui/Touchable'
import { useMoves } from '@/ui/navigation/useMoves'
import { AddressDetails } from './AddressDetails'
import { admissionFields } from './admissionFields'
import { needsAnotherAddress } from './needsAnotherAddress'
import { CourseDetails } from './CourseDetails'
import { Credentials, type Login } from './Credentials'
import { GeneralDetails } from './GeneralDetails'
import type { StepHandle } from './step'

/**
 * The position in this array is used throughout: for the handles, for what is opened, and in the
 * rules that name 1 as the address and 2 as the course. Reordering the steps means changing those
 * too.
 */
const steps = [
  { title: 'General Details', Step: GeneralDetails },
  { title: 'Address Details', Step: AddressDetails },
  { title: 'Course Details', Step: CourseDetails },
]
const last = steps.length - 1

/** Whether a student is in already. */
async function isAdmitted({ general, course }: Admission): Promise<boolean> {
  // A person without a user id is looked up by email. One with an id counts as admitted only when
  // already a member of the chosen course, so without a course the answer is false.
  const known = general?.user?.id
  if (known === undefined) return !!(await checkEmailAddressApi(general?.email ?? '')).userNameExist
  return !!course && !!(await checkAlreadyMemberInCourseApi(course.selectedCourseId, known)).courseMember
}

/** Admits a student to the institution, and to one of its courses at the same time. */
export function AddStudentForm() {
  const moves = useMoves()
  const ask = useAsk()
  const scroll = useRef<ScrollView>(null)
  // Filled by the ref callbacks of the steps, one place for each. A place is null or empty while
  // its step is not mounted.
  const handles = useRef<(StepHandle | null)[]>([])
  const [at, setAt] = useState(0)
  /** Steps that were opened stay, so that nothing typed in them is lost. */
  const [opened, setOpened] = useState(0)
  /** The first step that may have changed since it was handed on. */
  const [unchecked, setUnchecked] = useState(0)
  // Part of the key of the address step; raising it mounts that step afresh and so drops what was
  // typed there.
  const [homes, setHomes] = useState(0)
  const [admission, setAdmission] = useState<Admission>({})
  // Part of the key of all steps, so raising it empties the whole form.
  const [resets, setResets] = useState(0)
  const [login, setLogin] = useState<Login>()
  const leave = () => moves.close()
  const toTop = () => scroll.current?.scrollTo({ y: 0, animated: true })

  const once = useMaker()
  const saving = useAction(
    async (whole: Admission) => {
      // The blank place comes first, so the fields of the address override it and an admission
      // without an address still has them all.
      const townID = await knownTown({ ...noPlace, ...whole.address })
      // The list holds one made-up row if the student turns out to be admitted and is empty if
      // not. From a row, find makes an empty reply, so done sees no user name and takes the path
      // of the toast.
      return once(admitStudentApi(admissionFields(whole, townID, new Date())), {
        list: async () => ((await isAdmitted(whole)) ? [{ id: 'admitted' }] : []),
        // The login went with the answer.
        find: (made) => (made.length ? {} : undefined),
      })
    },
    {
      failed: failureText,
      // Whoever is missing there would be admitted again.
      saved: () => refreshList('studentRegister'),
      // With a user name the page stays open to show the login; leaving is then up to Credentials,
      // which is handed the leave function.
      done(reply) {
        const { username, password = '' } = reply ?? {}
        if (username) return setLogin({ username, password })
        showToast('Student added successfully')
        leave()
      },
    },
  )
  // Takes the admission as an argument, because the state set just before the call is not yet
  // visible in this render.
  const save = async (whole: Admission) => {
    const yes = await ask({
      title: 'Add Student',
      text: 'Are you sure you want to save?',
      icon: 'person-add-outline',
      yes: 'Continue',
      no: 'Cancel',
    })
    if (yes) saving.start(whole)
  }
  // Asks the step on show for its data. Null, from the step or from a missing handle, means that
  // it cannot go on: the first message is shown and the page stays where it is.
  const moving = useAction(async (_target: number) => handles.current[at]?.handOn() ?? null, {
    done(data, target) {
      if (!data) return showFirstMessage()
      const next = { ...admission, ...data }
      // Compares the person before and after this step. If another address is needed, the old one
      // is removed and the address step starts empty, since its data belonged to someone else's
      // entry.
      const isAnotherHome = needsAnotherAddress(admission.general, next.general)
      if (isAnotherHome) {
        next.address = undefined
        setHomes(homes + 1)
      }
      setAdmission(next)
      // On the last step the footer asks for a target past the end, so this return has to come
      // before show.
      if (at === last) return void save(next)
      // Example: from step 0 with a target of 2 and unchecked at 2, the form goes straight to 2.
      // If the address was just dropped, checked becomes 1 and the form stops there.
      const checked = isAnotherHome ? at + 1 : Math.max(unchecked, at + 1)
      setUnchecked(checked)
      show(Math.min(target, checked))
    },
  })
  function show(target: number) {
    setAt(target)
    // This only grows here, so going back does not unmount later steps.
    setOpened(Math.max(opened, target))
    toTop()
  }
  /** What lies after is shown only once this step is in order. */
  function go(target: number) {
    // Going back checks nothing but lowers the mark. From step 2 back to 1 and then to 0, the mark
    // falls from 2 to 1; a jump from 0 to 2 then stops at 1, so that the address is handed on
    // again.
    if (target > at) return moving.start(target)
    setUnchecked(Math.min(unchecked, at))
    show(target)
  }
  // The first step can be reached at any time, the second once general details exist, the third
  // once there is an address too. Dropping the address therefore closes the course step again.
  const canOpen = (target: number) =>
    target === 0 || (!!admission.general && (target === 1 || !!admission.address))

  async function reset() {
    const yes = await ask({
      title: 'Alert',
      text: 'Are you sure you want to reset this form?',
      icon: 'warning-outline',
      tone: 'danger',
      yes: 'Continue',
      no: 'Cancel',
    })
    if (!yes) return
    // The steps keep their own typed values, so clearing the admission is not enough; the raised
    // counter remounts them. Setting opened to 0 also takes the later two off the page.
    setAdmission({})
    setResets(resets + 1)
    setUnchecked(0)
    setOpened(0)
    setAt(0)
    toTop()
  }
  // Covers the moment of handing on as well as the saving, so the form cannot be reset or moved
  // while either runs.
  const isBusy = saving.busy || moving.busy
  async function exit() {
    // An attempt to leave is ignored while saving, when the outcome is still open, and while the
    // login is on show.
    if (saving.busy || login) return
    const yes = await ask({
      title: 'Alert',
      text: 'Are you sure you want exit from this page?',
      icon: 'warning-outline',
      tone: 'danger',
      yes: 'Exit',
      no: 'Cancel',
    })
    if (yes) leave()
  }
  useLeaveGuard(true, () => void exit())

  return (
    <Screen
      scroll
      scrollRef={scroll}
      title="Add Student"
      ground={colors.ground}
      footer={
        <View style={styles.buttons}>
          <Button
            kind="refuse"
            title="Reset"
            style={styles.half}
            disabled={isBusy}
            onPress={() => void reset()}
          />
          <Button
            key={at}
            title={at === last ? 'Save' : 'Next'}
            style={styles.half}
            busy={isBusy}
            onPress={() => moving.start(at + 1)}
          />
        </View>
      }
    >
      {steps.map(({ title, Step }, place) => (
        <Fragment key={title}>
          {place <= opened && (
            <View style={place !== at && styles.hidden}>
              <Step
                // An address and a fee plan are one student's.
                key={[resets, place === 1 && homes, place === 2 && admission.general?.user?.id].join()}
                ref={(handle) => void (handles.current[place] = handle)}
                admission={admission}
              />
            </View>
          )}
          {place !== at && (
            <Touchable
              style={[styles.head, !canOpen(place) && styles.closed]}
              disabled={!canOpen(place) || isBusy}
              onPress={() => go(place)}
              accessibilityState={{ expanded: false }}
            >
              <Text style={[text.heading, styles.title]}>{title}</Text>
              <Icon name={place < at ? 'chevron-down' : 'chevron-forward'} size={20} color={colors.soft} />
            </Touchable>
          )}
        </Fragment>
      ))}
      <Credentials login={login} leave={leave} />
    </Screen>
  )
}

/**
 * Hiding by display keeps a step mounted, so its typed values and its handle survive while another
 * step is on show.
 */
const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: space.m },
  half: { flex: 1 },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: touch + 12,
    paddingHorizontal: space.l,
    borderRadius: radius.l,
    backgroundColor: colors.surface,
  },
  closed: { opacity: 0.5 },
  hidden: { display: 'none' },
  title: { flex: 1 },
})
