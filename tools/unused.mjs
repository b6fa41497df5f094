// Finds what `src` exports and nobody uses; a test alone is no use. `npm run check` runs it.
import { readFileSync, readdirSync } from 'node:fs'
import { dirname, join } from 'node:path'

/** By module, the names that stay: the app's design has them, and no page asks for them yet. */
const stays = {
  'api/account': 'loginApi',
  'api/classroomChat': 'getNewMessageIdApi',
  'api/classroomMembers':
    'loadSubscribeRequestsApi acceptSubscribeRequestApi deleteSubscribeRequestApi searchPeopleApi enableClassroomEnrollmentApi disableClassroomEnrollmentApi',
  'api/classrooms':
    'getClassroomOfaUserApi joinClassroom exitFromClassroom exitBroadcasterFromClassroom createClassroom modifyClassroom',
  'api/collegeClassrooms':
    'getAllTutorsOfBatchApi getAllClgClassroomStudentsForClgCourseApi searchClgClassroomStudentsForClgCourseApi createClgClassroomCourseApi getSupportedCurrenciesApi',
  'api/courseEnrolment': 'findRoleInTheCourseApi',
  'api/coursePurchase': 'createRecordedCourseOrderApi',
  'api/courseResources': 'getCourseResourcesFromCourseApi',
  'api/courseStudents': 'getStudentsInCourse',
  'api/courses': 'exitFromCourseApi',
  'api/departments': 'loadPSOsApi',
  'api/errorReports': 'checkGatewayHealthApi sendLogErrorApi',
  'api/feeCollection': 'extendCourseFeeCollectionTimeApi',
  'api/oldChat':
    'loadChatMessagesApi getSeenUsersApi setAChatMessageAsDeliveredApi setAChatMessageAsSeenApi deleteMsgForAllApi',
  'api/oldNotifications': 'loadNotificationsApi',
  'api/payments':
    'getReceivedTransactionsHistoryApi getPaymentHistoryApi extendClassroomFeeCollectionTimeApi',
  'api/platformAdmin': 'getEnterPriseClientsListApi setAndroidAppReleaseVersion',
  'api/profilePictures': 'uploadCoverVideoApi',
  'api/reviews': 'deleteClassroomReviewApi',
  'api/schedules': 'getLiveClassReportApi',
  'api/whiteboard': 'updateCanvasApi',
  'core/common/fileTypes': 'getIconData getResIconData',
  'core/kept/cache':
    'getAssignment getOrganizationBank saveClassroom saveClgClassroom saveAssignment saveOrganization saveOrganizationBank saveUserChat',
  'core/kept/classroomTotals': 'getTotalResources getTotalAssessments setTotalUnseenClassroomMessages',
  'core/user/session': 'getParentData',
  images:
    'appIcon grpDefault invaliduserCover classRoomIcon fileDefault textFile pptFile pngFile pdfFile jpegFile gifFile docFile',
  'liveclass/state/participantState':
    'getLargeVideoUser getIsGridViewScreen setIsGridViewScreen getIsFullScreenMode setIsFullScreenMode setIsWhiteBoardScreen createVirtualParticipant',
  'messaging/oldServices':
    'sendTextMessage sendWebsiteLinkMessage sendYoutubeLinkMessage setAllChatMessageAsSeenApi deleteNotificationApi',
  'payments/inAppTester': 'isIamInAppTester',
  'platform/filePaths': 'getRealPathFromContentUri',
  'resources/offline':
    'setOfflineResources updateOfflineResourcesJSON getClassroomOfflineResources deleteOfflineStorageResourceData FunctionType updateOrDeleteOfflineStorageData',
  'resources/offline/store': 'removeClassroomInOfflineResources',
  ui: 'ActionSheet Carousel CircularLoader ClickableTextTruncate Header OutlineButtonCircular',
  'ui/files/downloads': 'getFilePathFromDocumentID',
  'ui/loaders/chat': 'ApiLoader',
  'ui/loaders/collegeClassroom': 'ApiLoader',
  'ui/loaders/department': 'ApiLoader',
  'ui/loaders/memberList': 'apiLoaderObservables ApiLoader',
  'ui/loaders/paymentsPage': 'ApiLoader',
}

const isTest = (path) => /\.test\.tsx?$|\/fake\.ts$/.test(path)
/** Twins are one module. */
const moduleOf = (path) => path.replace(/(\.web)?(\.tsx?)?$/, '').replace(/\/index$/, '')
const wordsOf = (text) => text.match(/\w+/g) ?? []

const files = readdirSync('src', { recursive: true })
  .map((name) => join('src', name))
  .filter((path) => /\.tsx?$/.test(path) && !path.endsWith('.d.ts') && !isTest(path))
  .map((path) => {
    const text = readFileSync(path, 'utf8').replace(/\/\*[\s\S]*?\*\/|^\s*\/\/.*$/gm, '')
    const named = (pattern) =>
      [...text.matchAll(pattern)].map(([, to]) =>
        moduleOf(to.startsWith('@/') ? join('src', to.slice(2)) : join(dirname(path), to)),
      )
    return {
      path,
      text,
      words: new Set(wordsOf(text)),
      imports: named(/\b(?:from|import|require)[ (]*'((?:@|\.+)\/[^']*)'/g),
      /** Handed on as a whole, so that its names stand elsewhere. */
      passes: named(/(?:\* from|\* as \w+ from|import\()\s*'((?:@|\.+)\/[^']*)'/g),
    }
  })

const users = new Map()
const addUsers = (module, more) => users.set(module, new Set([...(users.get(module) ?? []), ...more]))
for (const file of files) for (const module of file.imports) addUsers(module, [file])
for (const { path, passes } of files)
  for (const module of passes) addUsers(module, users.get(moduleOf(path)) ?? [])

const exported =
  /^export (?:async |abstract )?(?:const|let|function|class|interface|type|enum) (?:(\w+)|[[{]([^\]}]*)[\]}])|^export (?:type )?\{([^}]*)\}/gm
const unused = new Set()
for (const { path, text } of files) {
  const module = moduleOf(path)
  const others = [...(users.get(module) ?? [])]
  const isUsed = (name, isOwn) =>
    others.some(({ words }) => words.has(name)) ||
    (isOwn && others.length > 0 && text.match(new RegExp(`\\b${name}\\b`, 'g')).length > 1)
  for (const [, one, several, handedOn] of text.matchAll(exported))
    for (const part of (one ?? several ?? handedOn).split(',')) {
      const name = wordsOf(part).at(-1)
      if (name && !isUsed(name, !handedOn)) unused.add(`${module.slice(4)} ${name}`)
    }
}

const known = new Set(
  Object.entries(stays).flatMap(([module, names]) => wordsOf(names).map((name) => `${module} ${name}`)),
)
const problems = [
  ...[...unused].filter((what) => !known.has(what)).map((what) => `${what}: nobody uses it`),
  ...[...known]
    .filter((what) => !unused.has(what))
    .map((what) => `${what}: is used or gone, so it leaves the list in tools/unused.mjs`),
]
if (problems.length) {
  console.error(problems.join('\n'))
  process.exitCode = 1
}
