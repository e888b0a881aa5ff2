import { beforeEach, describe, expect, test } from 'vitest'
import { type Component, defineComponent, h } from 'vue'
import { answer, fail, open, sent } from '#demo/kit/testing'
import { getCurrentVersion } from '@/common/net/generalApi'
import type { AppVersion } from '@/common/net/records/appVersion'
import NotWritten from '@/components/page/NotWritten.vue'
import { definePages, openPage, read, relaunch, tabBar } from '@/shell'
import { phone } from '@/shell/phone/doubles'
import ForcedUpdate from './ForcedUpdate.vue'
import OfferedUpdate from './OfferedUpdate.vue'

const page = (render: () => unknown) => defineComponent(() => render as () => ReturnType<typeof h>)
const pages: Record<string, Component> = {
  'pages/test/home': page(() => h(ForcedUpdate)),
  'pages/test/companyHome': page(() => h(ForcedUpdate, { title: '', quits: false })),
  'pages/test/set': page(() =>
    h(OfferedUpdate, null, {
      default: ({
        appversion,
        isUpdate,
        downloadBtn,
      }: {
        appversion: string
        isUpdate: boolean
        downloadBtn: () => void
      }) => h('button', { onClick: downloadBtn }, `版本号 ${appversion} ${isUpdate ? '有可用升级' : '当前为最新版'}`),
    }),
  ),
}
definePages({ find: async route => pages[route] ?? NotWritten, tabs: [], quit() {} })

const url = 'https://files.test/app.apk'
const current = (version: Partial<AppVersion>) =>
  answer(getCurrentVersion, () => ({ versionCode: 101, isForce: 1, url, ...version }))
const asked = '当前版本过低，请升级后再使用'

/** A download that the test takes through its course. */
function slowDownload() {
  let end = (_: { status: number; path: string }) => {}
  phone.download.mockImplementation((_, options) => {
    options?.onProgress?.(55)
    return new Promise(resolve => {
      end = resolve
    })
  })
  return (status: number) => end({ status, path: 'file:///app.apk' })
}

beforeEach(() => {
  phone.platform.mockReturnValue('android')
  tabBar.hidden = false
  current({})
})

describe('a home tab', () => {
  test('asks for nothing but a required newer version, and on Android only', async () => {
    for (const [platform, version, requests] of [
      ['ios', {}, 0],
      ['web', {}, 0],
      ['android', { versionCode: 100 }, 1],
      ['android', { isForce: 0 }, 1],
    ] as const) {
      phone.platform.mockReturnValue(platform)
      current(version)
      const before = sent(getCurrentVersion).length
      const home = await open('pages/test/home')
      expect(sent(getCurrentVersion).length - before).toBe(requests)
      expect([home.has(asked), tabBar.hidden]).toEqual([false, false])
    }
  })

  test('whoever declines leaves the app', async () => {
    const home = await open('pages/test/home')
    expect([home.has(asked), tabBar.hidden]).toEqual([true, true])
    await home.tap('取消')
    expect(phone.quit).toHaveBeenCalled()
    expect(phone.download).not.toHaveBeenCalled()
  })

  test.for([
    ['pages/test/home', 1, true],
    ['pages/test/companyHome', 0, false],
  ] as const)('%s installs the package and then quits %i times', async ([route, quits, tells]) => {
    const end = slowDownload()
    const home = await open(route)
    await home.tap('确定')
    expect(phone.download).toHaveBeenCalledWith(url, expect.anything())
    expect(home.has('下载进度55%')).toBe(tells)
    expect([tabBar.hidden, read('downloadTask')]).toEqual([true, 'loading'])

    end(200)
    await home.settle()
    expect(phone.installPackage).toHaveBeenCalledWith('file:///app.apk')
    expect([home.toast, tabBar.hidden, read('downloadTask')]).toEqual(['下载成功', false, ''])
    expect(phone.quit).not.toHaveBeenCalled()
    await home.wait(1000)
    expect(phone.quit).toHaveBeenCalledTimes(quits)
  })

  test('a download that fails says so, gives the tab bar back and is offered again', async () => {
    for (const failure of [async () => ({ status: 404, path: '' }), async () => Promise.reject(new Error('reset'))]) {
      phone.download.mockImplementation(failure)
      const home = await open('pages/test/home')
      await home.tap('确定')
      expect([home.toast, tabBar.hidden, home.has('下载进度')]).toEqual(['失败请重新下载', false, false])
      await home.wait(2000)
      expect([phone.installPackage, phone.quit].map(call => call.mock.calls.length)).toEqual([0, 0])

      await openPage('pages/opener')
      await home.settle()
      await home.tap('返回')
      expect([home.has(asked), tabBar.hidden]).toEqual([true, true])
    }
  })

  test('a package that can’t be installed doesn’t end the app', async () => {
    phone.installPackage.mockRejectedValue(Object.assign(new Error('空间不足'), { code: '-4' }))
    const home = await open('pages/test/home')
    await home.tap('确定')
    expect(home.text).toContain('安装apk文件失败[-4]：空间不足')
    await home.tap('确定')
    await home.wait(2000)
    expect([home.toast, tabBar.hidden]).toEqual(['', false])
    expect(phone.quit).not.toHaveBeenCalled()
  })

  test('never takes the tab bar from another page', async () => {
    fail(getCurrentVersion, { delay: 100 })
    const home = await open('pages/test/home')
    await openPage('pages/opener')
    await home.wait(100)
    expect(tabBar.hidden).toBe(false)
    fail(getCurrentVersion, null)
    await home.tap('返回')
    expect(tabBar.hidden).toBe(true)
    await relaunch('pages/opener')
    await home.settle()
    expect([tabBar.hidden, phone.quit.mock.calls.length]).toEqual([false, 0])
  })
})

describe('a settings page', () => {
  test('offers any newer version, and installs it without leaving the app', async () => {
    current({ isForce: 0 })
    const end = slowDownload()
    const set = await open('pages/test/set')
    await set.tap('版本号 2.0.31 有可用升级')
    expect(set.text).toContain('有新的版本发布,是否现在更新？')
    await set.tap('稍后进行')
    expect(phone.download).not.toHaveBeenCalled()

    await set.tap('有可用升级')
    await set.tap('立即更新')
    expect(set.has('下载进度55%')).toBe(true)
    end(200)
    await set.wait(1900)
    expect(set.toast).toBe('下载成功')
    expect(phone.installPackage).toHaveBeenCalled()
    expect(phone.quit).not.toHaveBeenCalled()
  })

  test('has nothing to offer where the app is the newest, or the server doesn’t say', async () => {
    for (const how of [null, { msg: '系统繁忙' }, 'silent', 'empty'] as const) {
      current({ versionCode: 100 })
      fail(getCurrentVersion, how)
      const set = await open('pages/test/set')
      expect(set.loading).toBe('')
      await set.tap('当前为最新版')
      expect(set.toast).toBe('已是最新版本')
    }
  })
})
