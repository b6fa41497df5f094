import { confirm } from '@/ui/ask'

/** For a payment of which nobody knows yet whether it counted. */
export const sayProcessing = () =>
  void confirm({
    title: 'Processing',
    text: 'Something went wrong. Please check your payment history page to know more about this transaction',
    icon: 'time-outline',
    yes: 'Ok',
  })
