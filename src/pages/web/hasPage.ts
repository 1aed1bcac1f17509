/** Whether a server has this page. What another server answers can't be read, so that any answer counts. */
export async function hasPage(address: string): Promise<boolean> {
  try {
    const { ok, type } = await fetch(address, { method: 'HEAD', mode: 'no-cors' })
    return ok || type === 'opaque'
  } catch {
    return false
  }
}
