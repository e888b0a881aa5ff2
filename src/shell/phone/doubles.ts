import { beforeEach, vi } from 'vitest'
import * as album from './album'
import * as app from './app'
import * as capture from './capture'
import * as chooser from './chooser'
import * as clipboard from './clipboard'
import * as credentials from './credentials'
import * as dialler from './dialler'
import * as ink from './ink'
import * as location from './location'
import * as network from './network'
import * as rights from './rights'
import * as scanner from './scanner'
import * as share from './share'
import * as transfer from './transfer'
import * as viewer from './viewer'
import * as webPage from './webPage'

const stored = async (_: string, file: File) => {
  const data = {
    link: `https://files.test/${file.name}`,
    fileName: file.name,
    advType: file.type.startsWith('video/') ? 'media' : 'image',
  }
  return JSON.stringify({ code: 0, msg: '', data })
}

const spies = (secrets = new Map<string, string>()) => ({
  platform: vi.spyOn(app, 'platform').mockReset().mockReturnValue('web'),
  installedApp: vi.spyOn(app, 'installedApp').mockReset().mockResolvedValue({ version: '2.0.31', versionCode: 100 }),
  installPackage: vi.spyOn(app, 'installPackage').mockReset().mockResolvedValue(),
  quit: vi.spyOn(app, 'quit').mockReset().mockResolvedValue(),
  openOutside: vi.spyOn(app, 'openOutside').mockReset().mockReturnValue(),
  pushClientId: vi.spyOn(app, 'pushClientId').mockReset().mockResolvedValue('push-1'),
  clearBadge: vi.spyOn(app, 'clearBadge').mockReset().mockResolvedValue(),
  choosePictures: vi.spyOn(chooser, 'choosePictures').mockReset().mockResolvedValue([]),
  chooseVideo: vi.spyOn(chooser, 'chooseVideo').mockReset().mockResolvedValue([]),
  chooseFile: vi.spyOn(chooser, 'chooseFile').mockReset().mockResolvedValue([]),
  savePicture: vi.spyOn(album, 'savePicture').mockReset().mockResolvedValue(true),
  pictureOf: vi
    .spyOn(capture, 'pictureOf')
    .mockReset()
    .mockResolvedValue(new Blob(['x'], { type: 'image/jpeg' })),
  pictureOfInk: vi
    .spyOn(ink, 'pictureOfInk')
    .mockReset()
    .mockImplementation(lines => `data:image/png,${lines.length}`),
  sharePicture: vi.spyOn(share, 'sharePicture').mockReset().mockResolvedValue(),
  shareLink: vi.spyOn(share, 'shareLink').mockReset().mockResolvedValue(),
  viewWebPage: vi.spyOn(webPage, 'viewWebPage').mockReset().mockResolvedValue(false),
  viewPictures: vi.spyOn(viewer, 'viewPictures').mockReset().mockResolvedValue(),
  putCredential: vi
    .spyOn(credentials, 'putCredential')
    .mockReset()
    .mockImplementation(async (name, text) => void secrets.set(name, text)),
  getCredential: vi
    .spyOn(credentials, 'getCredential')
    .mockReset()
    .mockImplementation(async name => secrets.get(name) ?? ''),
  removeCredential: vi
    .spyOn(credentials, 'removeCredential')
    .mockReset()
    .mockImplementation(async name => void secrets.delete(name)),
  copyText: vi.spyOn(clipboard, 'copyText').mockReset().mockResolvedValue(true),
  dial: vi.spyOn(dialler, 'dial').mockReset().mockReturnValue(true),
  locate: vi.spyOn(location, 'locate').mockReset().mockResolvedValue(undefined),
  hasNetwork: vi.spyOn(network, 'hasNetwork').mockReset().mockResolvedValue(true),
  hasRight: vi.spyOn(rights, 'hasRight').mockReset().mockResolvedValue(true),
  requestRight: vi.spyOn(rights, 'requestRight').mockReset().mockResolvedValue(),
  scanCode: vi.spyOn(scanner, 'scanCode').mockReset().mockResolvedValue(undefined),
  upload: vi.spyOn(transfer, 'upload').mockReset().mockImplementation(stored),
  download: vi.spyOn(transfer, 'download').mockReset().mockResolvedValue({ status: 200, path: 'file:///downloaded' }),
  openDocument: vi.spyOn(transfer, 'openDocument').mockReset().mockResolvedValue(),
})

/**
 * The phone as a test wants it: `phone.scanCode.mockResolvedValue('text')`,
 * `expect(phone.copyText).toHaveBeenCalledWith('…')`. At the start of each test nothing is chosen or scanned, and
 * everything else works.
 */
export let phone = spies()
beforeEach(() => {
  phone = spies()
})
