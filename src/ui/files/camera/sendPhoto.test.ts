import { observables } from '@/core/hubs/observables'
import { personalChatObervables } from '@/core/hubs/personalChatObervables'
import { setEnterprise } from '@/core/user/session'
import { sendPhoto } from './sendPhoto'

const message = { messageID: 9 }

test.each([
  [false, '/classroom-service/v1/classroom/501/message/file/image', { channelID: 501, message }],
  [
    true,
    '/user-service/v1/enterprise/GREENRIDGE/chat/501/message/image',
    { chatID: 501, message, delete: false },
  ],
])(
  'a photo for a chat (personal: %s) goes to its service, and the open chat hears of it',
  async (isPersonal, path, event) => {
    setEnterprise({ enterpriseID: 'GREENRIDGE' })
    const heard = jest.fn()
    observables.getClassroomMessageObservable().subscribe((value) => heard('classroom', value))
    personalChatObervables
      .getPersonalUserChatMessageObservable()
      .subscribe((value) => heard('personal', value))
    const send = jest.fn().mockResolvedValue(message)

    await sendPhoto(
      {
        path: '/cache/1f.jpg',
        chatID: 501,
        isPersonal,
        replyTo: isPersonal ? 7 : undefined,
        description: '',
      },
      { send },
    )
    const [url, fields] = send.mock.lastCall as [string, unknown]
    expect(new URL(url).pathname).toBe(path)
    expect(fields).toEqual([
      { name: 'replyTo', text: isPersonal ? '7' : '' },
      { name: 'description', text: '' },
      { name: 'file', file: { uri: '/cache/1f.jpg', name: '1f.jpg', type: 'image/jpeg' } },
    ])
    expect(heard.mock.calls).toEqual([[isPersonal ? 'personal' : 'classroom', event]])
  },
)
