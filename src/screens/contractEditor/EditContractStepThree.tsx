/*
 * Shows the contract's PDF with the planned signatures and saves the contract. Each save resolves
 * to a boolean, and the screen is left only on true or when the user chooses to go to the list.
 * Questions come back through the store instead: `isShowPopupConfirm10MB` and `twin` each open a
 * dialog whose confirmation runs another kind of save. The pages report their count to the store,
 * and that count enables the save button.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { DropdownButton } from '@/components/basics/DropdownButton'
import { RetryView } from '@/components/basics/RetryView'
import { Text } from '@/components/basics/Text'
import { ConfirmDialog } from '@/components/dialogs/ConfirmDialog'
import { BoxLayer } from '@/components/documents/BoxLayer'
import { FullScreenButton } from '@/components/documents/FullScreenButton'
import { PageField } from '@/components/documents/PageField'
import { PdfPages } from '@/components/documents/PdfPages'
import { PlannedSignature } from '@/components/documents/PlannedSignature'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { formatDate } from '@/core/dates'
import { afterDialog } from '@/core/dialogs'
import { translate } from '@/core/i18n'
import { horizontalScale, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import type { PdfError } from '@/platform/PdfDocument.types'
import { StepPage } from '@/screens/contractEditor/StepPage'
import { boxesOn } from '@/stores/contractEditor/signatures'
import type { Contract } from '@/stores/contractList/types'

/**
 * A contract without a creation time shows the time it was received.
 */
const twinText = ({ name, code, createdTime, receivedTime }: Contract) => ({
  name,
  code,
  time: formatDate(createdTime || receivedTime, 'HH:mm DD/MM/YYYY'),
})

type Props = { onBack: () => void; onSaved: () => void }

/** The contract as it will be saved, with everybody's place to sign. */
export const EditContractStepThree = observer(({ onBack, onSaved }: Props) => {
  const { editContractStrore: editor } = useStore()
  const { mainContractAttachments: files, indexFileSelected, isFromFile, isNew, pathFileHD } = editor

  // On false the screen stays, which leaves room for a question that the store may have raised.
  const leaveWhenSaved = async (saved: Promise<boolean>) => {
    if (await saved) onSaved()
  }
  /** The contract that an earlier save has made never went over to negotiation. */
  const twinMessage = [
    editor.isNegotiate && translate('editContract.savedNotNegotiated'),
    translate('editContract.saveAnother', editor.twin && twinText(editor.twin)),
  ]
  // Both dialogs share this, so answering either clears both flags.
  const drop = () => editor.set({ isShowPopupConfirm10MB: false, twin: undefined })
  // The order matters: the flags are cleared, the dialog gets time to go, and only then does the
  // save run, which may raise a question of its own. `submit` therefore finds `twin` already
  // undefined. It is also called without its store, so the methods passed in must not depend on
  // the caller for `this`.
  const agree = async (submit: () => Promise<boolean>) => {
    drop()
    await afterDialog()
    await leaveWhenSaved(submit())
  }
  // The two ways out of the twin dialog differ: its cancel button leaves the screen without
  // another save, while closing it just drops the question. The key on the pages mounts them anew
  // for another file, which starts again at page 1 with an unknown count.
  return (
    <StepPage
      backTx="editContract.back"
      onBack={onBack}
      nextTx={isNew ? 'listContract.saveDraft' : 'editContract.update'}
      onNext={() => void leaveWhenSaved(editor.submitSaveContract())}
      isNextEnabled={editor.toTalPage > 0}
    >
      <View style={styles.card}>
        {isFromFile ? (
          <DropdownButton
            value={indexFileSelected}
            options={files.map(({ fileName }, value) => ({ label: fileName, value }))}
            onSelect={(index) => void editor.getContractWithFile(index)}
            testID="main-files"
          />
        ) : (
          <Text tx="editContract.contract" style={texts.heading} />
        )}
        <FilePages key={pathFileHD} />
      </View>
      <ConfirmDialog
        isVisible={editor.isShowPopupConfirm10MB}
        title={translate('alert.alert')}
        message={translate('editContract.continueCreateDocument')}
        cancelText={translate('common.cancel2')}
        confirmText={translate('common.confirm')}
        onCancel={drop}
        onConfirm={() => void agree(editor.submitSaveContract10MB)}
        testID="large-package"
      />
      <ConfirmDialog
        isVisible={!!editor.twin}
        title={translate('alert.alert')}
        message={twinMessage.filter(Boolean).join('\n')}
        cancelText={translate('editContract.toList')}
        confirmText={translate('editContract.saveAgain')}
        onCancel={onSaved}
        onClose={drop}
        onConfirm={() => void agree(editor.submitSaveAnother)}
        testID="twin"
      />
    </StepPage>
  )
})

/** The pages of the file, one at a time, and the number that leads to one of them. */
const FilePages = observer(() => {
  const { editContractStrore: editor } = useStore()
  const [page, setPage] = useState(1)
  // Undefined while the file is being drawn, 0 after a failure, and the number of pages once it
  // has loaded.
  const [pageCount, setPageCount] = useState<number>()
  const load = (count: number) => {
    setPageCount(count)
    // The parent enables saving when this is above zero.
    editor.set({ toTalPage: count })
  }
  const fail = (error: PdfError) => {
    setPageCount(0)
    // Only a broken file is dropped from the store. After other errors it is kept, and a retry can
    // draw it again.
    if (error === 'broken') editor.dropFile()
  }
  /** A file that is still on the phone has only to be drawn anew. */
  const retry = async () => {
    // Fetching comes first, because clearing the count mounts the pages again and they need the
    // file by then. If fetching throws, the count stays 0 and the retry view remains.
    await editor.fetchFileAgain()
    setPageCount(undefined)
  }
  // Returning here also keeps a 0 away from `pageCount &&` below, where React Native would be
  // given a bare number outside a Text.
  if (pageCount === 0) return <RetryView messageTx="stepThree.errorFile" onRetry={() => void retry()} />
  // Swiping and the page field both set `page`, which counts from 1, so the two stay in step and
  // the boxes are those of the page in view.
  return (
    <>
      <View style={styles.pages}>
        <PdfPages
          uri={editor.pathFileHD}
          horizontal
          maxZoom={1}
          page={page}
          onLoad={load}
          onPage={setPage}
          onError={fail}
          overlay={(sheet) => (
            <BoxLayer sheet={sheet} places={boxesOn(editor, page)}>
              {({ label }) => <PlannedSignature label={label} />}
            </BoxLayer>
          )}
        />
        <FullScreenButton filePath={editor.pathFileHD} />
      </View>
      {pageCount && <PageField page={page} pageCount={pageCount} onPage={setPage} />}
    </>
  )
})

/**
 * `pages` takes the height that the file's heading and the page field leave over.
 */
const styles = StyleSheet.create({
  card: {
    flex: 1,
    marginHorizontal: horizontalScale(12),
    marginBottom: verticalScale(12),
    padding: horizontalScale(12),
    borderRadius: 12,
    backgroundColor: AppColors.color_FFFFFF,
  },
  pages: { flex: 1, marginTop: verticalScale(8) },
})
