/*
 * Shows the vision and mission of the user's institution from what the app already holds, while a
 * load started on opening fetches the enterprise configuration and applies it.
 */
import { getEnterpriseWebConfigApi } from '@/api/account'
import { applyConfiguration } from '@/core/user/configuration'
import { useInstitution } from '@/core/user/me'
import { useLoad } from '@/ui/data/useLoad'
import { Screen } from '@/ui/Screen'
import { Statements } from './Statements'

async function refreshConfiguration() {
  const configuration = await getEnterpriseWebConfigApi()
  // An answer without an enterpriseID is returned but not applied, so it can't replace the
  // configuration in use.
  if (configuration?.enterpriseID) applyConfiguration(configuration)
  return configuration
}

/** What the institution stands for. Opening it brings the whole app's configuration up to date. */
export function Institution() {
  const { vision, mission } = useInstitution().myInstitution ?? {}
  useLoad(['configuration'], refreshConfiguration)
  return (
    <Screen scroll title="My Institution">
      <Statements vision={vision} mission={mission} />
    </Screen>
  )
}
