/*
 * Draws the switches of a course form that deal with the marketplace, certificates, gateway
 * charges and access after a plan expires. Which of them appear follows from the form's values:
 * whether the course is live, whether it is free and which plan it has. Each press writes to the
 * form, and some presses reset a dependent value in the same change. The certificate template is
 * picked in a sheet, whose open state is the one thing kept here.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { ClassroomPackage } from '@/core/common/enums'
import { useWords } from '@/core/user/me'
import type { CertificateTemplateRecord } from '@/records/certificate'
import { useAsk } from '@/ui/ask'
import { Button } from '@/ui/Button'
import { CircularLoader } from '@/ui/CircularLoader'
import type { Load } from '@/ui/data/useLoad'
import { space, text } from '@/ui/design'
import { FormField } from '@/ui/FormField'
import { Sheet } from '@/ui/Sheet'
import { Tick } from '@/ui/Tick'
import type { CourseForm } from './AboutSection'
import { CertificatePreviewPicker } from './CertificatePreviewPicker'
import { isFree, isLive } from './courseFees'

interface Props {
  form: CourseForm
  /**
   * While these load, a spinner stands where the name of the template goes. A list that has no
   * data reaches the picker as an empty one.
   */
  templates: Load<CertificateTemplateRecord[]>
  /**
   * The template that is shown as selected. It is passed in beside the form and not looked up here
   * from the form's own template value; without one, neither the Change button nor the picker is
   * rendered.
   */
  template: CertificateTemplateRecord | undefined
}

/** What new students see and may do, and what students get. */
export function MoreCourseOptions({ form, templates, template }: Props) {
  const { values } = form
  const { course, course_small, clg_classroom_small } = useWords()
  const ask = useAsk()
  const [isChoosing, setIsChoosing] = useState(false)
  // Being live and being free decide separately. The two hide switches need a live course that is
  // not on the multi plan, the fee switch needs a live course on the paid plan, the gateway switch
  // needs a course that is not free, and the access switch needs a course that is both live and
  // not free.
  const live = isLive(values)
  const free = isFree(values)

  // Makes the press handler for one of two switches that may not be turned on together. With
  // hideRequest on and hideJoin off, a press on hideJoin shows the alert and changes nothing.
  // Turning a switch off is never stopped, because the check also asks that the pressed one is
  // still off. The alert has a single button, so its answer is not waited for.
  const hide = (field: 'hideJoin' | 'hideRequest', other: 'hideJoin' | 'hideRequest') => () => {
    if (values[other] && !values[field])
      void ask({
        title: 'Alert',
        text: 'You cannot hide both Join option and Request for Demo option at the same time.',
        icon: 'warning-outline',
        tone: 'warning',
        yes: 'Ok',
      })
    else form.set({ [field]: !values[field] })
  }

  // Two switches below reset what depends on them whichever way they are turned: certification
  // sets the form's template to null, so an earlier pick is not kept, and disabling access sets
  // its days back to '0'.
  return (
    <>
      {live && values.plan !== ClassroomPackage.MULTIPLAN && (
        <>
          <Tick
            label="Hide Join Option"
            note={`New students will not be able to join this ${course_small}.`}
            checked={values.hideJoin}
            onPress={hide('hideJoin', 'hideRequest')}
          />
          <Tick
            label="Hide Demo Request Option"
            note={`New students will not be able to submit request for demo session of this ${course_small}.`}
            checked={values.hideRequest}
            onPress={hide('hideRequest', 'hideJoin')}
          />
        </>
      )}
      {live && values.plan === ClassroomPackage.PAID && (
        <Tick
          label="Hide Fee In Marketplace"
          note={`${course} fee will not be displayed in marketplace.`}
          checked={values.hideFee}
          onPress={() => form.set({ hideFee: !values.hideFee })}
        />
      )}
      <View>
        <Tick
          label="Enable Certification"
          checked={values.certified}
          onPress={() => form.set({ certified: !values.certified, template: null })}
        />
        {values.certified && (
          <View style={styles.template}>
            {templates.loading ? (
              <CircularLoader />
            ) : (
              template && (
                <>
                  <Text style={[text.small, styles.wide]}>
                    <Text style={styles.name}>{template.name}</Text> is selected
                  </Text>
                  <Button small kind="outline" title="Change" onPress={() => setIsChoosing(true)} />
                </>
              )
            )}
          </View>
        )}
      </View>
      {!free && (
        <Tick
          label="Exclude Payment Gateway Charges"
          note={`Payment gateway charges will not be added to the ${course_small} fee for online payments.`}
          checked={values.hideCharges}
          onPress={() => form.set({ hideCharges: !values.hideCharges })}
        />
      )}
      {!free && live && (
        <View style={styles.group}>
          <Tick
            label="Disable Student's Access"
            note="Select this option to turn on Disable Access option in student's plan by default."
            checked={values.disables}
            onPress={() => form.set({ disables: !values.disables, accessDays: '0' })}
          />
          {values.disables && (
            <FormField
              label="Days to Disable Access"
              hint={`Enter how many days the student will be allowed to access all of their ${clg_classroom_small}s after the plan expires`}
              placeholder="0"
              keyboard="digits"
              {...form.field('accessDays')}
            />
          )}
        </View>
      )}
      <Tick
        label="Show In Marketplace"
        note={`Select this option to display this ${course_small} in the marketplace of this website.`}
        checked={values.marketPlace}
        onPress={() => form.set({ marketPlace: !values.marketPlace })}
      />
      <Sheet visible={isChoosing} title="Certificate Templates" onClose={() => setIsChoosing(false)}>
        {template && (
          <CertificatePreviewPicker
            courseName={values.name}
            certificateTemplate={template}
            certificateTemplates={templates.data ?? []}
            onContinueBtnPress={({ value }) => {
              // The picker hands over an option, and its value is what the form keeps as the
              // template. The sheet closes after that; closing it by hand leaves the form
              // unchanged.
              form.set({ template: value })
              setIsChoosing(false)
            }}
          />
        )}
      </Sheet>
    </>
  )
}

const styles = StyleSheet.create({
  group: { gap: space.s },
  template: { flexDirection: 'row', alignItems: 'center', minHeight: 36, gap: space.m, paddingLeft: 32 },
  wide: { flex: 1 },
  name: { fontWeight: 'bold' },
})
