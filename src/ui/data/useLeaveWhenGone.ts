import { useNavigation } from '@react-navigation/native'
import { useEffectEvent, useLayoutEffect } from 'react'
import { sameId } from '@/core/common/ids'
import { showToast } from '@/core/common/toast'
import { changesOf } from '@/core/kept/changes'
import { useWords } from '@/core/user/me'
import type { Id } from '@/records/common'
import { useMoves } from '@/ui/navigation/useMoves'
import { isActing } from './useAction'

/** The parameters that name each kind of record, by its id or as a whole. */
const names = {
  classroom: ['classroom', 'classroomId', 'classroomID'],
  course: ['course', 'courseId', 'courseID', 'batchId', 'selectedCourse'],
  organization: ['organization', 'organizationId', 'organizationID'],
  department: ['department', 'departmentId'],
  program: ['program', 'programId'],
  clgClassroom: ['clgClassroom', 'collegeClassroomID'],
} as const
type Kind = keyof typeof names

const idOf = (value: unknown) =>
  (typeof value === 'object' ? (value as { id?: Id } | null)?.id : value) as Id | undefined

/** What a page is about, as its parameters tell. */
export function recordsIn(params: object = {}): { kind: Kind; id: Id }[] {
  const { fromCourse, isFromCourse, ...rest } = params as Record<string, unknown>
  // The pages of resources call both `classroomId`.
  const inCourse = !!fromCourse || !!isFromCourse
  return (Object.keys(names) as Kind[]).flatMap((kind) =>
    names[kind].flatMap((name) => {
      const id = idOf(rest[name])
      return id === undefined ? [] : [{ kind: inCourse && kind === 'classroom' ? 'course' : kind, id }]
    }),
  )
}

/**
 * Closes a page when what it is about is deleted, or its user loses it. Every page has this by its parameters; only
 * one that learns later what it is about, or whose parameter's name doesn't tell, calls it itself.
 */
export function useLeaveWhenGone(params: object | undefined) {
  const moves = useMoves()
  const navigation = useNavigation()
  const { classroom, clg_classroom } = useWords()
  const missing: Record<Kind, string> = {
    classroom: `${classroom} not found`,
    course: 'Course not found',
    organization: 'Organization Not Found',
    department: 'Department not found',
    program: 'Program not found',
    clgClassroom: `${clg_classroom} not found`,
  }
  const leave = useEffectEvent((kind: Kind) => {
    // Whoever has just deleted it knows why.
    if (navigation.isFocused() && !isActing()) showToast(missing[kind])
    moves.close()
  })
  const about = JSON.stringify(recordsIn(params))
  useLayoutEffect(() => {
    const subscriptions = (JSON.parse(about) as ReturnType<typeof recordsIn>).map(({ kind, id }) =>
      changesOf[kind]().subscribe(({ record, gone }) => {
        if (gone && sameId(record.id, id)) leave(kind)
      }),
    )
    return () => subscriptions.forEach((subscription) => subscription.unsubscribe())
  }, [about])
}
