import type { CapacitorConfig } from '@capacitor/cli'

export default {
  appId: 'app.store.staff',
  appName: '门店运营',
  webDir: 'dist',
  // requests go out from the phone itself: the server needs no leave for the app's own origin
  plugins: { CapacitorHttp: { enabled: true } },
} satisfies CapacitorConfig
