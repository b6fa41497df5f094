/*
 * Starts the sandbox when run as a program and prints the accounts to sign in with; an importer
 * gets start and accounts instead.
 */
import { start } from './kernel/server'
import { accounts, password } from './seed/people'

export { accounts, start }

function greet(port: number) {
  console.log(`\nThe sandbox answers at http://localhost:${port}. Password of all accounts: ${password}\n`)
  for (const { email, phone, about } of accounts) console.log(`  ${email.padEnd(38)} ${phone}  ${about}`)
  console.log(`\nCodes that are "sent" appear here and at http://localhost:${port}/__test\n`)
}

// An import must not open a port.
if (require.main === module) {
  const port = Number(process.env.PORT ?? 4000)
  void start(port).then(() => greet(port))
}
