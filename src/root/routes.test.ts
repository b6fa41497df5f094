import { signedInRoutes } from './routes'

test('the home comes first', () => {
  expect(Object.keys(signedInRoutes)[0]).toBe('Drawer')
})

test.each(['Drawer', 'Classroom', 'AssessmentParticipantAnswers', 'SearchClassroom'] as const)(
  '%s has no common header',
  (name) => expect(signedInRoutes[name].header).toBe('hidden'),
)
