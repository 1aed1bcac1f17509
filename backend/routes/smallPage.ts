/** A page for a parent's phone, with a few lines and a link or a form. */
export const smallPage = (title: string, inner: string) => `<!doctype html>
<html lang="zh-CN">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${title}</title>
<style>
  body { display: grid; place-content: center; justify-items: center; gap: 16px; min-height: 100vh; margin: 0 24px;
    text-align: center; font: 20px sans-serif; color: #5b2b19; background: #fbf6ed }
  img { width: min(80vw, 360px); border-radius: 24px }
  h1, p { margin: 0 }
  form { display: grid; gap: 12px }
  input { padding: 14px; border: 3px solid #dfc08a; border-radius: 20px; font: inherit; text-align: center }
  button, a { padding: 14px 40px; border: 0; border-radius: 40px; font: inherit; color: #fff; background: #d96a00;
    text-decoration: none }
  .quiet { padding: 4px 20px; color: #a85400; background: none }
</style>
<script>
  // A second tap would send the form again, although its code has already been used.
  onsubmit = ({ target }) => { target.inert = true }
  onpageshow = () => { for (const form of document.forms) form.inert = false }
</script>
${inner}
`
