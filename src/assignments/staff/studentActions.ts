import type { AssignedStudentRecord, AssignmentRecord } from '@/records/assignment'

/** What staff can do about one student's part in an assignment. */
export function studentActions(
  { online, scoreExist }: AssignmentRecord,
  { submitted, absent, evaluated }: AssignedStudentRecord,
) {
  return {
    evaluate: !evaluated && (online ? !!scoreExist && !!submitted : true),
    view: !!evaluated,
    resubmit: !!online && (!!submitted || !!absent),
  }
}
