import { reaction } from 'mobx'
import { untilPagesAreThere } from '@/core/screens/arrivals'
import { AppState } from '@/core/startup/AppState'
import type { StoreSettings } from '@/core/user/storeSettings'
import { currentColourTheme } from '../model/designColours'
import { LayoutImageCache } from './LayoutImageCache'

type Theme = NonNullable<StoreSettings['themeBackground']>

const blur = 5

/** A wallpaper's picture on the server, and the one that comes with the app. */
function pictureOf({ nameEn, coverImageUrl }: Theme) {
  const own = `assets/x/images/bg-${nameEn || 'brown'}.webp`
  return { path: coverImageUrl || own, blur, instead: own }
}

/** The picture that the child has chosen for the background of its pages. */
export const wallpaper = () =>
  pictureOf({ ...AppState.instance.storeSettings?.themeBackground, nameEn: currentColourTheme() })

/** Loads a wallpaper ahead, so that it is there as soon as it is chosen. */
export async function prepareWallpaper(theme: Theme): Promise<void> {
  const { path, instead } = pictureOf(theme)
  await LayoutImageCache.imageProviderFor(path, blur, instead).load()
}

/** Prepares the wallpaper of each child that signs in. */
export function keepWallpaperReady(): void {
  reaction(
    () => AppState.instance.storeSettings?.themeBackground,
    async theme => {
      await untilPagesAreThere()
      if (theme) await prepareWallpaper(theme)
    },
  )
}
