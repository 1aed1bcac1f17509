import type { LayoutNode } from '../model/LayoutNode'

const signs: Readonly<Record<string, string>> = {
  back: '返回',
  close: '关闭',
  ok: '确定',
  go: '出发',
  play: '播放',
  pause: '暂停',
  share: '分享',
  setting: '设置',
  skip: '跳过',
  next: '下一个',
}

/** What a screen reader calls a button: its text, or else what its picture shows. */
export function nodeLabel(node: LayoutNode): string | undefined {
  if (firstText(node)) return undefined
  const words = node.name.replace(/^(comp_)?(btnu?|img|image)_/, '')
  return signs[words] ?? words.replaceAll('_', ' ')
}

function firstText(node: LayoutNode): string | undefined {
  if (!node.visible || node.textOverride === 'hide') return undefined
  if (node.kind === 'TEXT') return node.textOverride ?? node.text?.characters
  for (const child of node.children) {
    const text = firstText(child)
    if (text) return text
  }
  return undefined
}
