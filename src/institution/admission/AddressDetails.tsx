/*
 * Collects the student's address and gives it to the owner of the ref when that calls handOn. The
 * form starts from the known student's stored address, if there is one. Each edit goes through the
 * form, and its check decides whether anything is handed on.
 */
import { useImperativeHandle } from 'react'
import { Card } from './Card'
import { noPlace, PlaceFields, placeMessages } from '@/ui/form/PlaceFields'
import { required } from '@/ui/form/patterns'
import { useForm } from '@/ui/form/useForm'
import { FormField } from '@/ui/FormField'
import type { StepProps } from './step'

const messages = {
  ...placeMessages,
  streetAddress: 'Enter street address',
  postCode: 'Enter post code',
}

/** Where the student lives. */
export function AddressDetails({ admission, ref }: StepProps) {
  const given = admission.general?.user?.address
  // Later spreads win: the blank fields come first, so a stored address replaces them.
  const form = useForm({ ...noPlace, streetAddress: '', postCode: '', ...given }, [
    { test: (values) => required(values, messages) },
  ])
  useImperativeHandle(ref, () => ({
    async handOn() {
      const address = form.check()
      // A failed check is passed on as it is, so only a good address gets wrapped.
      return address && { address }
    },
  }))
  return (
    <Card title="Address Details">
      <PlaceFields needed place={form.values} messages={form.messages} onChange={form.set} />
      <FormField label="Local Address *" placeholder="Enter local address" {...form.field('streetAddress')} />
      <FormField label="Post code *" placeholder="Enter post code" {...form.field('postCode')} />
    </Card>
  )
}
