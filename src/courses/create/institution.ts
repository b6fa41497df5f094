import { getEnterpriseWebConfigApi } from '@/api/account'
import { getOrganizationByIdApi } from '@/api/organizations'
import { applyConfiguration } from '@/core/user/configuration'
import { observables } from '@/core/hubs/observables'
import type { Id } from '@/records/common'

/**
 * Asks again what the organisation, or else the institution, has set; the app goes on with it. Resolves with the
 * categories of its courses.
 */
export async function refreshInstitution(organizationId?: Id): Promise<string[]> {
  if (organizationId) {
    const organization = await getOrganizationByIdApi(organizationId)
    if (organization) observables.triggerOrganizationObservable({ organization, delete: false })
    return organization?.courseCategories ?? []
  }
  const configuration = await getEnterpriseWebConfigApi()
  if (configuration?.enterpriseID) applyConfiguration(configuration)
  return configuration?.courseCategories ?? []
}
