/**
 * Holds a message and a counter; the first increase sets the message to "Demo 1".
 */
export class DemoScreenStore {
  message = ''
  counter = 0
  list: string[] = []

  get getMessage() {
    return this.message
  }

  setMessage(message: string) {
    this.message = message
  }

  increase() {
    this.counter += 1
    this.message = `Demo ${this.counter}`
  }
}
