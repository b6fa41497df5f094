/*
 * Fills the sheet of an enquiry with one of two pages: a choice of the next status, or a question
 * whether to add the person to the course. Accepting somebody takes two requests in a fixed order,
 * first the place in the course and then the status, and the two actions here are chained for
 * that. Each success is published through observables, so other views can follow without a reload.
 * A failure reloads the course's enquiries instead.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { addToCourseFromEnquiryApi, updateEnquiryStatusApi } from '@/api/courseEnquiries'
import { searchCourseSubscribersApi } from '@/api/courseStudents'
import { sameId } from '@/core/common/ids'
import { saysOk } from '@/core/services/failure'
import { observables } from '@/core/hubs/observables'
import { useWords } from '@/core/user/me'
import type { CourseEnquiryRecord } from '@/records/work'
import { Button } from '@/ui/Button'
import { refreshList } from '@/ui/data/lists'
import { useAction } from '@/ui/data/useAction'
import { colors, radius, space, text, touch } from '@/ui/design'
import { fullName } from '@/ui/people/PersonRow'
import { Problem } from '@/ui/Problem'
import { Touchable } from '@/ui/Touchable'
import { EnquiryBadge } from './EnquiryBadge'
import {
  answersTo,
  getEnquiryStatus,
  getStatusButtonColor,
  isAnswered,
  type EnquiryAnswer,
} from './enquiryStatus'

/** The next stage of an enquiry, or a place in the course for whoever asked. */
export type EnquiryPage = 'STATUS' | 'COURSE'

interface Props {
  pageContent: EnquiryPage
  enquiry: CourseEnquiryRecord
  onCloseModal(): void
}

/** Moves an enquiry on to its next stage, or makes the enquirer a student. */
export function PageContent({ pageContent, enquiry, onCloseModal }: Props) {
  const { id, courseID, status } = enquiry
  const words = useWords()
  // Starts without a choice, so Update can't send a status nobody picked.
  const [selectedOption, setSelectedOption] = useState<EnquiryAnswer>()
  const [errorMessage, setErrorMessage] = useState('')
  // A colleague may have deleted it.
  const reload = () => refreshList('courseEnquiries', courseID)
  /** Who has become a student in another way can't be added again. */
  async function add() {
    try {
      const reply = await addToCourseFromEnquiryApi(courseID, id)
      // A reply that doesn't confirm the adding is thrown, so that it takes the same path as a
      // failed request.
      if (!saysOk(reply, 'added successfully')) throw reply
    } catch (refusal) {
      // Before giving up, look among the first 30 subscribers found by first name. If the
      // enquirer's account is there, the goal is already reached and add ends normally; if not,
      // the first refusal is rethrown, not a message about the search.
      const { body } = await searchCourseSubscribersApi(courseID, enquiry.firstName ?? '', 0, 30)
      if (!body.some((student) => sameId(student.id, enquiry.userID))) throw refusal
    }
  }
  const adding = useAction(add, {
    saved() {
      // The enquiry is published as accepted as soon as the person is in the course, whichever
      // page started it.
      observables.triggercourseEnquiryObservable({ ...enquiry, status: 'offer_accepted' })
      // From the status page, saving the status is still to come. With 'contacted' stored and
      // 'offer_accepted' chosen, updateStatus starts adding, this line starts change, and change
      // closes the sheet. Although change is declared further down, it exists by the time this
      // callback runs.
      if (pageContent === 'STATUS') change.start('offer_accepted')
    },
    // On the status page the sheet must stay open here, because the second request has only just
    // begun.
    done: () => pageContent === 'COURSE' && onCloseModal(),
    undo: reload,
  })
  const change = useAction(
    (answer: EnquiryAnswer) => updateEnquiryStatusApi(courseID, id, { status: answer }),
    {
      saved: (reply) => observables.triggercourseEnquiryObservable(reply),
      done: onCloseModal,
      // The choice is dropped along with the reload, as the answers on offer may differ once the
      // current status is known.
      undo() {
        setSelectedOption(undefined)
        reload()
      },
    },
  )
  // The two actions count as one wait. Without adding.busy, the options and Cancel could be
  // pressed in the middle of accepting somebody.
  const isBusy = change.busy || adding.busy
  // A colleague may have answered it while this was open.
  const isOver = isAnswered(status) && !isBusy

  function updateStatus() {
    if (!selectedOption) return setErrorMessage('Please select an option to continue')
    // Nobody is accepted before they are in the course.
    if (selectedOption === 'offer_accepted' && status !== selectedOption) adding.start()
    else change.start(selectedOption)
  }
  // An enquiry that is already answered shows its status even on the COURSE page, with no options
  // and the main button disabled. That is held back while a request runs, so the view doesn't flip
  // when the status turns to accepted halfway through.
  return (
    <>
      {pageContent === 'STATUS' || isOver ? (
        <>
          <View style={styles.current}>
            <Text style={text.small}>Current Status</Text>
            <EnquiryBadge status={status} />
          </View>
          <View style={styles.options} accessibilityRole="radiogroup">
            {(isOver ? [] : answersTo(status)).map((answer) => {
              const isChosen = answer === selectedOption
              return (
                <Touchable
                  key={answer}
                  style={[styles.option, isChosen && { backgroundColor: getStatusButtonColor(answer) }]}
                  disabled={isBusy}
                  onPress={() => {
                    setSelectedOption(answer)
                    // Picking an option answers the complaint that none was selected, so the
                    // message goes at once.
                    setErrorMessage('')
                  }}
                  accessibilityRole="radio"
                  accessibilityState={{ checked: isChosen }}
                >
                  <Text style={[styles.label, isChosen && styles.chosen]}>{getEnquiryStatus(answer)}</Text>
                </Touchable>
              )
            })}
          </View>
          {selectedOption === 'offer_accepted' && !isOver && (
            <Text style={text.small}>
              If you change the status to ACCEPTED, the student will be added to the {words.course_small}.
            </Text>
          )}
          <Problem>{errorMessage}</Problem>
        </>
      ) : (
        <Text style={text.body}>
          Are you sure you want to add {fullName(enquiry)} to this {words.course_small}?
        </Text>
      )}
      <View style={styles.buttons}>
        <Button small kind="outline" title="Cancel" disabled={isBusy} onPress={onCloseModal} />
        <Button
          small
          title={pageContent === 'STATUS' ? 'Update' : 'Continue'}
          busy={isBusy}
          disabled={isOver}
          onPress={pageContent === 'STATUS' ? updateStatus : () => adding.start()}
        />
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  current: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  options: { flexDirection: 'row', gap: space.s },
  option: {
    flex: 1,
    minHeight: touch,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.s,
    backgroundColor: colors.disabled,
  },
  label: { fontSize: 13, lineHeight: 18, fontWeight: '700', color: colors.ink },
  chosen: { color: '#fff' },

  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: space.m },
})
