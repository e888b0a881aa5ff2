/** What every screen stands on. The phone's own functions lie in `phone/`, a file for each. */
export * from './feedback'
export * from './focus'
export * from './pageContext'
export * from './pages'
export * from './store'
export * from './taps'
export * from './usePage'
export * from './work'
