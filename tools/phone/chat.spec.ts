import { test } from './story'

test('a student signs in and writes to a tutor, who answers', async ({ open }) => {
  const tutor = await open('arjun.menon')
  await tutor.press('Personal chats')

  const student = await open()
  await student.press('LOG IN')
  await student.press('Login using email')
  await student.type('Email', 'aarav.kapoor@greenridge.example')
  await student.type('Password', 'sandbox1')
  await student.press('LOG IN')
  await student.press('Personal chats')
  await student.press('Arjun Menon')
  await student.type('Type a message', 'Is there a class tomorrow?')
  await student.press('Send')

  await tutor.see('Is there a class tomorrow?')
  await tutor.press('Aarav Kapoor')
  await tutor.type('Type a message', 'Yes, at five.')
  await tutor.press('Send')
  await student.see('Yes, at five.')
})
