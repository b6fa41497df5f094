import { useState } from 'react'
import { maker } from '@/core/services/maker'

/** For a form that makes a record: what got no answer isn't made again, unless its user has changed the form and agrees. */
export const useMaker = () => useState(() => maker({ tells: true }))[0]
