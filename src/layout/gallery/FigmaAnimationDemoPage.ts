import { notices } from '@/core/notices'
import { ScreenState } from '@/core/screens/ScreenState'
import { clock } from '@/platform/clock'
import { debugLog } from '@/platform/log'
import { animationJsonLoader, preloadPromptAnimations } from '../runtime/AnimationJsonLoader'
import { createController } from '../runtime/createController'
import type { LayoutController } from '../runtime/LayoutController'
import { assetPaths } from './assetPaths'

export class FigmaAnimationDemoPage extends ScreenState {
  files: readonly string[] = []
  chosen = ''
  controller?: LayoutController
  currentVariant = ''
  playing = false

  override async load(): Promise<void> {
    void preloadPromptAnimations()
    this.files = await this.own(assetPaths('assets/x/animations/', '.json'))
    const first = this.files.find(path => path.endsWith('/quest_task.json')) ?? this.files[0]
    if (first) await this.choose(first)
  }

  async choose(path: string): Promise<void> {
    if (path === this.chosen) return
    this.chosen = path
    this.controller = undefined
    try {
      const json = await this.own(animationJsonLoader.load(path))
      if (path === this.chosen) this.controller = createController(json)
    } catch (error) {
      debugLog(`Failed to load animation: ${error}`)
    }
    this.controller?.listen(this.follow)
    this.follow()
  }

  follow(): void {
    this.currentVariant = this.controller?.currentState ?? ''
    this.playing = this.controller?.isAnimating ?? false
  }

  /** Fills the component as a screen would; parts that it doesn't have are skipped. */
  dress(controller: LayoutController): void {
    const colours = ['blue', 'green', 'purple']
    controller.switchInstanceState('card_pictures', colours[Math.floor(clock.random() * colours.length)] ?? 'blue')
    controller.setGoText('Hello')
    controller.setVisible('profile_frame[1-3]', true)
    const pictures = {
      card_image: 'car.png',
      'default/background/bg_image': 'bg/forest_2.jpg',
      'profile_frame1.*avatar_image': 'head-1.png',
      'profile_frame2.*avatar_image': 'car.png',
      'profile_frame3.*avatar_image': 'head-1.png',
    }
    for (const [node, picture] of Object.entries(pictures)) controller.setFillImage(node, `assets/x/images/${picture}`)
  }

  show(variant: string): void {
    this.controller?.jumpTo(variant)
    this.controller?.setGoText('Hello11')
  }

  async play(): Promise<void> {
    try {
      await this.controller?.playNext()
    } catch (error) {
      notices.toast(error instanceof Error ? error.message : `${error}`)
    }
  }

  reset(): void {
    const [first = ''] = this.controller?.model.variantOptions ?? []
    this.controller?.jumpTo(first)
  }
}
