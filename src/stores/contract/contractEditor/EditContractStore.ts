import type { Store } from '@/core/store'
import type { ContractTemplate } from '@/stores/contract/contractDetail/types'
import type { Contract } from '@/stores/contract/contractList/types'

export class EditContractStore {
  contract?: Contract
  /** The contract as its list had it. */
  contractInfo?: Contract
  template?: ContractTemplate

  constructor(readonly store: Store) {}

  async setSelectedContract(contract: Contract, contractInfo: Contract, template?: ContractTemplate) {
    this.contract = contract
    this.contractInfo = contractInfo
    this.template = template
  }
}
