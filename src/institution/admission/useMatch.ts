import { checkEmailAddressApi, checkPhoneNumberApi } from '@/api/account'
import { getStudentDetailsByEmailApi, getStudentDetailsByPhNumberApi } from '@/api/admission'
import { isRefusal } from '@/core/services/failure'
import { useLoad } from '@/ui/data/useLoad'

const requests = {
  email: {
    check: async (email: string) => !!(await checkEmailAddressApi(email)).userNameExist,
    find: getStudentDetailsByEmailApi,
  },
  phone: {
    check: async (phone: string) => !!(await checkPhoneNumberApi(phone)).PhoneNumberExist,
    find: getStudentDetailsByPhNumberApi,
  },
}

const final = () => true

/** Whether somebody has this address or number already, and which student that is. */
export function useMatch(by: keyof typeof requests, value: string, when: boolean) {
  const { check, find } = requests[by]
  const taken = useLoad([by, 'taken', value], () => check(value), { when, settle: 400, fresh: true, final })
  const isTaken = when && !!taken.data
  const student = useLoad([by, 'student', value], () => find(value), {
    when: isTaken,
    // The form takes over what stands there, and sends it.
    fresh: true,
    final: isRefusal,
  })
  return {
    isTaken,
    /** The service reads it otherwise than the form did. */
    isInvalid: when && !!taken.failed?.message?.includes('Invalid'),
    student: isTaken ? student.data?.generalDetails : undefined,
    searching: isTaken && student.data === undefined && !(student.failed && isRefusal(student.failed)),
    /** For a press that comes before the answer. */
    async isFree() {
      if (!when) return true
      const isSomebodys = taken.current ? !!taken.data : await check(value).catch(() => false)
      // The check that failed says it under the field, and finds the student.
      if (isSomebodys && taken.failed) taken.reload()
      return !isSomebodys
    },
  }
}
