import { ahead, setClock } from './clock'

setClock(ahead)
