/*
 * Walks through the pages of a course as staff, student and visitor see them: enquiries, reviews,
 * a long list, a course that vanishes, an upload and a contested status. Where two changes could
 * collide, the tests fix their order, by delaying an answer or by bringing both pages to the last
 * step before either goes on. Requests sent past the pages, through ask and control, stand in for
 * colleagues and for trouble on the line.
 */
import { expect, test } from './app'

test('who asks about a course is answered, noted and taken in', async ({ world }) => {
  const [office, student] = await Promise.all([world.person('meera.krishnan'), world.person('aarav.kapoor')])
  await office.getByRole('tab', { name: 'Courses' }).click()
  await office
    .getByRole('button', { name: /^French for Beginners/ })
    .first()
    .click()
  await office.getByRole('tab', { name: 'Enquiry' }).click()
  // The list has to be loaded before the student asks, so that the new enquiry must reach a page
  // already open.
  await expect(office.getByText('Sara Thomas')).toBeVisible()

  await student.getByRole('button', { name: 'Explore new Courses' }).click()
  await student.getByRole('button', { name: /French for Beginners/ }).click()
  await student.getByRole('button', { name: 'Request a Demo' }).click()
  await student.getByRole('button', { name: 'Submit' }).click()
  await expect(student.getByText('Phone number required')).toBeVisible()
  await student.getByPlaceholder('Whatsapp number').fill('5550001234')
  await student.getByRole('button', { name: 'Submit' }).click()
  await student.getByRole('button', { name: 'Ok' }).click()

  // The ten digits typed by the student come back with +91 in front.
  await expect(office.getByText('+915550001234')).toBeVisible()
  // Counts on the new enquiry standing first in the list, as the later change of status does too.
  await office.getByRole('button', { name: 'Remarks' }).first().click()
  await office.getByPlaceholder('Type here...').fill('Speaks some French already')
  await office.getByRole('button', { name: 'Add Remark' }).click()
  // The field is emptied once the remark is accepted, so the text found next is the remark in the
  // list.
  await expect(office.getByPlaceholder('Type here...')).toHaveValue('')
  await expect(office.getByText('Speaks some French already')).toBeVisible()
  await office.getByRole('button', { name: 'Back' }).last().click()

  await office.getByRole('button', { name: 'Change Status' }).first().click()
  await office.getByRole('radio', { name: 'ACCEPTED' }).click()
  await office.getByRole('button', { name: 'Update' }).click()
  // An accepted enquiry cannot be changed again.
  await expect(office.getByRole('button', { name: 'Change Status' }).first()).toBeDisabled()
  await office.getByRole('tab', { name: 'Students' }).click()
  await expect(office.getByText('Aarav Kapoor (')).toBeVisible()
  // The student has pressed nothing since sending the form; the page has to turn into that of a
  // member by itself.
  await expect(student.getByRole('tab', { name: 'Classrooms' })).toBeVisible()
})

test('a student reviews a course and takes the review back', async ({ world }) => {
  const student = await world.person('aarav.kapoor')
  await student.getByRole('button', { name: 'Courses and Classrooms' }).click()
  await student
    .getByRole('button', { name: /^10th Grade Mathematics/ })
    .first()
    .click()
  await student.getByRole('heading', { name: '10th Grade Mathematics' }).click()
  await student.getByRole('button', { name: 'View All Reviews' }).click()
  await student.getByRole('button', { name: 'Rate Course' }).click()
  await student.getByRole('radio', { name: '5 stars' }).click()
  await student.getByPlaceholder('Type a message...').fill('Parabolas at last!')
  await student.getByRole('button', { name: 'Submit' }).click()
  await expect(student.getByText('Parabolas at last!').first()).toBeVisible()
  // On the page beneath, too.
  await expect(student.getByText('32 ratings and 19 reviews')).toHaveCount(2)
  await student.getByRole('button', { name: 'Delete review' }).click()
  // Without exact this would also match "Delete review".
  await student.getByRole('button', { name: 'Delete', exact: true }).click()
  await expect(student.getByText('Parabolas at last!')).toHaveCount(0)
  await expect(student.getByRole('button', { name: 'Rate Course' })).toBeVisible()
})

