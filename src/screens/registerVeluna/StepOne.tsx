/*
 * Lists the packages held in the store and marks the one whose productOfferingId equals
 * productIdSelected. A press writes that id back to the store, which redraws the cards through
 * observer.
 */
import { observer } from 'mobx-react-lite'
import { RetryView } from '@/components/basics/RetryView'
import { translate } from '@/core/i18n'
import { useStore } from '@/core/storeContext'
import { ItemPackage } from '@/screens/registerVeluna/ItemPackage'
import { Section, StepPage } from '@/screens/registerVeluna/StepPage'

/** The choice of a package. It stands once it was ordered. */
export const StepOne = observer(() => {
  // Two ids are in play: item.id is the React key, while productOfferingId identifies the choice.
  // Cards can be pressed only while the store says isEditable, but the button moves on to position
  // 1 either way.
  const { registerVelunaStore: store } = useStore()
  return (
    <StepPage buttonText={translate('common.continue')} onNext={() => store.setCurrentPosition(1)}>
      {store.listPackage.length ? (
        <Section tx="addSignature.mainPackage" required>
          {store.listPackage.map((item) => (
            <ItemPackage
              key={item.id}
              item={item}
              isChosen={item.productOfferingId === store.productIdSelected}
              isEnabled={store.isEditable}
              onChoose={() => store.setProductIdSelected(item.productOfferingId)}
            />
          ))}
        </Section>
      ) : (
        <RetryView messageTx="common.emptyPackage" />
      )}
    </StepPage>
  )
})
