import type { LayoutNode } from '../model/LayoutNode'
import { isHidden } from './isHidden'

/** The signs of the app's buttons in words. */
const signs: Readonly<Record<string, string>> = {
  again: '再来一次',
  avatar: '我的',
  back: '返回',
  calendar: '日历',
  chat: '微信',
  check: '完成',
  close: '关闭',
  forward: '下一个',
  gear: '设置',
  go: '出发',
  grid: '全部',
  here: '当前课程',
  home: '首页',
  island: '小岛',
  l: '上一个',
  last: '最新',
  leave: '退出',
  map: '地图',
  microphone: '录音',
  music: '音乐',
  notes: '笔记',
  pause: '暂停',
  pencil: '修改',
  people: '朋友圈',
  person: '我的',
  phone: '手机号',
  play: '播放',
  plus: '添加',
  r: '下一个',
  repeat: '重复',
  save: '保存',
  scan: '扫一扫',
  share: '分享',
  speaker: '听一听',
}

/** What a screen reader calls a button: its text, or else what its picture shows. */
export function nodeLabel(node: LayoutNode): string | undefined {
  if (firstIn(node, shownText)) return undefined
  // Names with long numbers are the design tool's own, and say nothing.
  return firstIn(node, signOf) ?? (/\d{4}/.test(node.name) ? undefined : node.name.replaceAll('_', ' '))
}

function shownText({ kind, textOverride, text }: LayoutNode): string | undefined {
  return kind === 'TEXT' ? (textOverride ?? text?.characters) : undefined
}

/** The sign of a button's picture: "img_round_gear" and "btn_back" have it in their names. */
function signOf({ name }: LayoutNode): string | undefined {
  if (!/^(comp_|img_|btn_)/.test(name)) return undefined
  return name
    .split('_')
    .map(word => signs[word])
    .find(Boolean)
}

function firstIn(node: LayoutNode, find: (node: LayoutNode) => string | undefined): string | undefined {
  if (isHidden(node)) return undefined
  const found = find(node)
  if (found) return found
  for (const child of node.children) {
    const below = firstIn(child, find)
    if (below) return below
  }
  return undefined
}
