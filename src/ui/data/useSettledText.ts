import { useEffect, useState } from 'react'

const settled = 800

/** What stands in a field once nobody has typed for a while; at first at once. */
export function useSettledText(text: string): string {
  const [stood, setStood] = useState(text)
  useEffect(() => {
    const timer = setTimeout(() => setStood(text), settled)
    return () => clearTimeout(timer)
  }, [text])
  return stood
}
