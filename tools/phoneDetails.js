// What the packages leave to the projects for Android and iOS.
const { writeFileSync } = require('node:fs')
const { dirname, join } = require('node:path')
const {
  AndroidConfig,
  withAndroidManifest,
  withAndroidStyles,
  withAppDelegate,
  withMainActivity,
  withMainApplication,
} = require('expo/config-plugins')

/** Writes lines behind the one that holds `place`. */
function add(file, place, lines) {
  const { contents } = file.modResults
  if (contents.includes(lines)) return
  const at = contents.indexOf(place)
  if (at < 0) throw new Error(`The project has no "${place}", behind which this belongs:\n${lines}`)
  const end = contents.indexOf('\n', at) + 1
  file.modResults.contents = contents.slice(0, end) + lines + contents.slice(end)
}

// Android lets nobody share the screen unless a notification says so all the while.
const showsSharing = `    com.oney.WebRTCModule.WebRTCModuleOptions.getInstance().enableMediaProjectionService = true
`

// When Android brings the app back, it hands over the link that once started it.
const forgetsLink = `    val isListed = (intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isListed) intent = Intent()
`

// While the app still starts, a new link is lost unless it is found in the place of the first one.
const keepsLink = `  override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }

`

// Android loses what came with a tapped notification when it has ended the app but still lists it. So a tap goes here
// first: for notifications, the activity of the category "info" is the one that opens the app.
const tapActivity = (id) => `package ${id}

import android.app.Activity
import android.content.ComponentName
import android.content.Intent
import android.os.Bundle
import expo.modules.notifications.notifications.NotificationManager

class TapActivity : Activity() {
  override fun onCreate(savedInstanceState: Bundle?) {
    super.onCreate(savedInstanceState)
    val message = intent.extras
    if (message != null && message.containsKey("google.message_id")) {
      NotificationManager.onNotificationResponseFromExtras(message)
    }
    val app = Intent.makeMainActivity(ComponentName(this, MainActivity::class.java))
    startActivity(app.addFlags(Intent.FLAG_ACTIVITY_NEW_TASK))
    finish()
  }
}
`
const tapEntry = {
  $: {
    'android:name': '.TapActivity',
    'android:exported': 'true',
    'android:theme': '@android:style/Theme.NoDisplay',
    'android:taskAffinity': '',
    'android:excludeFromRecents': 'true',
  },
  'intent-filter': [
    {
      action: [{ $: { 'android:name': 'android.intent.action.MAIN' } }],
      category: [{ $: { 'android:name': 'android.intent.category.INFO' } }],
    },
  ],
}

// The downloader's own plugin writes it into the class behind this one, where iOS never calls it.
const endsDownloads = `
  public override func application(
    _ application: UIApplication,
    handleEventsForBackgroundURLSession identifier: String,
    completionHandler: @escaping () -> Void
  ) {
    RNBackgroundDownloader.setCompletionHandlerWithIdentifier(identifier, completionHandler: completionHandler)
  }
`

// What else may change while the app is open: languages, fonts, SIM cards, mice and screens.
const furtherChanges = [
  'locale',
  'layoutDirection',
  'grammaticalGender',
  'mcc',
  'mnc',
  'touchscreen',
  'navigation',
  'fontScale',
  'fontWeightAdjustment',
  'density',
  'colorMode',
]

const without = (name, list = []) => list.filter(({ $ }) => $['android:name'] !== name)

function fillManifest(file) {
  const app = AndroidConfig.Manifest.getMainApplicationOrThrow(file.modResults)
  // Android 10 alone refuses to write to the public downloads otherwise.
  app.$['android:requestLegacyExternalStorage'] = 'true'
  // Keeps a live class going while the app is left.
  const name = 'com.asterinet.react.bgactions.RNBackgroundActionsTask'
  app.service = [
    ...without(name, app.service),
    { $: { 'android:name': name, 'android:foregroundServiceType': 'microphone|camera' } },
  ]
  const { $: main } = AndroidConfig.Manifest.getMainActivityOrThrow(file.modResults)
  // An activity that Android makes anew has lost its pages, and can't open the pickers for photos and folders any more.
  const changes = new Set([...main['android:configChanges'].split('|'), ...furtherChanges])
  main['android:configChanges'] = [...changes].join('|')
  app.activity = [...without(tapEntry.$['android:name'], app.activity), tapEntry]
  return file
}

module.exports = function withPhoneDetails(config) {
  withMainApplication(config, (file) => {
    add(file, 'super.onCreate()', showsSharing)
    return file
  })
  withMainActivity(config, (file) => {
    add(file, 'import android.os.Build', 'import android.content.Intent\n')
    add(file, 'override fun onCreate(', forgetsLink)
    add(file, 'class MainActivity', keepsLink)
    writeFileSync(join(dirname(file.modResults.path), 'TapActivity.kt'), tapActivity(config.android.package))
    return file
  })
  // Pages are light. At night, letters that get their colour from the system would be white on white.
  withAndroidStyles(config, (file) => {
    const theme = file.modResults.resources.style.find(({ $ }) => $.name === 'AppTheme')
    theme.$.parent = 'Theme.AppCompat.Light.NoActionBar'
    return file
  })
  withAndroidManifest(config, fillManifest)
  return withAppDelegate(config, (file) => {
    add(file, 'var reactNativeFactory', endsDownloads)
    return file
  })
}
