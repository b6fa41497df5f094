declare module 'react-native-razorpay' {
  const checkout: {
    open(options: import('./types').CheckoutOptions): Promise<import('./types').CheckoutResult>
  }
  export default checkout
}
