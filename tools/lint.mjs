// Rules of this app's own for the linter.
const lateCode = {
  create: (context) => ({
    ImportExpression(node) {
      for (let at = node.parent; at; at = at.parent) {
        if (at.type === 'CallExpression' && at.callee.name?.startsWith('arriving')) return
      }
      context.report({
        node,
        message: 'Code that a browser fetches late goes through arriving: the network may be away.',
      })
    },
  }),
}

/** The compiler accepts a glyph's name that is put together of known parts. */
const wholeGlyphs = {
  create: (context) => ({
    TemplateLiteral(node) {
      if (!node.expressions.length) return
      for (let at = node.parent; at; at = at.parent) {
        const name = at.key?.name ?? at.name?.name
        if (name === 'icon' || (name === 'name' && at.parent.name?.name?.endsWith('Icon')))
          return context.report({
            node,
            message: 'Write the names of glyphs out: a build has only those that stand in the code.',
          })
        if (/Function|Call|Statement|JSXAttribute/.test(at.type)) return
      }
    },
  }),
}

export default { meta: { name: 'app' }, rules: { 'late-code': lateCode, 'whole-glyphs': wholeGlyphs } }
