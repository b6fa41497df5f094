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

export default { meta: { name: 'app' }, rules: { 'late-code': lateCode } }
