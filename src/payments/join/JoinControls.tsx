import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { CourseRole } from '@/core/common/enums'
import { useHeld } from '@/core/hubs/hub'
import { isModuleWise } from '@/learningPath/modules'
import { getIamInappTesterObservable } from '@/payments/inAppTester'
import { ModuleChoice } from '@/payments/modules/ModuleChoice'
import { allModules } from '@/payments/modules/selection'
import { PaymentSheets } from '@/payments/road/PaymentSheets'
import { usePaymentRoad } from '@/payments/road/usePaymentRoad'
import { useProductStore } from '@/payments/road/useProductStore'
import type { CourseRecord } from '@/records/course'
import { AppStatusBar } from '@/ui/AppStatusBar'
import { colors } from '@/ui/design'
import { Header } from '@/ui/Header'
import { Modal } from '@/ui/Modal'
import { JoinFoot } from './JoinFoot'

/** Joining a recorded course: whole, or by the modules that the student chooses. */
export function JoinControls({ course }: { course: CourseRecord }) {
  const ready = useProductStore(true)
  const isTester = useHeld(getIamInappTesterObservable)
  const road = usePaymentRoad({ course })
  const [isChoosing, setIsChoosing] = useState(false)
  const path = course.learningPath ?? { id: course.id }
  function buy() {
    if (!isModuleWise(course)) road.calculate({ id: path.id, lPids: [] })
    else if (isTester) road.calculate(allModules(path))
    else setIsChoosing(true)
  }
  if (course.role !== CourseRole.GUEST) return null
  const close = () => setIsChoosing(false)
  return (
    <>
      <JoinFoot course={course} title="Buy Now" ready={ready} busy={road.busy} onPay={buy} />
      <Modal
        visible={isChoosing}
        animationType="slide"
        supportedOrientations={['portrait', 'landscape']}
        onRequestClose={close}
        onForceCloseModal={close}
      >
        <View style={styles.page}>
          <AppStatusBar />
          <Header middleComponent={{ text: 'Select Modules' }} onBackPress={close} />
          {isChoosing && (
            <ModuleChoice
              course={course}
              showSaveAmountText
              onContinue={(modules) => {
                close()
                road.calculate(modules)
              }}
            />
          )}
        </View>
      </Modal>
      <PaymentSheets road={road} courseId={course.id} coupons />
    </>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.surface } })
