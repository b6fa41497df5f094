/** Node can't run an `import()` within Jest: it becomes what the phones' bundler makes of it. */
module.exports = ({ template }) => {
  const made = template.expression(`
    Promise.resolve().then(() => {
      const found = require(SOURCE)
      return found.__esModule ? found : { ...found, default: found }
    })
  `)
  return {
    visitor: {
      Import: ({ parentPath: call }) => void call.replaceWith(made({ SOURCE: call.node.arguments[0] })),
    },
  }
}
