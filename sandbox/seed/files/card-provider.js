// Stands for the card provider: the same calls. Every card is good, but for numbers that end in 0002.
{
  // Read while the script itself runs, because document.currentScript is null by the time a
  // callback is called. The requests below then go to the server that this script came from,
  // whatever page has loaded it.
  const home = new URL(document.currentScript.src).origin
  // Gives false for a good card and a ready reply for a bad one, so callers can write
  // refused(card) || success. The number comes without spaces: "4000 0000 0000 0002" ends in 0002
  // and is declined.
  const refused = (card) =>
    card.number().endsWith('0002') && {
      error: { type: 'card_error', message: 'Your card was declined.' },
    }

  window.Stripe = () => ({
    elements: () => ({
      create() {
        const box = document.createElement('div')
        box.innerHTML = `
          <style>.card-field { display: flex; gap: 8px } .card-field input { min-width: 0; border: 0; outline: 0;
            background: none; font: 16px system-ui, sans-serif }</style>
          <div class="card-field">
            <input style="flex: 4" placeholder="4242 4242 4242 4242" aria-label="Card number" inputmode="numeric">
            <input style="flex: 1.4" placeholder="MM / YY" aria-label="Expiry" inputmode="numeric">
            <input style="flex: 1" placeholder="CVC" aria-label="CVC" inputmode="numeric">
          </div>`
        // Reads the fields anew at each call and keeps digits only, in the order of the inputs:
        // "12 / 30" becomes "1230".
        const digits = () => [...box.querySelectorAll('input')].map(({ value }) => value.replace(/\D/g, ''))
        return {
          mount: (place) => place.append(box),
          destroy: () => box.remove(),
          number: () => digits()[0],
          // Typing in any of the three inputs bubbles up to the box. The event's name is ignored,
          // and a second listener replaces the first.
          on(_event, listener) {
            box.oninput = () => {
              const [number, expiry, code] = digits()
              listener({ complete: number.length === 16 && expiry.length === 4 && code.length === 3 })
            }
          },
        }
      },
    }),
    // The id carries the last four digits and the time, as in pm_4242_ and the milliseconds.
    createPaymentMethod: async ({ card }) =>
      refused(card) || { paymentMethod: { id: `pm_${card.number().slice(-4)}_${Date.now()}` } },
    async confirmCardSetup(secret, { payment_method: method }) {
      const reply = await fetch(`${home}/outside/card-payments/${secret}/${method}`, { method: 'POST' })
      return reply.ok ? { setupIntent: { status: 'succeeded' } } : { error: { message: 'No such setup' } }
    },
    // Somebody who always names an account, which is then verified by deposits.
    collectBankAccountForSetup: async () => ({ setupIntent: { status: 'requires_confirmation' } }),
    async confirmUsBankAccountSetup(secret, { payment_method: { us_bank_account: account } }) {
      await fetch(
        `${home}/outside/card-payments/${secret}/ba_${account.account_number.slice(-4)}_${Date.now()}`,
        {
          method: 'POST',
        },
      )
      // The account stays unconfirmed here: this tells the page to ask for the amounts of the
      // small deposits.
      const next_action = { verify_with_microdeposits: { microdeposit_type: 'amounts' } }
      return { setupIntent: { status: 'requires_action', next_action } }
    },
    async retrievePaymentIntent(secret) {
      const reply = await fetch(`${home}/outside/card-payments/${secret}/state`)
      return { paymentIntent: await reply.json() }
    },
    // Takes the card field itself, not the id of a method, so a declined card is turned away
    // before any request is sent.
    async confirmCardPayment(secret, { payment_method: { card } }) {
      if (refused(card)) return refused(card)
      const reply = await fetch(`${home}/outside/card-payments/${secret}`, { method: 'POST' })
      return reply.ok ? { paymentIntent: { status: 'succeeded' } } : { error: { message: 'No such payment' } }
    },
  })
}
