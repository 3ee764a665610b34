import type { Feature } from './service'

/** The survey service asks only some users, and each of them once. */
export const survey: Feature = ({ pages }) => {
  pages.post('/survey/:business', async (c) => {
    const { isdn, answer } = await c.req.json()
    const { surveys } = c.var.world
    const isWanted = surveys.has(isdn)
    if (answer) surveys.delete(isdn)
    return c.json({ isWanted })
  })
}
