// Stands for the order gateway's checkout: the same calls, and a payer who decides.
window.Razorpay = class {
  constructor(options) {
    this.options = options
  }
  /**
   * Builds a new dialog from the options at each call and returns at once; the outcome comes later
   * through handler or modal.ondismiss.
   */
  open() {
    const { name, description, currency, amount, order_id: order, handler, modal } = this.options
    const page = document.createElement('div')
    page.innerHTML = `
      <style>
        .checkout { position: fixed; inset: 0; z-index: 99999; display: grid; place-items: center; background: #0009;
          font: 16px/1.4 system-ui, sans-serif }
        .checkout form { width: min(320px, 90vw); padding: 24px; border-radius: 12px; background: #fff }
        .checkout b { display: block; margin: 16px 0; font-size: 24px }
        .checkout button { width: 100%; height: 44px; margin-top: 8px; border: 0; border-radius: 8px; font: inherit }
        .checkout button[value=pay] { background: #1d6fe0; color: #fff }
      </style>
      <div class="checkout" role="dialog" aria-label="Checkout"><form>
        <span></span><br><small></small><b></b>
        <button value="pay">Pay</button><button value="cancel">Cancel payment</button>
      </form></div>`
    // Name and description are set as text after the markup is in place, so a < in them is shown
    // and not read as a tag.
    page.querySelector('span').textContent = name
    page.querySelector('small').textContent = description
    // The amount is in hundredths: 49950 in INR is shown as "INR 499.50".
    page.querySelector('b').textContent = `${currency} ${(amount / 100).toFixed(2)}`
    page.querySelector('form').onsubmit = (event) => {
      event.preventDefault()
      page.remove()
      // Both buttons submit the form, and the one that was pressed tells them apart. The dialog is
      // already gone when either callback runs.
      if (event.submitter.value === 'cancel') return modal.ondismiss()
      const payment = `pay_${Date.now()}`
      handler({ razorpay_payment_id: payment, razorpay_signature: `${order}|${payment}` })
    }
    document.body.append(page)
  }
}
