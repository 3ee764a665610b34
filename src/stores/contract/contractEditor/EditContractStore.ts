import type { Store } from '@/core/store'
import type { ContractTemplate } from '@/stores/contract/contractDetail/types'
import type { Contract } from '@/stores/contract/contractList/types'

export class EditContractStore {
  /** Without an id it is a new one. */
  contract?: Partial<Contract>
  /** The contract as its list had it. */
  contractInfo?: Partial<Contract>
  template?: ContractTemplate
  templateDetail?: object

  constructor(readonly store: Store) {}

  async setSelectedContract(
    contract: Partial<Contract>,
    contractInfo: Partial<Contract>,
    template?: ContractTemplate,
    templateDetail?: object,
  ) {
    this.contract = contract
    this.contractInfo = contractInfo
    this.template = template
    this.templateDetail = templateDetail
  }
}
