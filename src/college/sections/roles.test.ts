import type { TeamMemberRecord } from '@/records/work'
import { classTeachers } from './classTeachers'
import { roleInSection } from './roleInSection'

test.each<[string, Partial<TeamMemberRecord>, boolean]>([
  ['BROADCASTER', { role: 'BROADCASTER' }, true],
  ['ADMIN (College ADMIN)', { role: 'ADMIN', batchTeamMember: true, batchTeamRole: 'College ADMIN' }, true],
  [
    'ANALYST (College ADMIN)',
    { role: 'ANALYST', batchTeamMember: true, batchTeamRole: 'College ADMIN' },
    false,
  ],
  ['BROADCASTER', { role: 'BROADCASTER', batchTeamMember: true, batchTeamRole: '' }, false],
  [
    'BROADCASTER (ClassTeacher) (Batch TUTOR)',
    { role: 'BROADCASTER', classTeacher: true, batchTeamMember: true, batchTeamRole: 'Batch TUTOR' },
    true,
  ],
])('somebody who reads %j: %j may be class teacher: %p', (words, member, isOffered) => {
  const one = { id: 1, ...member }
  expect([roleInSection(one), classTeachers([one]).length > 0]).toEqual([words, isOffered])
})
