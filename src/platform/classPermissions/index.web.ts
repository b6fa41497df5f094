export const requestClassPermissions = (): Promise<boolean> =>
  navigator.mediaDevices.getUserMedia({ audio: true, video: true }).then(
    (stream) => {
      stream.getTracks().forEach((track) => track.stop())
      return true
    },
    () => false,
  )

export const canHoldClasses = (): boolean => true
