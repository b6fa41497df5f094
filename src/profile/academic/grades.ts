import type { EnterpriseWebConfigRecord, GradeTable } from '@/records/enterprise'

const usual: GradeTable = {
  A: { from: 90, to: 100 },
  B: { from: 80, to: 89 },
  C: { from: 70, to: 79 },
  D: { from: 60, to: 69 },
  E: { from: 50, to: 59 },
  F: { from: 0, to: 49 },
}

/** The institution's own grades, if it has any. */
export const gradeTableOf = ({ gradeSystem = {} }: EnterpriseWebConfigRecord): GradeTable =>
  Object.keys(gradeSystem).length ? gradeSystem : usual

/** The grade for a whole percentage; empty when the table has none. */
export function getGradeByObtainedTotalMark(mark: number, table: GradeTable): string {
  const gradeUpTo = (beyond: number) =>
    Object.keys(table).find((name) => table[name]!.from <= mark && mark <= table[name]!.to + beyond)
  // A mark that falls between two grades goes to the one below it.
  return gradeUpTo(0) ?? gradeUpTo(1) ?? ''
}