test('a long list is drawn to its end, and what is deleted in it stays away', async ({ world }) => {
  const office = await world.person('meera.krishnan')
  await office.getByRole('tab', { name: 'Courses' }).click()
  await office
    .getByRole('button', { name: /^10th Grade Mathematics/ })
    .first()
    .click()
  await office.getByRole('tab', { name: 'Enquiry' }).click()
  await expect(office.getByText('Sara Thomas')).toBeVisible()
  // Wheel events go to whatever lies under the pointer, so it has to be over the list before
  // scrolling.
  await office.mouse.move(200, 500)
  // Rows further down appear only as the list is scrolled, so scrolling and looking are repeated
  // together. The short limit of 300 ms lets a failed look lead quickly to the next scroll.
  await expect(async () => {
    await office.mouse.wheel(0, 2000)
    await expect(office.getByText('Dinesh Gowda')).toBeVisible({ timeout: 300 })
  }).toPass()

  const path = 'classroom-service/v1/course/401/enquiry/0/30'
  const { body } = await world.ask<{ body: { firstName: string }[] }>('meera.krishnan', path)
  // Read before the deletion, so that the record is at hand to be sent once more afterwards.
  const deleted = body.find(({ firstName }) => firstName === 'Dinesh')
  await office.getByRole('button', { name: 'Delete' }).last().click()
  await office.getByRole('dialog').getByRole('button', { name: 'Delete', exact: true }).click()
  await expect(office.getByText('Dinesh Gowda')).toHaveCount(0)
  const { connected } = await world.control<{ connected: number[] }>('GET', '')
  // The same record under its own id, as a change that arrives after the deletion. The one below
  // differs in id and name and counts as a new enquiry.
  const late = { ...deleted, status: 'contacted' }
  const next = { ...deleted, id: 1, firstName: 'Somebody', lastName: 'Else' }
  // The order matters: when the new enquiry shows, the late change sent before it has had its turn
  // too. The last check can then tell that it was ignored. Only one page is open in this test, so
  // the first connection belongs to it.
  for (const data of [late, next])
    await world.control('POST', 'push', { user: connected[0], type: 'course_enquiry', data })
  await expect(async () => {
    await office.mouse.wheel(0, -3000)
    await expect(office.getByText('Somebody Else')).toBeVisible({ timeout: 300 })
  }).toPass()
  await expect(office.getByText('Dinesh Gowda')).toHaveCount(0)
})

test('a course that is gone closes its pages and says so', async ({ world }) => {
  const [visitor, office] = await Promise.all([
    world.visitor('/#/courses/nothing'),
    world.person('meera.krishnan'),
  ])
  await expect(visitor.getByText('Course not found')).toBeVisible()
  // The visitor came straight to this address, and there is no page to go back to.
  await expect(visitor.getByRole('button', { name: 'Back' })).toHaveCount(0)

  await office.getByRole('tab', { name: 'Courses' }).click()
  await office
    .getByRole('button', { name: /^10th Grade Mathematics/ })
    .first()
    .click()
  await office.getByRole('heading', { name: '10th Grade Mathematics' }).click()
  await expect(office.getByText('Live Class Info')).toBeVisible()
  const body = { message: 'Course not found' }
  // The dollar sign limits this to the course itself; requests for its enquiries or other parts go
  // on as usual. Nine failures leave room for more than one request from each page.
  await world.control('POST', 'fail', { match: 'GET .*/v1/course/401$', times: 9, status: 404, body })
  // Both pages ask again once the channel is back.
  await world.control('POST', 'drop')
  await expect(office.getByText('Course not found')).toBeVisible()
  await expect(office.getByRole('tab', { name: 'Courses' })).toBeVisible()
})

test('a brochure that is uploaded leaves what a colleague has changed meanwhile', async ({ world }) => {
  const office = await world.person('meera.krishnan')
  await office.getByRole('tab', { name: 'Courses' }).click()
  await office
    .getByRole('button', { name: /^10th Grade Mathematics/ })
    .first()
    .click()
  await office.getByRole('heading', { name: '10th Grade Mathematics' }).click()
  await office.getByRole('button', { name: 'Brochure' }).click()
  // Holds the upload for three seconds, long enough for the colleague's change to fall between its
  // start and its end.
  await world.control('POST', 'fail', { match: 'POST .*brochure', delay: 3000 })
  // Listening starts before the click and is awaited only after it. Awaited here, it would block
  // the click that opens the chooser.
  const chooser = office.waitForEvent('filechooser')
  await office.getByRole('button', { name: /^Upload New Brochure/ }).click()
  const file = { name: 'new.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') }
  await (await chooser).setFiles(file)
  // Shows that the upload is under way; a change made before it would prove nothing.
  await expect(office.getByText('Uploading...')).toBeVisible()
  await world.ask('meera.krishnan', 'classroom-service/v1/course/401/enroll/disable')
  await expect(office.getByText('Brochure uploaded')).toBeVisible()
  // The end of the upload must not bring back the course as it was when the upload began.
  await expect(office.getByRole('switch', { name: 'Disable Student Enrollment' })).toBeChecked()
})

test('an enquiry that a colleague has declined meanwhile brings nobody into the course', async ({
  world,
}) => {
  const staff = ['daniel.fernandes', 'meera.krishnan']
  // Both choose a status before either saves. Promise.all keeps the order of the names, so the
  // first page is the one that declines.
  const [first, second] = await Promise.all(
    staff.map(async (name) => {
      const one = await world.person(name, '/#/course/405')
      await one.getByRole('tab', { name: 'Enquiry' }).click()
      await one.getByRole('button', { name: 'Change Status' }).click()
      await one.getByRole('radio', { name: name === staff[0] ? 'DECLINED' : 'ACCEPTED' }).click()
      return one
    }),
  )
  await first!.getByRole('button', { name: 'Update' }).click()
  // The second page has a choice made but not sent. It must lose the choice without a press of its
  // own.
  await expect(second!.getByRole('radio')).toHaveCount(0)
  await expect(second!.getByRole('button', { name: 'Update' })).toBeDisabled()
})
