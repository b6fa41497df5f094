import { start } from './kernel/server'

export { start }

if (require.main === module) {
  const port = Number(process.env.PORT ?? 4000)
  void start(port).then(() => console.log(`The sandbox answers at http://localhost:${port}`))
}
