import { CircularLoader } from '@/ui/CircularLoader'
import { Screen } from '@/ui/Screen'

/** Nothing leads here: the lists show their own spinner at their end. */
export const ApiLoaderQuestionBank = () => (
  <Screen title="ApiLoaderQuestionBank" scroll>
    <CircularLoader />
  </Screen>
)
