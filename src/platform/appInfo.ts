/*
 * Version and id of the installed app, with fixed fallbacks where there are none.
 */
import * as Application from 'expo-application'

export const appVersion = Application.nativeApplicationVersion ?? '1.0.0'
export const applicationId = Application.applicationId ?? 'org.example.client'
