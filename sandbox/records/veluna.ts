/** An enterprise's order of a certificate. */
export type VelunaOrder = {
  id: string
  status: string
  /** When it was last moved on. */
  since: number
  /** The form that it was made from. */
  metadata: Record<string, unknown>
  /** In Base64. */
  pictures: string[]
}

export const velunaRecords = () => ({ velunaOrders: new Map<string, VelunaOrder>() })
