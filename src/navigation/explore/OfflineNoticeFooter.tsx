import { FailedNotice } from '@/ui/Notice'
import { networkFailed } from '@/core/services/failure'

/** Says at the foot of a list that there is no connection. */
export const OfflineNoticeFooter = () => <FailedNotice error={{ message: networkFailed }} />
